/*
 * Leads a newcomer through the tutorial of the home base and checks that it can be finished,
 * interrupted and resumed. EnterHub writes a saved record with a step and a last inner step, then
 * goes home, where the tutorial picks up from that record. A Pupil then finds and carries out
 * whatever is asked next, until a condition holds. The results are read from the saved indices,
 * the upgrade levels, the wallet and the analytics events, and AssertHubIsOpen checks that no lock
 * of the tutorial has stayed behind.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;
using static Grimhold.Base.BaseTutorialSave;

namespace Grimhold.Tests;

public sealed class BaseTutorialTests
{
    /// <summary>
    /// The three targets whose first upgrade the tutorial gives away, from level 1 to 2.
    /// </summary>
    private static readonly string[] Gifts = [BaseDefence.BaseStation, BaseDefence.StarterUnit, nameof(WeaponType.Gun)];

    /// <summary>
    /// Turns the tutorial's analytics events into short texts, such as "attacking True". An event
    /// without section_finish leaves a blank at the end, which Trim removes, so the first one reads
    /// "Impression". The query runs anew at each use and so sees events added since.
    /// </summary>
    private static IEnumerable<string> Funnel => ZKAnalytics.Events
        .Where(report => Equals(report.Values.GetValueOrDefault("funnel_name"), "base_tutorial"))
        .Select(report => $"{report.Values["step_name"]} {report.Values.GetValueOrDefault("section_finish")}".Trim());

    /// <summary>
    /// One upright and one wide screen, since the pupil taps real screen positions and a button out
    /// of reach would stop him.
    /// </summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void A_newcomer_ends_with_three_free_levels_and_the_starting_components(int width, int height)
    {
        using var stage = EnterHub();
        Screen.Resize(width, height);
        var pupil = new Pupil(stage);
        pupil.FollowUntil(() => Scenes.Find<T6FinalPanel>() is not null);
        // Noted before the last panel is dismissed, so that the starting components can be told
        // apart from what he earned on the way.
        var components = Owned(LootType.BaseComponent1);

        pupil.FollowUntil(IsTutorialComplete);

        Assert.All(Gifts, target => Assert.Equal(2, BaseUpgradeHandler.GetLevel(target)));
        Assert.Equal(
            ["Impression", "profile_section True", "attacking_start True", "attacking True", "defense_start True"],
            Funnel);
        AssertHubIsOpen();
        stage.GoHome();
        Assert.Null(Scenes.Find<TutorialController>());
        GameModeController.GoToStoryMode();
        // The 150 is the start amount that EnterHub configures. As it is read after another visit
        // home, it also shows that the grant is not repeated there.
        Assert.Equal(components + 150, Owned(LootType.BaseComponent1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_restart_at_every_lesson_never_leaves_him_stuck(bool isUnified)
    {
        using var stage = EnterHub(isUnified: isUnified);
        // A lesson counts as new by step, inner step and name. The name of a hand lesson holds its
        // screen position, so two places of the hand are interrupted separately.
        var (pupil, interrupted) = (new Pupil(stage), new HashSet<(int, int, string)>());

        for (var count = 0; !IsTutorialComplete(); count++)
        {
            Assert.True(count < 250, $"The tutorial goes round in circles after {interrupted.LastOrDefault()}.");
            var lesson = pupil.Next();
            // Add is true only the first time, so each lesson is first abandoned by reloading the
            // hub and carried out when it is met again.
            if (interrupted.Add((GetTutorialIndex(), GetLastTutorialInternalIndex(), lesson.Name))) stage.GoHome();
            else lesson.Do();
        }

        AssertHubIsOpen();
        // A restart may cost him a free level, but must never give him the same one twice; hence 1
        // or 2, and no more.
        Assert.All(Gifts, target => Assert.InRange(BaseUpgradeHandler.GetLevel(target), 1, 2));
    }

    /// <summary>
    /// Three sessions share one save folder. Only the first arranges a record; the later two start
    /// from what the closed window left behind.
    /// </summary>
    [Fact]
    public void Closing_the_program_repeats_an_unfinished_raid_but_not_the_loot_box()
    {
        using var folder = new ScratchFolder();
        using (var stage = EnterHub(index: 1, folder: folder.Path))
        {
            new Pupil(stage).FollowUntil(() => BaseAttackController.IsInvasionState);
            Assert.Equal(2, GetTutorialIndex());
            stage.CloseWindow();
        }

        using (var stage = Enter(HubPlay.SwitchBaseOn, folder.Path))
        {
            stage.GoHome();
            var pupil = new Pupil(stage);
            Assert.Equal("To the war room", pupil.Next().Name);
            // The raid had moved the index on to 2. Since it was not finished, the next session
            // goes back to 1 and sends him to it again.
            Assert.Equal(1, GetTutorialIndex());
            // The inner index reaches 1 once the tutorial has gone on to step 3, and the window is
            // closed at that point.
            pupil.FollowUntil(() => GetLastTutorialInternalIndex() == 1);
            Assert.Equal(3, GetTutorialIndex());
            stage.CloseWindow();
        }

        using (var stage = Enter(HubPlay.SwitchBaseOn, folder.Path))
        {
            stage.GoHome();
            var pupil = new Pupil(stage);

            // The box that he has left unopened comes back first.
            var lesson = pupil.Next();
            for (; lesson.Name == "Box"; lesson = pupil.Next()) lesson.Do();
            Assert.Equal(nameof(T4PlaceUnitsPanel), lesson.Name);
        }
    }

    /// <summary>
    /// Acts as a hasty player rather than a Pupil, who would only follow the lessons. The fixed
    /// seed makes each run the same.
    /// </summary>
    [Fact]
    public void A_player_who_runs_for_the_portal_at_once_still_meets_the_tutorial()
    {
        using var stage = Enter(HubPlay.SwitchBaseOn, level: 6);
        GameModeController.GoToBaseMode();
        stage.RestartWorld();

        var player = new Debug.ScriptedPlayer(Debug.Temperament.Newcomer, seed: 1);
        // The player acts inside the condition, once per check. The wait ends when the tutorial
        // moves on or he has left the base, and the assertion afterwards tells the two apart.
        stage.RunUntil(() =>
        {
            player.Act();
            return GetTutorialIndex() > 0 || !GameModeController.isInBaseMode;
        }, limit: 40);

        Assert.True(GameModeController.isInBaseMode);
    }

    [Fact]
    public void The_way_to_the_base_is_shown_anew_after_a_restart_and_leaves_nothing_else_to_press()
    {
        // EnterHub is not used here, because the way to the base is shown in the story world,
        // before he has ever been home.
        using var stage = Enter(
            HubPlay.SwitchBaseOn, level: 6, save: data => data.Get<BaseTutorialData>().IsBaseButtonShown = false);
        string[] screens = [nameof(ProfileButtonIntro), nameof(T1BrainPowerPanel), nameof(BaseButtonIntro)];

        // He is interrupted at each of them in turn, and at last at none.
        for (var interrupted = 0; interrupted <= screens.Length; interrupted++)
        {
            foreach (var (place, name) in screens.Index())
            {
                stage.RunUntil(() => Scenes.FindAll<UIScreenBase>().Exists(screen => screen.Object.Name == name));
                stage.Run(0.1);
                // Passes on an empty list too, for the button may not be in reach yet; the wait
                // further down asks for exactly one.
                Assert.All(
                    Debug.ScriptedPlayer.ButtonsInReach,
                    button => Assert.Equal(name, button.FindAbove<UIScreenBase>()?.Object.Name));
                if (place == interrupted) break;

                stage.RunUntil(() => Debug.ScriptedPlayer.ButtonsInReach.Count == 1);
                stage.Run(0.4);
                stage.Press(Debug.ScriptedPlayer.ButtonsInReach[0]);
            }

            if (interrupted < screens.Length) stage.RestartWorld();
        }

        stage.RunIntoNextWorld();
        Assert.True(GameModeController.isInBaseMode);
    }

    [Fact]
    public void Neither_death_nor_the_clock_ends_the_first_raid()
    {
        using var stage = EnterHub(index: 1);
        var pupil = new Pupil(stage);
        pupil.FollowUntil(() => BaseAttackController.IsInvasionState);
        stage.RunUntil(() => Scenes.Find<T2InGameTextsPanel>() is not null);
        var texts = Scenes.Find<T2InGameTextsPanel>()!;
        stage.Step(2);
        // The first text stops the game, so time must stand still while it is shown.
        Assert.True(texts.InGameTexts[0].IsActive && Time.Delta == 0);
        stage.RunUntil(() => !texts.InGameTexts[0].IsActive);

        // Far more than any health he can have, so the blow surely kills him and the text about
        // dying must appear.
        Strike(1_000_000_000);
        stage.RunUntil(() => texts.DieText.IsActive);
        stage.RunUntil(() => !PlayerHealth.instance.isDead, limit: 30);
        RaidPlay.RunOutTheClock();
        stage.RunUntil(() => texts.HintText.IsActive);

        // Still the raid's step after a death and a spent clock. Only winning it, as the pupil
        // does next, leads on to step 3.
        Assert.Equal(2, GetTutorialIndex());
        pupil.FollowUntil(() => GetTutorialIndex() == 3);
    }

    [Fact]
    public void A_hint_that_is_still_shown_when_the_first_raid_ends_does_not_keep_the_result_away()
    {
        using var stage = EnterHub(index: 1);
        new Pupil(stage).FollowUntil(() => BaseAttackController.IsInvasionState);
        stage.RunUntil(() => Scenes.Find<T2InGameTextsPanel>() is not null);
        // The opening texts must be gone first, so that the panel awaited below is the one brought
        // by the spent clock.
        stage.RunUntil(() => Scenes.Find<T2InGameTextsPanel>() is null, limit: 30);
        RaidPlay.RunOutTheClock();
        stage.RunUntil(() => Scenes.Find<T2InGameTextsPanel>()?.HintText.IsActive == true);

        // The orbs end the raid while the hint is still up, and the result must come through all
        // the same.
        Give(LootType.BrainOrb, 1000);
        stage.RunUntilResult();
    }

    [Fact]
    public void A_step_that_is_abandoned_is_reported_as_unfinished_with_the_time_spent_in_it()
    {
        using var stage = EnterHub(index: 3);
        // Begins the section that is measured. The expected 2.5 seconds are those that run after
        // this call, not the time spent entering.
        SetTutorialIndex(3);
        stage.Run(2.5);

        // Disposing with a section still open is what reports it as unfinished.
        Service<BaseTutorialTrackingHandler>().Dispose();

        Assert.Equal(["defense_start False"], Funnel);
        Assert.Equal(2.5, (double)ZKAnalytics.Events.Last().Values["section_length"]!, tolerance: 0.05);
    }

    [Fact]
    public void The_hand_buys_nothing_for_a_player_who_has_upgraded_by_himself()
    {
        using var stage = EnterHub(index: 3, reached: 2);
        // He already owns what the tutorial would give, so its hand has nothing left to buy.
        // Levels, gems and components must stay, apart from the 150 to start with.
        foreach (var target in Gifts) BaseDefence.Save.SetUpgradeLevel(target, 2);
        Give(LootType.BaseComponent1, 5000);
        Give(LootType.Gem_1, 500);

        new Pupil(stage).FollowUntil(IsTutorialComplete);

        Assert.All(Gifts, target => Assert.Equal(2, BaseUpgradeHandler.GetLevel(target)));
        Assert.Equal((5150, 500), (Owned(LootType.BaseComponent1), Owned(LootType.Gem_1)));
    }

    /// <summary>
    /// A negative step counts as the beginning. "Base_12" and "PLAYER one" do not pass as names of
    /// his own, so he is asked for one, while "Fort" skips that panel. In step 3 the inner step
    /// decides: -1 starts with the base upgrade, and 9 goes straight to the final panel.
    /// </summary>
    [Theory]
    [InlineData(-3, 0, "Base_12", nameof(T1BaseNamePanel))]
    [InlineData(0, 0, "PLAYER one", nameof(T1BaseNamePanel))]
    [InlineData(0, 0, "Fort", nameof(T1BrainActivationPanel))]
    [InlineData(3, -1, "Fort", nameof(T3BaseUpgradePanel))]
    [InlineData(3, 9, "Fort", nameof(T6FinalPanel))]
    public void The_saved_record_decides_what_comes_first(int index, int reached, string baseName, string first)
    {
        using var stage = EnterHub(index, reached);
        // Set after entering, which still works because the tutorial reads the name only when it
        // chooses its first panel.
        BaseDefence.Save.BaseName = baseName;

        Assert.Equal(first, new Pupil(stage).Next().Name);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Nothing_opens_by_itself_while_the_camera_is_on_its_way_to_the_brain(int index)
    {
        using var stage = EnterHub(index);
        BaseDefence.Save.BaseName = "Fort";
        var view = Scenes.Find<TutorialStep1>()!._tutorialFocuser.focusVirtualCam;

        stage.RunUntil(() => view.IsActive);
        // The screen must be held during the flight, or another window could open over it; once
        // the lesson is done it has to be released.
        Assert.True(ScreenOwner.IsScreenTaken);

        new Pupil(stage).Next().Do();
        stage.Run(1);
        Assert.False(ScreenOwner.IsScreenTaken);
    }

    [Fact]
    public void An_index_beyond_the_last_step_completes_the_tutorial()
    {
        using var stage = EnterHub(index: 7);

        Assert.True(IsTutorialComplete());
        AssertHubIsOpen();
    }

    [Fact]
    public void The_debug_option_ends_a_running_step_with_its_locks()
    {
        using var stage = EnterHub(index: 3);
        // Next only waits for the lesson and does not carry it out, so the step is running, with
        // its locks, when the option is used.
        new Pupil(stage).Next();

        Debug.SROptions.Current.CompleteBaseTutorial();
        stage.RunUntilPlayable();
        stage.Run(2);

        AssertHubIsOpen();
        Assert.Null(Scenes.Find<TutorialPanel>());
    }

    /// <summary>
    /// Each pad, the way back to the story and the hero's controls can be locked by the tutorial,
    /// so all are checked wherever it ends.
    /// </summary>
    private static void AssertHubIsOpen()
    {
        Assert.NotNull(Current.FindBelow<AttackBaseBuilding>()!.FindBelow<ActionArea>());
        Assert.NotNull(Current.FindBelow<UpgradeBaseBuilding>()!.FindBelow<ActionArea>());
        Assert.True(Current.FindBelow<BaseLootboxRoom>()!.actionArea.Object.IsActive);
        Assert.True(Current.FindBelow<GridModeController>()!._actionArea.IsActive);
        Assert.NotNull(Scenes.Find<BaseButton>());
        Assert.True(PlayerController.instance.Enabled);
        Assert.Null(Scenes.Find<TutorialHandPanel>());
    }

    private static Stage EnterHub(int index = 0, int reached = 0, bool isUnified = false, string? folder = null)
    {
        var stage = Enter(Arrange, folder, level: 6, save: data =>
        {
            // The record must be complete before GoHome. A step above 0 implies that the way to
            // the base has been shown, so that flag follows from the index.
            var record = data.Get<BaseTutorialData>();
            (record.TutorialIndex, record.LastTutorialStep, record.IsBaseButtonShown) = (index, reached, index > 0);
        });
        stage.GoHome();
        return stage;

        void Arrange(Stage boot)
        {
            HubPlay.SwitchBaseOn(boot);
            // Fixes the start amount at 150, on which the wallet checks above rely.
            var config = Setting<BaseDefenceConfig>();
            (config.UnifiedGridMode, config.ResourcesAmountOnStart) = (isUnified, 150);
        }
    }
}
