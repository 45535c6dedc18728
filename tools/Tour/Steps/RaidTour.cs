/*
 * Plays raids on other players' bases, revenge on attackers, and the profile and league screens.
 * EnterHub starts with a given brain power and goes home, OpenWarRoom walks to the attack building
 * there, and the fight is then either played by a scripted player or left to run out of time.
 * After a raid the game restarts, so screens and rows found earlier are dead and have to be looked
 * up again.
 */
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tour;

internal static class RaidTour
{
    [Step(Profile.Shipped, Profile.Classic)]
    public static void RaidAndMultiply(Tourist tour)
    {
        EnterHub(tour, brainPower: 60);
        var list = OpenWarRoom(tour)._attack;
        tour.WaitUntil(() => list.Items.Count > 0);
        tour.Picture("opponents");
        // The least powerful base gives the scripted newcomer the best chance to win.
        var weakest = list.Items.MinBy(row => row.Target.UserBase.CalculatePower())!;
        // The target is kept apart from its row, because the list is built anew after the restart
        // and is searched for the same target.
        var target = weakest.Target;

        tour.Press(weakest._attackButton);
        tour.WaitFor<BaseInvasionStartScreen>();
        tour.Stage.RunIntoRaid();
        tour.Picture("arrival");
        FightToTheEnd(tour);

        var result = tour.WaitFor<BaseInvasionResultScreen>();
        // Taken once the result screen is up, so the check below measures only what the video
        // adds.
        var won = BrainPower;
        tour.Stage.DropSkipIts();
        tour.Press("Video", within: result);
        tour.Stage.WatchAd();
        tour.Stage.Run(1.2);
        tour.Picture("multiplied");
        tour.Expect(BrainPower > won);
        tour.Press("Continue", within: result);
        tour.WaitForRestart();

        list = OpenWarRoom(tour)._attack;
        // Single also proves that the beaten target is listed exactly once.
        tour.Expect(list.Items.Single(row => row.Target == target)._result.Object.IsActive);
        Give(LootType.Gem_1, 10);
        tour.Press(list._refresh._refreshButton);
        tour.WaitUntil(() => !League.UsersToAttack.Contains(target));
        tour.Press("raid_tab_player");
        tour.Picture("raider");
    }

    /// <summary>
    /// Schedules three attacks on the player, takes the gravestone one of them leaves, then goes on
    /// a revenge raid and lets it time out, which leads to the screens for improving the base.
    /// </summary>
    [Step]
    public static void GravestoneAndRevenge(Tourist tour)
    {
        EnterHub(tour, brainPower: 300);
        // Cleared before the attacks are scheduled, so that the configured revenges don't mix with
        // these three.
        BaseDefence.Tables.RevengeConfigs = [];
        var now = Service<ITimeProvider>().Instant;
        // Takes the third to fifth layouts. With index 0, 1 and 2 the attacks began 3, 2 and 1
        // hours ago and end in 9, 10 and 11 hours, so all three are under way.
        foreach (var (index, layout) in Assets.Get<BaseBotLayouts>().botLayouts.Skip(2).Take(3).Index())
        {
            League.ScheduleRevenge(new BaseDefenceData
            {
                BaseUserData = layout.ToBot(),
                InvasionRating = index,
                StartAttackTime = now.AddHours(index - 3),
                EndAttackTime = now.AddHours(index + 9),
            });
        }

        tour.WaitUntil(() => Scenes.Find<OpponentGravestoneView>() is not null);
        // Brain power is noted together with the stone, before the stone is claimed.
        var (stone, robbed) = (Scenes.Find<OpponentGravestoneView>()!, BrainPower);
        tour.WalkTo(stone.Transform.Position, within: 2.5f);
        tour.Picture("gravestone");
        // Aims half a unit above the stone's origin, so the press lands on its body and not on the
        // ground.
        tour.Stage.Press(Camera.Main!.WorldToScreen(stone.Transform.Position + Vector3.Up / 2).AsVector2());
        tour.Stage.Run(0.5);
        tour.Picture("claimed");
        tour.Expect(BrainPower > robbed);

        var screen = OpenWarRoom(tour);
        tour.Press("raid_tab_defence");
        tour.Picture("attackers");
        // Index 2 is the third row, so the list must show all three attackers.
        tour.Press(screen._defence.Items[2]._attackButton);
        tour.Stage.RunIntoRaid();
        RunOutTheClock();
        tour.Stage.Run(2);
        tour.Picture("time out");

        // The player may have been warned at his first arrival.
        League.BaseOutOfRangeShownTime = default;
        tour.Press("Continue", within: tour.WaitFor<BaseInvasionResultScreen>());
        // Nothing is dismissed here, because the improvement screen that follows is the next thing
        // to check.
        tour.WaitForRestart(dismiss: false);

        tour.Press("Continue", within: tour.WaitFor<BaseImproveScreen>());
        tour.WaitFor<BaseDefenceGridEditPanel>();
    }

    /// <summary>
    /// Adds " Keep" to the profile name and looks for a row with that ending in the league table,
    /// which shows that the new name has reached it.
    /// </summary>
    [Step(Profile.Shipped, Profile.Classic)]
    public static void ProfileAndLeague(Tourist tour)
    {
        tour.Start(level: 6, save: data => StartWith(data, brainPower: 700));
        tour.Press(HudSlot.Profile);
        tour.WaitFor<BaseProfileScreen>();
        tour.Press("Edit");
        tour.Stage.Type(" Keep");
        tour.Stage.Press(Key.Enter);

        tour.Press("raid_table");
        var table = tour.WaitFor<BaseLeaderboardUI>();
        tour.WaitUntil(() => table.Items.Any(row => row._nameLabel.Text.EndsWith(" Keep")));
        tour.Press("Info", within: table);
        tour.Press("Close", within: tour.WaitFor<BaseLeaderboardInfoScreen>());
        tour.Press("Rewards", within: table);
        tour.Press("Close", within: tour.WaitFor<BaseLeaderboardRewardsScreen>());
    }

    [Step]
    public static void SettingsFromTheProfile(Tourist tour)
    {
        tour.Start(level: 6, save: data => StartWith(data, brainPower: 700));
        tour.Press(HudSlot.Profile);
        tour.Press("Settings", within: tour.WaitFor<BaseProfileScreen>());
        tour.Press("Close", within: tour.WaitForMenu("CanvasSettings"));
    }

    /// <summary>
    /// The level and save are fixed; only the brain power differs between the steps.
    /// </summary>
    private static void EnterHub(Tourist tour, int brainPower)
    {
        tour.Start(level: 6, save: data => StartWith(data, brainPower));
        tour.Stage.GoHome();
        tour.Dismiss();
    }

    private static BaseAttackScreen OpenWarRoom(Tourist tour)
    {
        tour.WalkTo(Current.FindBelow<AttackBaseBuilding>()!);
        return tour.WaitFor<BaseAttackScreen>();
    }

    private static void FightToTheEnd(Tourist tour)
    {
        // A fixed seed makes the player choose alike on each tour.
        var player = new Debug.ScriptedPlayer(Debug.Temperament.Newcomer, seed: 1);
        // The first part lasts until the orbs carried outnumber the stored brain power, the second
        // until the attack is over.
        Play(() => Owned(LootType.BrainOrb) > BrainPower);
        tour.Picture("at the brain");
        Play(() => !Invasion.IsAttacking);
        // Releases whatever the player still holds down, or it would carry on into the result
        // screen.
        player.LetGo();

        // The condition does the playing: each time it is tested the player acts once, and then
        // the end is checked. Each part has the whole raid's duration as its limit.
        void Play(Func<bool> until) => tour.WaitUntil(
            () =>
            {
                player.Act();
                return until();
            },
            limit: BaseDefence.Config.InvasionDurationSeconds);
    }
}
