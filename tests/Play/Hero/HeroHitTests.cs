/*
 * Covers how a hit on the hero is reduced, shown and warded off, and how his health grows, returns
 * and carries over between worlds. ApplyPlayerEffects only works out the damage, while Strike
 * sends a hit through to his health. The constructor switches the upgrades off, so tests start
 * from 100 health, and those that need the bench switch it on again.
 */
namespace Grimhold.Tests;

public sealed class HeroHitTests : HeroTest
{
    public HeroHitTests() => SwitchUpgradesOff();

    /// <summary>
    /// Whole numbers, cut off at each step: 1000 / 1.25 = 800, then 69 percent (1 - 0.3f falls just
    /// short of 0.7) gives 552, and three quarters of that is 414. The perk leaves 89 percent, 368.
    /// Half of a hit of 1 still hurts by 1. Full mitigation gives 0, but with the perk the result
    /// is at least 1.
    /// </summary>
    [Theory]
    [InlineData(1000, 1.25, 0.3f, 0.25f, false, 414)]
    [InlineData(1000, 1.25, 0.3f, 0.25f, true, 368)]
    [InlineData(1, 1, 0, 0.5f, false, 1)]
    [InlineData(50, 1, 0, 1, false, 0)]
    [InlineData(50, 1, 0, 1, true, 1)]
    public void A_hit_is_softened_step_by_step(
        int raw, double armour, float adrenaline, float mitigation, bool hasPerk, int expected)
    {
        RemoteConfigLoader.UpgradeSystemConfig.enabled = true;
        NewUpgradeController.Instance.DefaultValues.Add(new(NewUpgradeEnum.Armor, armour));
        NewUpgradeController.Instance.ProcessUpgrades();
        (PowerUpDrinksController.Config.IsEnabled, PowerUpDrinksStatsHandler.AdrenalineArmorFactor) =
            (true, adrenaline);
        Switches.PlayerDamageMitigationRatio = mitigation;
        if (hasPerk)
        {
            GivePerk(RogueliteBuffType.Armor, 0.1f);
        }

        Assert.Equal(expected, EnemyTarget.ApplyPlayerEffects(raw));
    }

    [Fact]
    public void Each_draw_of_armour_softens_a_strong_hit_further_whatever_the_bench_has_given()
    {
        RemoteConfigLoader.UpgradeSystemConfig.enabled = true;
        var hits = new List<BigInteger>();
        for (var percent = 175; percent <= 195; percent += 2)
        {
            NewUpgradeController.Instance.DefaultValues = [new(NewUpgradeEnum.Armor, percent / 100.0)];
            NewUpgradeController.Instance.ProcessUpgrades();
            hits.Add(EnemyTarget.ApplyPlayerEffects(1000));
        }

        // Distinct drops repeats and so shortens the expected list. The test therefore passes only
        // if every step of 2 percent lowers the hit.
        Assert.Equal(hits.Distinct().OrderDescending(), hits);
    }

    [Fact]
    public void A_hit_is_seen_heard_and_counted_in_its_own_frame()
    {
        var sounds = 0;
        Sound.Played += _ => sounds++;
        Strike(30);

        Assert.Equal((70, 30, 1), ((int)Life.currHealth, CountOf(GameEvent.DamageReceived), sounds));
        Assert.Equal(1, Player.FindBelow<BodyRenderer>()!.MaskParams.W);
        // The checks above need no frame to pass; the red edge is looked at one step later.
        Stage.Step();
        Assert.InRange(Scenes.Find<HurtFeedback>()!.RedEdge.Color.A, 0.5f, 1);
    }

    [Fact]
    public void Protection_lasts_until_its_last_owner_lets_go_and_spares_the_shield()
    {
        GivePerk(RogueliteBuffType.ProtectiveShield, 1);
        Player.Require<ProtectiveShield>().SetMaxShieldCount();
        var (station, grave) = (new object(), new SceneObject("Grave"));
        Life.Protect(station);
        Life.Protect(grave);

        Life.Unprotect(station);
        // Must be stopped by the grave's protection alone. If it used up the shield, the next hit
        // would already hurt.
        Strike(int.MaxValue);
        // A destroyed owner lets go without calling Unprotect.
        grave.Destroy();
        Strike(10);
        Assert.True(Life.isFullHP);

        // The shield took the previous hit and had a single charge.
        Strike(10);
        Assert.Equal(90, Life.currHealth);
    }

    /// <summary>
    /// An upgrade moves health by the same amount as the total: 80 becomes 100 when the total rises
    /// by 20. Other changes leave it at 80 and only cap it, as with 140 under a new total of 100.
    /// In the last row 40 - 50 would be fatal, so 1 is left.
    /// </summary>
    [Theory]
    [InlineData(0, 80, 50, false, 80, 150)]
    [InlineData(0, 80, 20, true, 100, 120)]
    [InlineData(0, 100, 20, true, 120, 120)]
    [InlineData(50, 140, 0, false, 100, 100)]
    [InlineData(50, 40, 0, true, 1, 100)]
    public void A_new_total_moves_the_health_but_never_kills(
        int bonusBefore, int health, int bonus, bool isUpgrade, int expected, int total)
    {
        HatsController.instance.totalHPBonus = bonusBefore;
        // Raises the total first, so that the 140 of one row fits under 150.
        Life.UpdateTotalHP(isUpgrade: false, resetToFull: true);
        Life.UpdateHealth(health);

        HatsController.instance.totalHPBonus = bonus;
        Life.UpdateTotalHP(isUpgrade, resetToFull: false);

        Assert.Equal((expected, total), ((int)Life.currHealth, (int)Life.totalHealth));
    }

    [Fact]
    public void Health_and_range_from_the_bench_count_at_once()
    {
        RemoteConfigLoader.UpgradeSystemConfig.enabled = true;
        Strike(30);
        var range = Player.detectRadar.viewRadius;

        var upgrades = NewUpgradeController.Instance;
        // Forcing the levels must take effect without this event, so any announcement fails the
        // test.
        NewUpgradeController.OnUpgradeChanged += stat => Assert.Fail($"{stat} was announced.");
        upgrades.ForceUpgradeGroupLevel(upgrades.BenchUpgrades, 3);

        Assert.True(Life.totalHealth > 100 && Player.detectRadar.viewRadius > range);
        // The 30 lost points stay lost while the total grows.
        Assert.Equal(Life.totalHealth - 30, Life.currHealth);
    }

    [Fact]
    public void Without_upgrades_health_comes_back_only_after_a_quiet_time()
    {
        Strike(50);
        Stage.Run(Life.restoreHPDelay - 0.1);
        Assert.Equal(50, Life.currHealth);

        // restoreHPSpeed is the time for a whole bar, so half a bar takes half of it. The margin
        // covers the 0.1 seconds of delay still to run.
        Assert.InRange(Stage.RunUntil(() => Life.isFullHP), Life.restoreHPSpeed / 2, Life.restoreHPSpeed / 2 + 0.4);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void With_upgrades_it_comes_back_at_once_unless_a_mode_with_lives_forbids_it(bool isAllowed)
    {
        RemoteConfigLoader.UpgradeSystemConfig.enabled = true;
        LimitedLivesSystemController.Config.IsEnabled = true;
        // The mode with lives is on in both cases, so this switch alone decides.
        Switches.IsHealthRegenEnabled = isAllowed;
        Life.UpdateHealth(10);

        Stage.Run(2.1);

        var regained = isAllowed ? (int)(2.1 * HeroStats.Upgrade(NewUpgradeEnum.Regen)) : 0;
        Assert.Equal(10 + regained, Life.currHealth);
    }

    [Theory]
    [InlineData(40, 40)]
    [InlineData(100_000_000, 100)]
    [InlineData(0, 1)]
    public void He_starts_as_hurt_as_he_left_within_what_he_can_have(int saved, int expected)
    {
        DataManager.Instance.Get<PlayerHealthDataContainer>().RegisterHealth(GameMode.Story, saved);
        // Takes away the hat's bonus, so that the total after the restart is exactly 100.
        Assets.Get<Content.HatTable>().hats[0].health = 0;
        Stage.RestartWorld();

        Assert.Equal(expected, Life.currHealth);
    }

    [Fact]
    public void He_enters_the_next_world_whole_though_he_was_healing_on_the_way_out()
    {
        RemoteConfigLoader.UpgradeSystemConfig.enabled = true;
        Life.UpdateHealth(40);
        PlayerFinishActions.instance.DoFinishAction((int)FinishKind.LongWait);
        Stage.Run(1.9);
        // Makes sure that he is still healing when he leaves; otherwise the test would prove
        // nothing.
        Assert.True(Life.currHealth > 40 && !Life.isFullHP);

        // Waits for the loading to begin, so that the next wait cannot be met by the old world.
        Stage.RunUntil(() => GameController.isOnLoading);
        Stage.RunUntilPlayable();

        Assert.Equal((2, true), (Levels.worldNum, Life.isFullHP));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_regeneration_perk_heals_as_many_times_faster_as_it_says(int factor)
    {
        SwitchUpgradesOff();
        GivePerk(RogueliteBuffType.Regen, factor);
        Life.UpdateHealth(1);
        // Skips the quiet time, so that only actual healing is measured.
        Stage.RunUntil(() => Life.currHealth > 1);
        var before = Life.currHealth;

        Stage.Run(2);

        // 12 points a second for each factor. Even 72 points at factor 3 stay below the total of
        // 100.
        Assert.Equal(24 * factor, (int)(Life.currHealth - before));
    }
}
