/*
 * Checks the small animations of the interface: flying reward icons, the reward panel, shakes,
 * padlocks, widgets, step lists and the progress bar. Each test starts with a fresh stage and a
 * canvas in the active scene, and builds its component from bare elements made by Part. Times are
 * measured by running the stage to a moment or until a condition holds. Templates are made outside
 * the canvas, so searches below it find the copies that an animation has made.
 */
namespace Grimhold.Tests;

public sealed class UiAnimationTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Rect _canvas = Scenes.Active.Add("Screen").AddCanvas("Canvas");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Icons_arrive_ever_faster_are_reused_and_end_silently_when_the_animator_is_hidden()
    {
        var animator = AddAnimator();
        List<double> calls = [];
        var start = Time.Real.Seconds;
        void Note() => calls.Add(Time.Real.Seconds - start);
        void Send() => animator.AnimateCurrency(30, 3, Part(), Part(), new(50), useText: true, true, Note, Note);

        Send();
        _stage.Run(2);
        // Three icons arrive with gaps of 0.08 and 0.075 s, and the fourth call is the final
        // callback, which comes together with the last arrival.
        Assert.Equal([1, 1.08, 1.155, 1.155], calls, (a, b) => Math.Abs(a - b) < 0.02);

        Send();
        // Stops before the first arrival at 1 s, so none of the second round's callbacks has run
        // yet.
        _stage.Run(0.6);
        animator.Enabled = false;
        _stage.Run(2);
        // Four calls in total means that the interrupted round stayed silent. Three items after
        // two rounds, counting inactive ones, means that the icons were reused.
        Assert.Equal((4, 3), (calls.Count, _canvas.FindAllBelow<ImageAnimationItem>(includeInactive: true).Count));
        Assert.Empty(_canvas.FindAllBelow<ImageAnimationItem>());
    }

    /// <summary>
    /// Callers may wait for the final callback, so it has to come even with nothing to show: at
    /// once for an amount of 0, and after 1.5 s for a text without icons.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 1.5)]
    public void Without_icons_the_end_is_still_told(int amount, double seconds)
    {
        var isDone = false;

        AddAnimator().AnimateCurrency(amount, 3, null, null, default, true, false, finalCallback: () => isDone = true);

        Assert.Equal(seconds, _stage.RunUntil(() => isDone), 0.02);
    }

    [Fact]
    public void Icons_fly_between_the_places_that_were_named_beforehand()
    {
        var (animator, from, to) = (AddAnimator(), Part(), Part());
        (from.Position, to.Position) = (new(-300, 50), new(200, -100));
        animator.SetNextOrigin(from);
        animator.SetNextDestination(to);

        // The null places make the animator use the two set above, and a circle size of 0 lets the
        // icon start exactly at the origin instead of scattered around it.
        animator.AnimateCurrency(1, 1, null, null, new(50), useText: false, useCurrency: true, circleSize: 0);
        _stage.Step();
        var icon = _canvas.FindBelow<ImageAnimationItem>()!;
        Assert.Equal(from.Transform.Position, icon.Transform.Position);

        _stage.RunUntil(() => !icon.Object.IsActive);
        // A used icon is hidden where it landed, so its position can still be read.
        Assert.Equal(to.Transform.Position, icon.Transform.Position);
    }

    [Fact]
    public void An_instant_intro_shows_its_end_even_while_another_runs()
    {
        var panel = AddPanel(out var effects);
        panel.PlayRewardIntro();
        // Leaves the first intro unfinished; what it still has to do must not overwrite the end
        // state that the instant one sets.
        _stage.Run(0.15);

        panel.PlayRewardIntro(isInstant: true);

        Assert.Equal((true, 1), (panel._activePlateCG.Object.IsActive, panel._activePlateCG.Alpha));
        Assert.Equal((false, true), (panel._lock.IsActive, effects.activeVfx!.IsActive));
    }

    [Theory]
    [InlineData(false, 1.6)]
    [InlineData(true, 0)]
    public void A_claim_folds_the_panel_away_and_a_cancelled_one_jumps_there(bool cancel, double seconds)
    {
        var panel = AddPanel(out _);
        using var source = new CancellationTokenSource();

        var claim = panel.RewardClaim(source.Token);
        if (cancel) source.Cancel();

        // A cancelled claim also completes successfully, so its caller sees no exception. It takes
        // no time but must reach the same end state, invisible and with a height of 0.
        Assert.Equal(seconds, _stage.RunUntil(() => claim.IsCompletedSuccessfully), 0.02);
        Assert.Equal((0, new Vector2(100, 0)), (panel._parentCG.Alpha, panel._parentRTrans.Size));
    }

    /// <summary>
    /// Each shake starts three frames after the one before, while the scale is still off. A shake
    /// that took the scale it found as its resting scale would leave the object distorted at the
    /// end.
    /// </summary>
    [Fact]
    public void Shakes_in_quick_succession_leave_the_scale_as_it_was()
    {
        var shake = _canvas.Add(new RewardShake { _object = Part().Transform });
        for (var i = 0; i < 3; i++)
        {
            shake.PlayShake();
            _stage.Step(3);
            Assert.NotEqual(Vector3.One, shake._object.LocalScale);
        }

        _stage.Run(1);
        Assert.Equal(Vector3.One, shake._object.LocalScale);
    }

    /// <summary>
    /// A single padlock keeps the template's size of 80, while four are shown at half that size.
    /// </summary>
    [Theory]
    [InlineData(1, 80)]
    [InlineData(4, 40)]
    public void As_many_padlocks_fly_as_were_gained_and_nothing_is_left_behind(int amount, float size)
    {
        var template = SceneObject.Template("Padlock").Rect;
        var locks = template.AddElement("Locks")
            .Add(new Effect { PlaysWhenEnabled = true, Emission = new() { Size = 80, Life = 2 } });
        var gain = _canvas.Add(new GetPadlockAnimation
        {
            parentTransform = Part(),
            _padLockObject = template.Add(new Padlock_Particle_Controller { LockVfx = locks.Object }),
            _psAttractor = SceneObject.Template("Attractor").Add<Attractor>(),
            _psAttractorParent = Part(),
            _widgetLock = Part().Transform,
        });

        gain.PlayAnimation(amount);
        _stage.Step(2);
        var flying = _canvas.FindBelow<Effect>()!;
        Assert.Equal((amount, size, true), (flying.Count, flying.Emission.Size.Max, flying.Attractor.IsAlive()));

        _stage.Run(5.1);
        // Both the effect and the attractor were made for this one flight, so both must be gone
        // afterwards.
        Assert.Equal((false, null), (flying.IsAlive(), _canvas.FindBelow<Attractor>()));
    }

    [Fact]
    public void The_bursts_of_a_padlock_are_copies_that_go_by_themselves()
    {
        var place = Part();
        var padlock = _canvas.Add(new Padlock_Particle_Controller
        {
            AppearVfx = SceneObject.Template("Glints"),
            OpenVfx = SceneObject.Template("Sparks"),
            parentTransform = place,
            destroyDelay = 1,
        });

        padlock.PlayAppearVfx();
        padlock.PlayOpenVfx();
        // The copies keep the names of their templates and stand in the order of the calls.
        Assert.Equal(["Glints", "Sparks"], place.Object.Children.Select(burst => burst.Name));

        _stage.Run(1.1);
        Assert.Empty(place.Object.Children);
    }

    [Fact]
    public void A_spent_label_rises_and_is_gone_while_a_new_widget_springs_up_in_a_pause()
    {
        Time.Pause(this);
        var spent = _canvas.Add(
            new ResourceSpentAnimation { uiPrefab = SceneObject.Template("Label"), uiParent = Part().Transform });
        var intro = _canvas.Add(new WidgetIntro
        {
            _objectTransform = Part(),
            _introVfx = SceneObject.Template("Stars").Add(new Effect { Emission = new() { Burst = 3 } }).Object,
        });

        spent.ShowAndAnimateUIElement();
        intro.PlayWidgetIntro();
        // Fetched before the run, because the label later destroys itself and could no longer be
        // found under its parent.
        var label = spent.uiParent.Object.Children.Single();
        _stage.Run(0.6);

        Assert.Equal((100, Vector3.One), (label.Rect.Position.Y, intro._objectTransform.Transform.LocalScale));
        Assert.Equal(3, _canvas.FindBelow<Effect>()!.Count);
        // The label has finished rising after 0.6 s, but lives about half a second longer.
        Assert.Equal(0.5, _stage.RunUntil(() => !label.IsAlive()), 0.02);
    }

    [Fact]
    public void Steps_play_in_turn_from_each_showing_and_hiding_cancels_the_completion()
    {
        var group = Part().Add<Group>();
        var animation = group.Object.Add(new UIAnimation
        {
            Animations =
            [
                new() { scaleStart = new(1), scaleEnd = new(3), EaseType = Ease.Linear, LoopDelay = 0.5f },
                new() { AnimationType = AnimationType.Fade, fadeStart = 0.2f, fadeEnd = 1, EaseType = Ease.Linear },
            ],
        });
        var completions = 0;
        animation.OnComplete.Add(() => completions++);

        _stage.Run(0.5);
        // Restarts the animation after half a second, so the completion of the first showing must
        // be dropped and the scale must begin again at 1.
        animation.Object.Restart();
        _stage.Run(0.75);
        // The fade already holds its start value of 0.2 while the scale step is still running.
        Assert.Equal((0.2f, 0), (group.Alpha, completions));
        // 0.75 s into a linear second from 1 to 3 gives 1 + 2 * 0.75 = 2.5.
        Assert.Equal(2.5, group.Transform.LocalScale.X, 0.05);

        _stage.Run(1.25);
        // Two seconds after the restart the fade is half way, 0.2 + 0.8 * 0.5 = 0.6: it began at
        // 1.5 s, after one second of scaling and the delay of 0.5 s.
        Assert.Equal(0.6, group.Alpha, 0.02);
        // The two showings give one completion, and it is already counted while the fade is still
        // under way.
        Assert.Equal(1, completions);
    }

    /// <summary>
    /// The text shows the amounts as they are, but the share stops at 1, so 7 of 5 is full. A need
    /// of 0 counts as met and gives 1, not the result of dividing by zero.
    /// </summary>
    [Theory]
    [InlineData(3, 5, "3/5", 0.6f, false)]
    [InlineData(7, 5, "7/5", 1, true)]
    [InlineData(0, 0, "0/0", 1, true)]
    public void A_progress_bar_shows_what_is_owned_against_what_is_needed(
        int owned, int needed, string text, float share, bool isFull)
    {
        var bar = _canvas.Add(new ProgressBarHandler
        {
            ProgressText = Part().Add<Label>(),
            Slider = Part().Add<Slider>(),
            ProgressFull = Part().Object,
        });

        bar.Set(owned, needed);

        Assert.Equal((text, share, isFull), (bar.ProgressText.Text, bar.Slider.Value, bar.ProgressFull!.IsActive));
        bar.SetMaxed("MAX");
        Assert.Equal(("MAX", 1, true), (bar.ProgressText.Text, bar.Slider.Value, bar.ProgressFull!.IsActive));
    }

    private Rect Part() => _canvas.AddElement("Part");

    private GenericRewardAnimator AddAnimator()
    {
        var (icon, text) = (SceneObject.Template("Icon").Rect, SceneObject.Template("Text").Rect);
        return Part().Add(new GenericRewardAnimator
        {
            references = new()
            {
                BaseItem = icon.Add(new ImageAnimationItem { Img = icon.Add<Image>() }),
                BaseText = text.Add(new TextAnimatedItem { Text = text.Add<Label>() }),
                DefaultLayer = Part(),
            },
        });
    }

    private RewardPanelAnimation AddPanel(out RewardVfx effects)
    {
        var (panel, rewards) = (Part(), Part());
        effects = rewards.AddElement("Reward").Add(new RewardVfx { activeVfx = Part().Object });
        // Switched off beforehand, so that a test which finds the effect active knows that the
        // intro turned it on.
        effects.disableActiveVfx();
        return panel.Add(new RewardPanelAnimation
        {
            _claimButton = Part().Object,
            _checkMark = Part().Object,
            _parentRTrans = panel,
            _parentCG = panel.Add<Group>(),
            _activePlateCG = Part().Add<Group>(),
            _lock = Part().Object,
            _rewardsParent = rewards,
        });
    }
}
