/*
 * Sets a turret five units in front of the hero and checks when it fires, whom it hits and what
 * remains of it once killed. Place builds the turret from a row, usually Gun or a variant made
 * with a with expression, and the arena collects in Hits what the hero suffers. The tests then run
 * the stage and compare hits, shot times or the turret's rage state. The constructor calls
 * HardenHero before each test.
 */
using Grimhold.Content;
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class TurretTests : IDisposable
{
    /// <summary>
    /// The range of 8 exceeds the distance of 5 at which Place puts the turret, so the hero is
    /// within reach from the start.
    /// </summary>
    private static readonly TurretRow Gun = new()
    {
        Range = 8,
        Interval = 0.5f,
        TurnSpeed = 10,
        Health = 100,
        Damage = 7,
        Drops = { [LootType.Coin_1] = 9 },
    };

    private readonly EnemyArena _arena = new();

    public TurretTests() => HardenHero();

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// Five shots leave four gaps. With a clip of 3 the third gap is the reload of 2 plus the usual
    /// interval of 0.5, hence 2.5; a clip of 0 means no reload at all.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 0.5, 0.5, 0.5, 0.5 })]
    [InlineData(3, new[] { 0.5, 0.5, 2.5, 0.5 })]
    public void Shots_keep_their_beat_and_a_clip_ends_in_a_reload(int clip, double[] gaps)
    {
        List<double> shots = [];
        Place(Gun with { Clip = clip, Reload = 2 }).Require<TurretShooter>().onShoot.Add(() => shots.Add(Time.Now));

        // Waits for hits, not shots, so more shots than five may have been fired by then; Take(4)
        // drops the surplus gaps.
        Stage.RunUntil(() => _arena.Hits.Count == 5);

        Assert.Equal(gaps, shots.Zip(shots.Skip(1), (a, b) => Math.Round(b - a, 1)).Take(4));
        Assert.All(_arena.Hits, hit => Assert.Equal(7, hit.Damage));
    }

    [Theory]
    [InlineData("far")]
    [InlineData("wall")]
    [InlineData("safe room")]
    [InlineData("dead")]
    public void It_calms_down_and_stays_calm_while_the_hero_is_out_of_its_reach(string reason)
    {
        var turret = Place(Gun);
        // The turret must be raged first, or its calm at the end would prove nothing.
        Stage.RunUntil(() => turret.rageState == Turret.RageState.Raged);

        // From Z 5 to Z -5 is a distance of 10, beyond the range of 8. The wall goes up at Z 2.5,
        // halfway between turret and hero.
        if (reason == "far") Hero.Position = new Vector3(0, 0, -5);
        else if (reason == "wall") BuildWall(new Vector3(0, 1, 2.5f), new Vector3(6, 3, 0.5f));
        else if (reason == "safe room") AllRooms[0].isSafeRoom = true;
        else Strike(int.MaxValue);
        Stage.Run(0.7);

        Assert.Equal(Turret.RageState.Normal, turret.rageState);
    }

    /// <summary>
    /// The reach has some slack: at 8.2 the turret stays raged, at 8.6 it calms down.
    /// </summary>
    [Theory]
    [InlineData(0.2f, Turret.RageState.Raged)]
    [InlineData(0.6f, Turret.RageState.Normal)]
    public void At_the_edge_of_its_reach_it_makes_up_its_mind(float beyond, Turret.RageState state)
    {
        var turret = Place(Gun);
        Hero.Position = turret.Transform.Position - Vector3.UnitZ * (Gun.Range + beyond);
        Stage.Run(0.5);

        // Checks the state after each single step, because a turret flickering between the two
        // states could look right at the end by chance.
        for (var frame = 0; frame < 60; frame++)
        {
            Stage.Step();
            Assert.Equal(state, turret.rageState);
        }
    }

    [Fact]
    public void A_killed_turret_pays_once_and_stays_dead_in_its_own_world_only()
    {
        var turret = Place(Gun);
        Stage.Run(0.5);
        Assert.Single(PlayerController.instance.detectRadar.enemyHitables);

        turret.Require<EnemyHitable>().GetHit(100, fromPlayer: true);
        // A second kill call must not pay again, which would give 18 coins and not 9.
        turret.OnKill();
        Assert.Empty(PlayerController.instance.detectRadar.enemyHitables);
        Stage.Run(2);
        // Shots under way at the time of the kill may still have landed in the two seconds before,
        // so the count starts afresh here and must stay empty.
        _arena.Hits.Clear();
        PlayerLootCollector.instance.CollectAll();
        Stage.Run(2);
        Assert.Equal(9, Owned(LootType.Coin_1));
        Assert.Empty(_arena.Hits);

        Stage.RestartWorld();
        // A turret of the same name and place comes up inactive in the world where it died, and
        // active in another one.
        Assert.False(Place(Gun).Object.IsActive);
        Stage.GoToWorld(2);
        Assert.True(Place(Gun).Object.IsActive);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Only_in_an_invasion_does_it_fire_without_facing_its_target(bool isInvasion, int hits)
    {
        var rotator = Place(Gun).Require<TurretRotator>();
        (rotator.Enabled, rotator.rotateTransform.Rotation) = (false, Quaternion.Identity);
        RaidPlay.PretendRaid(isInvasion);

        Stage.Run(1.6);

        Assert.Equal(hits, _arena.Hits.Count);
    }

    [Fact]
    public void A_beam_burns_only_who_stands_in_it_and_saves_up_no_shots()
    {
        var turret = Place(Gun with { Weapon = TurretWeapon.Laser });
        Stage.RunUntil(() => _arena.Hits.Count == 1);

        // The beam stays fixed on the hero's first place while he steps 1.2 aside. Six intervals
        // of 0.5 pass without a hit, and in the 0.3 seconds after his return only one lands, so
        // the missed ones were not stored.
        turret.Require<TurretRotator>().Enabled = false;
        Hero.Position = new Vector3(1.2f, 0, 0);
        Stage.Run(3);
        Assert.Single(_arena.Hits);

        Hero.Position = Vector3.Zero;
        Stage.Run(0.3);
        Assert.Equal(2, _arena.Hits.Count);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 0)]
    public void Lightning_marks_its_place_first_and_misses_who_leaves_it(float step, int hits)
    {
        var turret = Place(Gun with { Weapon = TurretWeapon.Lightning, Interval = 2 });
        // The mark must appear before any damage does, which leaves the hero time to step out of
        // it.
        Stage.RunUntil(() => turret.FindBelow<DangerMark>() is not null);
        Assert.Empty(_arena.Hits);

        Hero.Position += Vector3.Right * step;
        Stage.Run(1.5);

        Assert.Equal(hits, _arena.Hits.Count);
    }

    [Fact]
    public void Lightning_does_not_strike_from_a_turret_that_was_killed_in_time()
    {
        var turret = Place(Gun with { Weapon = TurretWeapon.Lightning, Interval = 2 });
        Stage.RunUntil(() => turret.FindBelow<DangerMark>() is not null);

        turret.Require<EnemyHitable>().GetHit(100, fromPlayer: true);
        // The mark must go at once with the kill, without a step between.
        Assert.Null(turret.FindBelow<DangerMark>());
        Stage.Run(1.5);

        Assert.Empty(_arena.Hits);
        // A factor other than 1 would mean that the hero was left with a changed speed.
        Assert.Equal(1, PlayerController.instance.SpeedFactor);
    }

    /// <summary>
    /// Steps the stage once before returning, so the turret has been through a frame when a test
    /// gets it.
    /// </summary>
    private Turret Place(TurretRow row)
    {
        var turret = new TurretTemplate(row, "turret").Build().Copy(new Vector3(0, 0, 5), Quaternion.Identity);
        Stage.Step();
        return turret.Require<Turret>();
    }
}
