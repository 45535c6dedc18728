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
            before = AttemptsLeft();
            if (mission == MissionMode.DM) stage.EnterSurvival();
            else if (mission == MissionMode.Protector) stage.EnterProtector();
            else stage.EnterBossAttack();

            stage.CloseWindow();
        }

        using (Enter(SwitchMissionsOn, folder.Path))
        {
            Assert.Equal((true, "World_3"), (GameModeController.isInStoryMode, Current.worldName));
            Assert.Equal(before - 1, AttemptsLeft());
        }

        int AttemptsLeft() => mission switch
        {
            MissionMode.DM => Survival.canPlay ? 1 : 0,
            MissionMode.Protector => Ladder.canPlay ? 1 : 0,
            _ => MissionBossAttack.instance.attemptsPerDay - MissionBossAttack.instance.playsToday,
        };
    }

    private static void SwitchMissionsOn(Stage stage)
    {
        Setting<MissionLadderConfig>().protectorEnabled = true;
        Setting<MissionBossAttackConfig>().isEnabled = true;
    }
}
