/*
 * Plays the hazards of the ground, which are cold zones, fires against the cold, poison gas and
 * periodic vents, in an arena that records hits on the hero. Helpers place the zones, the tests
 * move the hero in and out by setting his position, and the stage then runs for exact times. Most
 * checks compare the recorded hits with worked-out moments or amounts, so starting health and
 * freezing damage are fixed in the constructor.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class ColdAndGasTests : IDisposable
{
    private static readonly Vector3 Inside = new(10, 0, 0);

    private readonly EnemyArena _arena = new();

    public ColdAndGasTests()
    {
        Switches.IsPoisonGasDamageActive = true;
        Life.SetHealth(500);
        Hero.Object.Require<PlayerFreezing>()._freezingDamage = 50;
    }

    private static PlayerHealth Life => PlayerHealth.instance;

    private static CoreGameplayConfiguration Switches => ConfigManager.Instance.Get<CoreGameplayConfiguration>();

    private static bool IsFrostShown => TestGame.Service<UIManager>().IsOpen<IFreezingScreen>();

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void The_cold_hits_every_second_after_five_and_its_grace_begins_anew_outside()
    {
        (RemoteConfigLoader.UpgradeSystemConfig.enabled, Life.restoreHPDelay) = (false, 100);
        AddCold(Inside);
        Hero.Position = Inside;
        // Leaves just before the first hit at 5 s. If the grace did not begin anew outside, the
        // next stay would be hit almost at once.
        Stage.Run(4.9);
        Assert.True(IsFrostShown);
        Hero.Position = Vector3.Zero;
        Stage.Run(0.1);
        Assert.False(IsFrostShown);

        var entry = Time.Now;
        Hero.Position = Inside;
        Stage.Run(8.5);

        // The stay of 8.5 s holds four hits of 50, so 500 falls to 300. The long restore delay
        // keeps healing out of this sum.
        Assert.Equal([5, 6, 7, 8], _arena.Hits.Select(hit => Math.Round(hit.Time - entry, 1)));
        Assert.Equal(300, Life.currHealth);
    }

    [Fact]
    public void A_hero_who_is_killed_in_the_cold_does_not_take_it_with_him()
    {
        AddCold(Inside);
        Hero.Position = Inside;
        Stage.Run(3);
        DieAndComeBack();

        Stage.Run(20);

        // The helper has cleared the hits, so this covers only the time after the return.
        Assert.Empty(_arena.Hits);
        Assert.False(IsFrostShown);
    }

    [Fact]
    public void The_cold_lasts_until_the_last_of_two_zones_is_gone()
    {
        var (first, second) = (AddCold(Inside), AddCold(Inside + Vector3.Right));
        Hero.Position = Inside;
        Stage.Run(4);
        // The first zone goes after 4 s, but the second still covers the hero. The count must go
        // on, giving one hit at 5 s and not a new grace.
        first.SetActive(false);
        Stage.Run(1.5);
        Assert.Single(_arena.Hits);

        // A zone may vanish by being switched off or destroyed, and both have to count as leaving
        // it.
        second.Destroy();
        Stage.Step(2);
        Assert.False(IsFrostShown);
    }

    [Fact]
    public void The_frost_does_not_outlast_its_world()
    {
        AddCold(Inside);
        Hero.Position = Inside;
        Stage.RunUntil(() => IsFrostShown);

        Stage.RestartWorld();

        Assert.False(IsFrostShown);
    }

    [Fact]
    public void A_fed_fire_keeps_the_cold_away_until_it_has_burnt_down_and_then_asks_again()
    {
        AddCold(Inside);
        // The fire takes 2 pieces and burns for 8 s. It is placed at such a distance that the hero
        // feeds it from where he stands.
        var fire = HazardPieces.Fire("fire", new() { [LootType.Fire_Source_1] = 2 }, seconds: 8, isBeacon: false)
            .Copy(Inside + Vector3.Forward * HazardPieces.FireZoneDistance, Quaternion.Identity).Require<FirePlace>();
        Give(LootType.Fire_Source_1, 2);
        Hero.Position = Inside;

        Stage.RunUntil(() => fire.IsActive);
        Stage.RunUntil(() => !fire.IsActive);
        Assert.Empty(_arena.Hits);
        // The full grace of five seconds starts when the fire goes out.
        Assert.Equal(5, Stage.RunUntil(() => _arena.Hits.Count == 1), 0.1);

        Give(LootType.Fire_Source_1, 2);
        Stage.RunUntil(() => fire.IsActive);
        Assert.Equal(0, Owned(LootType.Fire_Source_1));
    }

    [Fact]
    public void Gas_takes_the_oxygen_to_the_last_piece_and_only_then_health()
    {
        AddGas(Inside, lossPerSecond: 3);
        Give(LootType.Oxygen_1, 5);
        Hero.Position = Inside;
        var alert = Hero.Object.Require<PlayerOxygen>().alertBarObj;

        Stage.Run(4.1);
        // The gas takes 2 every 2 s: 5, 3, 1. One piece is left, so the alert stays off.
        Assert.Equal((1, false), (Owned(LootType.Oxygen_1), alert.IsActive));
        Assert.Equal("-2<sprite=0>", OxygenDropController.instance.FindBelow<OxygenDrop>()?.textMesh.Text);
        Stage.Run(2);
        // The third drain finds only 1 piece and takes it. Health is untouched until a second
        // later, when 3 points go.
        Assert.Equal((0, true), (Owned(LootType.Oxygen_1), alert.IsActive));
        Assert.Empty(_arena.Hits);

        Stage.Run(1);
        Assert.Equal(497, Life.currHealth);
    }

    /// <summary>
    /// Hits are whole points, cut down but at least 1, and their spacing makes up for the rest. A
    /// rate of 2.5 gives 2 points every 0.8 s, which is 12 hits in 10.3 s; 0.25 gives 1 point every
    /// 4 s, which is 2 hits. A rate of 0 or the switch turned off does no harm.
    /// </summary>
    [Theory]
    [InlineData(3, true, 10, 3)]
    [InlineData(2.5, true, 12, 2)]
    [InlineData(0.25, true, 2, 1)]
    [InlineData(0, true, 0, 0)]
    [InlineData(3, false, 0, 0)]
    public void Choking_costs_whole_points_and_stops_healing(float rate, bool isHarmful, int hits, int points)
    {
        Switches.IsPoisonGasDamageActive = isHarmful;
        AddGas(Inside, rate);
        Hero.Position = Inside;
        Life.UpdateHealth(400);

        Stage.Run(10.3);

        Assert.Equal(Enumerable.Repeat(points, hits), _arena.Hits.Select(hit => hit.Damage));
        // Exact equality also shows that nothing was healed in between.
        Assert.Equal(400 - hits * points, Life.currHealth);
    }

    [Fact]
    public void Gas_works_again_after_a_death_and_a_return_inside_it()
    {
        AddGas(Vector3.Zero, lossPerSecond: 3);
        Stage.Run(0.5);
        DieAndComeBack();
        var lungs = Hero.Object.Require<PlayerOxygen>();

        foreach (var (place, isInGas) in new[] { (Vector3.Zero, true), (Inside, false), (Vector3.Zero, true) })
        {
            Hero.Position = place;
            Stage.Step(4);
            // The count must be exactly 1 or 0. A death inside the gas could otherwise leave an
            // entry behind that is never taken back.
            Assert.Equal((isInGas, isInGas ? 1 : 0), (lungs.isInZone, lungs.triggersCount));
        }
    }

    /// <summary>
    /// With an interval of 1 s, a stay of 3.2 s meets three charges and 0.8 s meets none. The 2 s
    /// outside must add no hit.
    /// </summary>
    [Theory]
    [InlineData(3.2, 3)]
    [InlineData(0.8, 0)]
    public void A_vent_burns_only_who_is_still_there_when_it_has_charged(double stay, int hits)
    {
        var field = new PeriodicAreaDamage { _radius = 2, _interval = 1, _damage = new(9) };
        HazardPieces.Field(field).Copy(Inside, Quaternion.Identity);

        Hero.Position = Inside;
        Stage.Run(stay);
        Hero.Position = Vector3.Zero;
        Stage.Run(2);

        Assert.Equal(Enumerable.Repeat(9, hits), _arena.Hits.Select(hit => hit.Damage));
    }

    private static SceneObject AddCold(Vector3 place) => HazardPieces.Cold(new(6)).Copy(place, Quaternion.Identity);

    /// <summary>
    /// Builds gas that takes 2 oxygen every 2 s; the given rate applies to health once the oxygen
    /// is gone.
    /// </summary>
    private static void AddGas(Vector3 place, float lossPerSecond) => HazardPieces
        .Gas(new(6), new OxygenDrainZone { drainTimeDelay = 2, drainAmount = 2, healthLosePercPerSec = lossPerSecond })
        .Copy(place, Quaternion.Identity);

    /// <summary>
    /// Kills the hero with a blow far above his health, waits for death and then for the return.
    /// Hits are cleared last, so that the blow itself does not appear in later checks.
    /// </summary>
    private void DieAndComeBack()
    {
        Strike(10_000);
        Stage.RunUntil(() => Life.isDead);
        Stage.RunUntil(() => !Life.isDead);
        _arena.Hits.Clear();
    }
}
