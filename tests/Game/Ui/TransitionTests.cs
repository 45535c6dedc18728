/*
 * Checks the timing and end states of screen transitions, of the step lists and tweeners beside
 * them, and of the manager of the time scale. The constructor pauses game time for the whole
 * class, so whatever moves here moves on real time. Most tests add a component to the one shared
 * screen element, start it and let the stage run up to a known moment. Others just compute start
 * times and durations and need no running.
 */
using Corvane.BuiltInTransitions;
using Zentar.BuiltInTransitions;

namespace Grimhold.Tests;

public sealed class TransitionTests : IDisposable
{
    /// <summary>
    /// Initializers run in the order they are written, so the stage is there before the screen
    /// element is made on it.
    /// </summary>
    private readonly Stage _stage = Stage.Start();
    private readonly Rect _screen = new SceneObject("Root").AddCanvas("Canvas").AddElement("Screen").Stretch();
    private int _calls;

    public TransitionTests() => TimeManager.Pause(this);

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The durations are seconds of opening and closing. The animator's 0.5 and 0.2 are the lengths
    /// of the clips that the helper Transition gives to its two states.
    /// </summary>
    [Theory]
    [InlineData("scale", 0.25, 0.15)]
    [InlineData("slide", 0.25, 0.25)]
    [InlineData("fade", 0.15, 0.15)]
    [InlineData("message", 0.25, 0.35)]
    [InlineData("animator", 0.5, 0.2)]
    [InlineData("items", 0.35, 0.25)]
    public void A_transition_takes_its_time_in_a_pause_and_calls_back_once(string kind, double opening, double closing)
    {
        var transition = Transition(kind);

        transition.AnimateOpen(_screen.Transform, () => _calls++);
        Assert.Equal(opening, _stage.RunUntil(() => _calls > 0), 0.01);
        // Aborting a transition that has ended must not call back again; the final count of 2
        // would show it.
        transition.Abort();
        transition.AnimateClose(_screen.Transform, () => _calls++);
        Assert.Equal(closing, _stage.RunUntil(() => _calls > 1), 0.01);
        transition.Abort();

        Assert.Equal(2, _calls);
    }

    /// <summary>
    /// The opening starts one screen width to the side and is cut off after 0.1 s of its 0.25 s.
    /// The closing must finish at the place from before the opening; if it took the halfway
    /// position for the screen's own, the screen would end up shifted.
    /// </summary>
    [Fact]
    public void A_slide_that_is_cut_short_still_knows_where_the_screen_belongs()
    {
        var slide = _screen.Add(new ScreenSlideTransition { openDirection = ScreenSlideTransition.Direction.Right });
        slide.AnimateOpen(_screen.Transform);
        Assert.Equal(new Vector2(1080, 0), _screen.Position);
        _stage.Run(0.1);

        slide.AnimateClose(_screen.Transform);
        _stage.Run(0.3);

        Assert.Equal(Vector2.Zero, _screen.Position);
    }

    [Fact]
    public void Blocking_actions_delay_every_opening_by_the_same_time()
    {
        var sparkle = _screen.AddElement("Sparkle");
        var actions = _screen.Add(new GenericUIActions
        {
            introSteps =
            [
                new() { durationSeconds = 0.5f },
                new() { durationSeconds = -1 },
                new() { durationSeconds = 0.3f, targetObject = sparkle.Object },
            ],
            timingMode = GenericUIActions.TimingMode.Sequential,
            blockFollowingItems = true,
            extraHoldSeconds = 0.2f,
        });
        var transition = _screen.Add(new GenericUITransitionsBase
        {
            _introTransitions = [new(), new() { TargetUIItem = _screen, TransitionType = UITransitionType.callback }],
        });
        // The steps take 0.5 + 0 + 0.3 s, a negative duration counting as 0, and the hold of 0.2 s
        // brings the length to 1.
        Assert.Equal(1, actions.StartTransitions(isIntro: true).SeqLength, 0.001f);
        _stage.Run(2);

        for (var opening = 0; opening < 2; opening++)
        {
            transition.AnimateOpen(_screen.Transform);
            // 0.2 s pass before the items start, 1 s is the blocking length from above, and 0.5 s
            // is the start of the step that shows the sparkle. The second round gives the same
            // sum, so an opening hides the sparkle again and the delay does not add up.
            Assert.Equal(0.2 + 1 + 0.5, _stage.RunUntil(() => sparkle.Object.IsActive), 0.02);
        }
    }

    [Fact]
    public void Staggered_elements_come_in_turn_and_a_fade_finds_its_group()
    {
        var (first, second) = (_screen.AddElement("First"), _screen.AddElement("Second"));
        var group = second.Add<Group>();
        var transition = _screen.Add(new GenericUITransitionsBase
        {
            _introTransitions = [new() { TargetUIItem = first }, new() { TargetUIItem = second, HasFading = true }],
            _tweenInterval = 1,
            _tweenGlobalDuration = 0.5f,
            _globalEaseType = Ease.Linear,
        });
        // These calls spread the shared values over the items: the starts become 0 and 1 s, and
        // both durations 0.5 s.
        transition.UpdateIntroIntervals();
        transition.UpdateIntroDurations();
        transition.UpdateIntroEaseTypes();
        transition.CheckIfFadeIsActive();

        transition.AnimateOpen(_screen.Transform);
        // After the lead of 0.2 s the first element is half way through its 0.5 s, so its linear
        // scale is 0.5. The second starts at 1.2 s and is still at 0.
        _stage.Run(0.2 + 0.25);
        Assert.Equal(0.5f, first.Transform.LocalScale.X, 0.04f);
        Assert.Equal((0, 0), (second.Transform.LocalScale.X, group.Alpha));

        // Brings the time to 1.75 s, just past the second element's end at 1.7 s.
        _stage.Run(1.3);
        Assert.Equal((1, 1), (second.Transform.LocalScale.X, group.Alpha));
    }

    [Fact]
    public void Steps_that_are_made_sequential_start_one_after_the_other_and_never_before_0()
    {
        var actions = new GenericUIActions
        {
            introSteps = [new() { durationSeconds = 0.5f }, new() { durationSeconds = -1 }, new()],
            outroSteps = [new() { startAfterSeconds = -2 }],
        };

        actions.MakeIntroSequential();
        actions.ClampToZero();
        // The step of -1 s counts as 0, so the third starts at 0.5 like the second. Added as it
        // is, it would give -0.5, which clamping would turn into 0. The last value is the outro's
        // -2 after clamping.
        Assert.Equal([0, 0.5f, 0.5f, 0], Starts());

        actions.outroSteps = [new() { durationSeconds = 2 }, new()];
        actions.MakeOutroSequential();
        Assert.Equal([0, 0.5f, 0.5f, 0, 2], Starts());

        IEnumerable<float> Starts() =>
            actions.introSteps.Concat(actions.outroSteps).Select(step => step.startAfterSeconds);
    }

    [Fact]
    public void A_scale_tweener_pulses_between_its_start_and_full_size()
    {
        _screen.Add(new GenericUITweener
        {
            _transitionType = GenericUITweener.UITransitionType.Scale,
            _transitionTriggerType = GenericUITweener.UITransitionTriggerType.OnEnable,
            _startFrom = new Vector3(0.5f),
        });

        // One way of the pulse takes half a second, so the samples fall on its turning points.
        foreach (var scale in new[] { 1, 0.5f, 1 })
        {
            _stage.Run(0.5);
            Assert.Equal(scale, _screen.Transform.LocalScale.X, 0.01f);
        }
    }

    [Fact]
    public void A_tweener_that_waits_for_a_call_moves_when_it_is_called()
    {
        var tweener = _screen.Add(new GenericUITweener
        {
            _transitionTriggerType = GenericUITweener.UITransitionTriggerType.OnPublicCall,
            _moveTo = new Vector3(30, 0, 0),
        });
        _stage.Run(1);
        Assert.Equal(0, _screen.Position.X);

        tweener.TriggerStateTransition();
        _stage.Run(1);
        Assert.Equal(30, _screen.Position.X);
    }

    [Fact]
    public void An_element_moves_out_from_where_it_was_placed_and_fades_by_a_group_of_its_own()
    {
        var card = _screen.AddElement("Card").At(Anchor.Center, 40, 0);
        var item = new TransitionItem
        {
            TargetUIItem = card,
            TransitionType = UITransitionType.move,
            TargetPos = new(900, 0),
            TweenDuration = 1,
        };
        var transition = _screen.Add(
            new GenericUITransitionsBase { _outroTransitions = [item], _globalEaseType = Ease.Linear });
        // Stores where the card was placed, 40 from the centre, as the position that it moves out
        // from.
        transition.UpdateAllCachedPositions();
        transition.UpdateOutroEaseTypes();
        item.AddCanvasGroup();

        transition.AnimateClose(_screen.Transform);
        _stage.Run(0.5);
        // Half way from 40 to 900 is 470; a closing has no lead time. At 860 units a second the
        // tolerance allows for about 0.02 s.
        Assert.Equal(470, card.Position.X, 20f);
        Assert.InRange(card.Get<Group>()!.Alpha, 0.1f, 0.9f);

        // Jumps to the end values, although the animation is only half done.
        transition.SetState(isOpen: false, _screen.Transform);
        Assert.Equal((900, 0), (card.Position.X, card.Get<Group>()!.Alpha));
        item.RemoveCanvasGroup();
        Assert.Null(card.Get<Group>());
    }

    [Fact]
    public void Slow_motion_eases_in_under_a_pause_and_holds_when_that_ends()
    {
        TimeManager.SetTimeScale(0.25f, 0.15f);
        _stage.Run(0.2);
        // The easing of 0.15 s has ended by now, but a pause outranks the requested scale. Lifting
        // it brings 0.25 into force at once.
        Assert.Equal(0, Time.ScaleInForce);

        TimeManager.Unpause(this);
        Assert.Equal(0.25f, Time.ScaleInForce);

        TimeManager.SetTimeScale(0.5f, 1);
        // The reset must also stop the easing of 1 s that has just begun, or it would go on
        // changing the scale.
        TimeManager.ResetTimeScale();
        _stage.Run(0.2);
        Assert.Equal(1, Time.ScaleInForce);
    }

    [Fact]
    public void An_outro_that_is_copied_from_the_intro_is_timed_on_its_own()
    {
        var transition = new GenericUITransitionsBase
        {
            _introTransitions = [new() { TweenDuration = 2, ReverseFade = true }, new() { TweenDuration = 2 }],
            _tweenInterval = 0.25f,
            _tweenGlobalDuration = 0.5f,
        };

        transition.CopyIntroToOutro();
        transition.UpdateOutroIntervals();
        transition.UpdateOutroDurations();

        // The first two entries are the intro, unchanged: the copies are items of their own, so
        // timing the outro does not reach back. The copy of the first item does not carry its
        // ReverseFade over.
        Assert.Equal(
            [(0, 2, true), (0, 2, false), (0, 0.5f, false), (0.25f, 0.5f, false)],
            transition._introTransitions.Concat(transition._outroTransitions)
                .Select(item => (item.TweenPosition, item.TweenDuration, item.ReverseFade)));
    }

    /// <summary>
    /// The group and the animator are added for every kind, although not every transition needs
    /// them. A kind that is not named in the switch, such as "items", gets the item-based
    /// transition.
    /// </summary>
    private UITransition Transition(string kind)
    {
        _screen.Add<Group>();
        _screen.Add(new Animator
        {
            Machine = new StateMachine().State("Show", new TransformClip(0.5f)).State("Hide", new TransformClip(0.2f)),
        });
        return _screen.Add<UITransition>(kind switch
        {
            "scale" => new SimpleScaleTransition(),
            "slide" => new ScreenSlideTransition(),
            "fade" => new SimpleFadeTransition(),
            "message" => new OneButtonPopupTransition(),
            "animator" => new AnimatorTransition(),
            _ => new GenericUITransitionsBase
            {
                _introTransitions = [new() { TargetUIItem = _screen }],
                _outroTransitions = [new() { TargetUIItem = _screen }],
            },
        });
    }
}
