/*
 * Closes the game's window in the middle of a mission and starts it again from the same folder, to
 * see what the save kept. Each test uses two stages in turn, the first disposed before the second
 * begins, and both get their settings from SwitchMissionsOn.
 */
using static Grimhold.Tests.MissionPlay;

namespace Grimhold.Tests;

public sealed class ClosedWindowTests
{
    [Theory]
    [InlineData(MissionMode.DM)]
    [InlineData(MissionMode.Protector)]
    [InlineData(MissionMode.BossAttack)]
    public void Closing_the_window_in_a_mission_ends_it_and_its_attempt_stays_used(MissionMode mission)
    {
        using var folder = new ScratchFolder();
        int before;
        using (var stage = Enter(SwitchMissionsOn, folder.Path, level: 3))
        {
            // Read before the mission is entered, because entering it is what uses the attempt.
            before = AttemptsLeft();
            if (mission == MissionMode.DM) stage.EnterSurvival();
            else if (mission == MissionMode.Protector) stage.EnterProtector();
            else stage.EnterBossAttack();

            stage.CloseWindow();
        }

        // No level is given here, so the world has to come from the save: the story in World_3,
        // not the mission.
        using (Enter(SwitchMissionsOn, folder.Path))
        {
            Assert.Equal((true, "World_3"), (GameModeController.isInStoryMode, Current.worldName));
            Assert.Equal(before - 1, AttemptsLeft());
        }

        // The first two missions only tell whether they can be played, which counts as 1 or 0,
        // while the boss attack has a real number.
        int AttemptsLeft() => mission switch
        {
            MissionMode.DM => Survival.canPlay ? 1 : 0,
            MissionMode.Protector => Ladder.canPlay ? 1 : 0,
            _ => MissionBossAttack.instance.attemptsPerDay - MissionBossAttack.instance.playsToday,
        };
    }

    [Theory]
    [InlineData(MissionMode.DM)]
    [InlineData(MissionMode.Protector)]
    public void Closing_the_window_in_a_mission_pays_what_was_gathered_as_leaving_does(MissionMode mission)
    {
        using var folder = new ScratchFolder();
        using (var stage = Enter(SwitchMissionsOn, folder.Path, level: 3))
        {
            if (mission == MissionMode.DM) stage.EnterSurvival();
            else stage.EnterProtector();

            Give(LootType.GearRandomShard, 5);
            LootController.instance.OnLootDropCollected(LootType.Gem_1, 7, pieces: 1);
            stage.CloseWindow();
        }

        using (Enter(SwitchMissionsOn, folder.Path))
        {
            // The shards are summed over their types, since a random one may land in any. The gems
            // are kept only from survival.
            var shards = GearsManager.Instance.Save.ShardsPerType.Values.Sum();
            Assert.Equal((mission == MissionMode.DM ? 7 : 0, 5), (Gems, shards));
        }
    }

    private static void SwitchMissionsOn(Stage stage)
    {
        Setting<GearsRemoteConfig>().IsEnable = true;
        Setting<MissionLadderConfig>().protectorEnabled = true;
        Setting<MissionBossAttackConfig>().isEnabled = true;
    }
}
