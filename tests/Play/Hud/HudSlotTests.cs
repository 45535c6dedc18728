/*
 * Checks the buttons of the heads-up display: their places, the drawer and its dot, the older
 * folding column, and the texts of their countdowns. Test entries are added to the active scene
 * through slots, which carry the area, the order and the game modes. The stage must step before
 * positions, dots or locks are read, and run a little where something opens or fades. The version
 * of the display is a shared setting, which the tests of the column change before they restart the
 * world.
 */
using Gameplay.NewRoomEnemyConfig.UI;
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class HudSlotTests : IDisposable
{
    private readonly Stage _stage = WorldPlay.Enter();

    private static LeftHubButton Hub => Scenes.Active.Find<LeftHubButton>(includeInactive: true)!;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Entries_stand_in_the_order_of_their_slots_and_hidden_ones_leave_no_gap()
    {
        // They are added out of order on purpose, so that the order of the slots and not that of
        // creation decides.
        var (third, first, second) = (Add(Right(93)), Add(Right(91)), Add(Right(92)));
        var inBase = Add(Right(90) with { Modes = HudModes.Base });
        // It has the lowest order and is switched on by hand, yet must stay inactive and take no
        // place, because its slot is only for the base.
        inBase.Object.SetActive(true);
        _stage.Step();
        var (top, middle) = (first.Rect.ScreenBox, second.Rect.ScreenBox);
        // Each place is 65 pixels below the last, so the third entry stands at 130.
        Assert.Equal((false, 65, 130), (inBase.Object.IsActive, Below(top, second), Below(top, third)));

        second.Hidden();
        _stage.Step();
        Assert.Equal(middle, third.Rect.ScreenBox);

        static int Below(Box2 top, HudButton other) => (int)MathF.Round(top.Center.Y - other.Rect.ScreenBox.Center.Y);
    }

    [Fact]
    public void The_drawer_hides_its_entries_until_it_is_opened_and_closes_when_one_is_chosen()
    {
        var (entry, presses) = (Add(InDrawer()), 0);
        entry.Button.OnClick.Add(() => presses++);
        _stage.Step(2);

        // The drawer is still closed here, so a press at the place of the entry must not reach it.
        _stage.Press(entry.Button);
        Assert.Equal(0, presses);

        _stage.Press(Hub._hubButton);
        _stage.Run(0.2);
        _stage.Press(entry.Button);
        Assert.Equal((1, false), (presses, Hub._hubObject.IsActive));
    }

    [Theory]
    [InlineData(1, true, true, false)]
    [InlineData(2, true, true, true)]
    [InlineData(2, false, true, false)]
    [InlineData(2, true, false, false)]
    public void The_dot_follows_the_badges_of_shown_entries_from_level_two(int level, bool counts, bool shown, bool dot)
    {
        WorldPlay.Levels.totalLvl = level;
        Add(InDrawer());
        _stage.Step();
        // The list is emptied once an entry has been added, so that only the badge of the next
        // entry can light the dot.
        Hub._notifObjects.Clear();
        var entry = Add(InDrawer() with { LightsDot = counts });

        entry.Badge.SetActiveNotific(true);
        entry.Object.SetActive(shown);
        // The dot does not follow at once, so the stage runs for a moment before it is read.
        _stage.Run(0.6);

        Assert.Equal(dot, Hub._notificationImage.IsActive);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_first_level_locks_entries(int level, bool isLocked)
    {
        WorldPlay.Levels.totalLvl = level;
        var entry = Add(InDrawer());

        // The badge's own object serves as the sign of the locked state, so a lit badge here means
        // that the sign is shown.
        entry.Object.Add(
            new HubLockedStatePanel { _lockedButtons = [entry.Button], _lockedStates = [entry.Badge.notificObj] });
        _stage.Step();

        Assert.Equal((!isLocked, isLocked), (entry.Button.Interactable, entry.Badge.IsLit));
    }

    [Fact]
    public void The_classic_column_folds_all_its_buttons_while_the_hero_walks_and_a_dot_tells_of_their_badges()
    {
        // The setting has to come before the restart, for the column to be there in the new world.
        CanvasMain.HubConfig.IsNewUIEnabled = false;
        _stage.RestartWorld();
        var (quiet, lit) = (Add(InDrawer()), Add(InDrawer()));
        var (fold, dot) = (Scenes.Find<UINotificLayout>()!, Scenes.Find<HudFold>()!.Dot);
        _stage.Step(2);
        Assert.False(dot.IsActive);

        lit.Badge.SetActiveNotific(true);
        _stage.Step(2);
        // The badge gets no exception from the fold: its button stays out of reach, and only the
        // dot tells of it.
        Assert.Equal((false, false, true), (CanBePressed(quiet), CanBePressed(lit), dot.IsActive));

        _stage.Press(fold.ToggleButton);
        _stage.Run(2);
        Assert.True(CanBePressed(quiet) && CanBePressed(lit));

        // A drag of 20 pixels sets the hero walking, which has to close the opened column again.
        _stage.Hold(new Vector2(270, 200));
        _stage.MoveTo(new Vector2(290, 200));
        _stage.Run(2);
        Assert.Equal((false, false), (fold.IsOpened, CanBePressed(quiet)));
    }

    [Fact]
    public void A_badge_that_is_joined_to_the_column_keeps_its_button_out_of_the_fold_while_lit()
    {
        CanvasMain.HubConfig.IsNewUIEnabled = false;
        _stage.RestartWorld();
        var entry = Add(InDrawer());
        (entry.Badge.uINotificLayout, entry.Badge.movingParent) = (Scenes.Find<UINotificLayout>(), entry.Rect);

        // The badge is lit and put out again, to show that the button also goes back into the
        // fold.
        foreach (var isLit in new[] { true, false })
        {
            entry.Badge.SetActiveNotific(isLit);
            _stage.Step(2);
            Assert.Equal(isLit, CanBePressed(entry));
        }
    }

    [Fact]
    public void Entries_give_way_to_the_screen_of_an_upgrade_station()
    {
        var (entry, signals) = (Add(Right(91)), TestGame.Service<SignalBus>());
        _stage.Step();

        signals.Fire(new GameplaySignals.UpgradesUIOpenedSignal());
        _stage.Run(0.3);
        // The entry is not switched off itself: the group above it fades to nothing and no longer
        // lets presses through.
        Assert.Equal((false, 0), (CanBePressed(entry), entry.FindAbove<Group>()!.Alpha));

        signals.Fire(new GameplaySignals.UpgradesUIClosedSignal());
        _stage.Run(0.3);
        Assert.Equal((true, 1), (CanBePressed(entry), entry.FindAbove<Group>()!.Alpha));
    }

    [Theory]
    [InlineData(false, true, "legacy on off", 10)]
    [InlineData(true, true, "new on", -175)]
    [InlineData(true, false, "new off", -175)]
    public void Parts_follow_the_configured_version_of_the_display(bool isNew, bool hasUpdate, string shown, float y)
    {
        CanvasMain.HubConfig.IsNewUIEnabled = isNew;
        ConfigManager.Instance.Get<MissionsRewardUIUpdateConfig>().IsEnabled = hasUpdate;
        // The parts are read right after they are added, with no step between, so both settings
        // must be in place before.
        var parts = new SceneObject("Parts");

        parts.Add(new NewUIVerticalPosition { _object = parts.Rect, _defaultYPosition = 10 });
        parts.Add(new BurgerMenuToggler
        {
            _legacyUIElements = [parts.AddChild("legacy")],
            _newUIElements = [parts.AddChild("new")],
            _eventIterationOnItems = [parts.AddChild("on")],
            _eventIterationOffItems = [parts.AddChild("off")],
        });

        Assert.Equal(shown, string.Join(' ', parts.Children.Where(part => part.IsActive).Select(part => part.Name)));
        Assert.Equal(y, parts.Rect.Position.Y);
    }

    [Theory]
    [InlineData(59.2, "01:00")]
    [InlineData(-5, "00:00")]
    [InlineData(3 * 3600 + 7, "3:00:07")]
    [InlineData(51 * 3600, "2 d")]
    public void A_time_is_written_without_garbage(double seconds, string text)
    {
        var (label, left) = (Add(Right(91)).Countdown._text, TimeSpan.FromSeconds(seconds));

        Assert.Equal(0, Garbage.Of(() =>
        {
            // Twice the time is written first, so that for the positive times the text really
            // changes inside the measured call.
            label.SetTimeLeft(2 * left);
            label.SetTimeLeft(left);
        }));
        Assert.Equal(text, label.Text);
    }

    [Theory]
    [InlineData("EN", "Ends in 11H 59M 05S")]
    [InlineData("RU", "Ends in 11ч 59м 05с")]
    public void The_units_of_a_time_follow_the_language_but_not_the_words_around_it(string language, string text)
    {
        var label = Add(Right(91)).Countdown._text;
        Localization.forcedLanguage = language;

        // Minutes and seconds are padded to two digits, so 5 seconds read as 05. The format string
        // is passed in ready and stays as it is.
        label.SetUnitsLeft(new TimeSpan(11, 59, 5), "Ends in {0}");
        Assert.Equal(text, label.Text);
    }

    [Fact]
    public void A_ticking_countdown_and_a_lit_drawer_make_no_garbage()
    {
        Add(InDrawer()).Badge.SetActiveNotific(true);
        var countdown = Add(Right(91)).Countdown;
        countdown.StartCountdown(TimeSpan.FromSeconds(100));
        // The game is paused, yet the countdown must go on. From 100 seconds it comes to about 95
        // after the five measured ones, which the last check accepts as anything from 1:30 to
        // 1:39.
        Time.Pause(this);

        // One of these seconds may hold a timed save.
        Assert.Contains(0, Enumerable.Range(0, 5).Select(_ => Garbage.Of(() => _stage.Run(1), warmUps: 0)).ToList());
        Assert.StartsWith("00:01:3", countdown._text.Text);
    }

    private static HudSlot Right(int order) => new("Test", HudArea.RightColumn, order, HudModes.Story);

    private static HudSlot InDrawer() => new("Test", HudArea.Drawer, 99, HudModes.Story);

    private static HudButton Add(HudSlot slot) => Scenes.Active.AddHudButton(slot, Icons.Star);

    /// <summary>
    /// Asks what a finger at the middle of the button would hit first. It is false if nothing is
    /// hit or if something else lies on top, so it covers hidden, folded and covered buttons alike.
    /// </summary>
    private static bool CanBePressed(HudButton entry) => Pointers.HitsAt(entry.Button.Rect.ScreenBox.Center)
        is [var top, ..] && top.Object.IsWithin(entry.Object);
}
