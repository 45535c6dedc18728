/*
 * Follows the hero's fever from its charge by kills through its active time to the draining phase
 * after it, and checks the endless form and the effect of upgrades and runs. Kills are reported
 * straight to the controller by Kill, so no enemies are needed.
 */
namespace Grimhold.Tests;

public sealed class FeverTests : HeroTest
{
    private static PlayerFeverController Fever => PlayerFeverController.instance;

    [Fact]
    public void It_starts_with_the_tenth_kill_runs_its_time_and_charges_again_only_when_empty()
    {
        List<bool> switches = [];
        Fever.onFeverSwitched.Add(switches.Add);
        (Fever.percFromMob, Fever.feverTime) = (10, 6);

        Kill(9);
        Assert.False(Fever.isActive);
        Kill(1);
        Assert.Equal(6, Stage.RunUntil(() => !Fever.isActive), 0.05);

        Stage.Run(1);
        var draining = Fever.currPerc;
        Kill(5);
        // Five kills would add 0.5 if they counted. The charge may only have sunk further.
        Assert.InRange(Fever.currPerc, 0.01f, draining);

        Stage.RunUntil(() => !Fever.isAfterActive);
        Kill(5);
        // Five kills at 10 percent each, counted from empty.
        Assert.Equal(0.5f, Fever.currPerc, 0.01f);
        Assert.Equal([true, false], switches);
    }

    [Fact]
    public void An_endless_fever_cancels_the_end_of_a_timed_one()
    {
        Fever.Activate();
        Fever.ActivateEndless();
        // Long past the moment when the timed fever would have ended.
        Stage.Run(Fever.feverTime * 3);

        Assert.True(Fever.isActive);
    }

    [Fact]
    public void With_the_base_its_upgrade_prolongs_it_and_a_run_weakens_all_but_its_damage()
    {
        RemoteConfigLoader.BaseSystemConfig.IsEnable = true;
        NewUpgradeController.Instance.FarmConfigs.SelectMany(farm => farm.UpgradeConfig.Configs)
            .Single(prize => prize.UpgradeEnum == NewUpgradeEnum.FeverDuration).CurrentLevel = 10;
        // Carries the level set above into the stats, so it must come before the fever starts.
        NewUpgradeController.Instance.ProcessUpgrades();
        GivePerk(RogueliteBuffType.Damage, 0.15f);
        Fever.Activate();

        Assert.Equal((Fever.damageMul, Fever.shotSpeedMul / 2), (Fever.DamageMul(), Fever.GetShotSpeedMul()));
        Assert.Equal(Fever.feverTime * 1.5, Stage.RunUntil(() => !Fever.isActive, limit: 30), 0.05);
    }

    private void Kill(int count)
    {
        for (var i = 0; i < count; i++) Fever.OnEnemieKilled();
        // The kills above all fall in one frame; this step lets the controller react to them.
        Stage.Step();
    }
}
