/*
 * Checks damage, health, loot and respawn of the units in a base that the hero raids. Raid has to
 * come first in a test: it starts the raid against a bot whose units have Level, silences the
 * hero's weapon and lets each damage he takes be added to _hits. Place then puts copies of the
 * units near him, the stage runs on, and stats are compared with Stat, which reads the same
 * upgrade tables.
 */
using static Grimhold.Base.GeneralUpgradePropertiesApplier;

namespace Grimhold.Tests;

public sealed class BaseUnitTests : IDisposable
{
    private const int Level = 7;

    private readonly Stage _stage = Enter(HubPlay.SwitchBaseOn, level: 6, save: data => RaidPlay.StartWith(data, 100));
    private readonly List<int> _hits = [];

    /// <summary>
    /// Worked out anew at each use, so it moves with the hero once StandAt has put him elsewhere.
    /// </summary>
    private static Vector3 Ahead => Hero.Position + new Vector3(0, 0, 3);

    private static Enemie[] Creatures => [.. Scenes.FindAll<Enemie>().Where(enemie => !enemie.isDead)];

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("GunTurret")]
    [InlineData("FlameTurret")]
    [InlineData("TeslaTurret")]
    [InlineData("SpikeTrap")]
    [InlineData("Landmine")]
    [InlineData("GooTrap")]
    [InlineData("WalkerSpawner")]
    [InlineData("GunnerSpawner")]
    [InlineData("WhirlSpawner")]
    [InlineData("BruteSpawner")]
    public void A_unit_hurts_the_raider_with_the_damage_of_its_owners_level(string id)
    {
        Raid(id);
        var unit = Place(id, Ahead);
        // A trap works by contact, so the hero is put on it; turrets and spawners have to reach
        // him by themselves.
        if (unit.FindBelow<DamageDealOnContact>() is { } trap) _stage.StandAt(trap.Transform.Position, seconds: 0);

        _stage.RunUntil(() => _hits.Count > 0);

        Assert.Equal(Stat(id, UnitDamage), _hits[0]);
    }

    [Fact]
    public void Health_follows_the_level_and_a_turret_without_a_rate_keeps_its_own()
    {
        // Goes before the raid, so that the turret finds no fire rate for its level and keeps its
        // own 0.25.
        BaseDefence.Tables.UpgradeValuesConfigs.RemoveAll(row => row.UpgradeType == UnitFirerateRPM);
        Raid("GunTurret", BaseDefence.StarterUnit);

        var turret = Place("GunTurret", Ahead).FindBelow<TurretSettings>()!;
        var barricade = Place(BaseDefence.StarterUnit, Ahead + Vector3.UnitX * 3).FindBelow<DestructibleProp>()!;
        _stage.Step(2);

        Assert.Equal(Stat("GunTurret", UnitHealth), (int)turret.Object.Require<Health>().currHealth.Value);
        Assert.Equal((Stat(BaseDefence.StarterUnit, UnitHealth), 0.25f), (barricade.Hp, turret.attackSpeed));
    }

    [Theory]
    [InlineData("SpikeTrap", 3)]
    [InlineData("Landmine", 1)]
    public void Spikes_strike_once_in_each_phase_and_a_mine_only_once(string id, int hits)
    {
        Raid(id);
        var trap = Place(id, Ahead).FindBelow<DamageDealOnContact>()!;

        _stage.StandAt(trap.Transform.Position, seconds: 7);

        Assert.Equal(hits, _hits.Count);
    }

    [Fact]
    public void A_fallen_raider_sets_off_no_mine_on_his_way_back()
    {
        Raid("Landmine");
        BaseTutorialSave.SetTutorialIndex(BaseTutorialSave.TutorialInGameStateIndex);
        var mine = Place("Landmine", Ahead).FindBelow<DamageDealOnContact>()!;
        // He dies before he is put on the mine, which must then be left with its collider on and
        // its intact state shown.
        PlayerHealth.instance.Die(isInitialization: false);

        _stage.StandAt(mine.Transform.Position, seconds: 1);
        Assert.True(mine.Require<Collider>().Enabled && mine.Object.IsActive);
        Assert.True(mine._healtyStateObject!.IsActive);
    }

    [Fact]
    public void Spikes_that_are_switched_off_strike_no_more()
    {
        Raid("SpikeTrap");
        var trap = Place("SpikeTrap", Ahead).FindBelow<DamageDealOnContact>()!;
        _stage.Step(2);

        trap.InactivateTrap();
        _stage.StandAt(trap.Transform.Position, seconds: 7);

        Assert.Empty(_hits);
    }

    [Fact]
    public void A_barricade_leaves_a_wreck_and_a_defenders_loot()
    {
        Raid(BaseDefence.StarterUnit);
        var drops = LootDropController.instance.BaseInvasionLoots;
        // ToList takes the balances now; a lazy query would be read after the loot was collected
        // and show no gain.
        var before = drops.Select(row => Owned(row.lootType)).ToList();
        var barricade = Place(BaseDefence.StarterUnit, Ahead);
        _stage.Step(2);

        barricade.FindBelow<DestructibleProp>()!.OnHit(1_000_000);
        _stage.Run(0.5);
        Assert.True(barricade.FindChild("Wreck")!.IsActive);
        _stage.StandAt(Ahead, seconds: 4);

        Assert.Contains(drops.Zip(before), drop => Owned(drop.First.lootType) > drop.Second);
    }

    [Fact]
    public void A_spawner_keeps_up_the_number_of_its_level()
    {
        Raid("WalkerSpawner");
        Place("WalkerSpawner", Ahead);
        _stage.Run(4);
        Assert.Equal(Stat("WalkerSpawner", BaseEnemySpawner.SpawnerMaxCount), Creatures.Length);

        EnemyArena.Kill(Creatures[0]);
        // The literal 2 has to equal the full number that the table gives for this level, or the
        // wait measures something else than one respawn.
        var wait = _stage.RunUntil(() => Creatures.Length == 2, limit: 20);

        Assert.Equal(Stat("WalkerSpawner", BaseEnemySpawner.SpawnerRespawnDelay), wait, 1.0);
    }

    [Fact]
    public void A_defenders_stats_do_not_reach_the_same_creature_in_the_story()
    {
        const EnemieType brute = EnemieType.Enemy_Base_BossTank;
        var authored = Assets.Get<Content.EnemyTable>().Find(brute)!.Damage;
        // The list holds a single value, and level 7 gets it as well.
        BaseDefence.Tables.UpgradeValuesConfigs
            .Find(row => row is { TargetId: "BruteSpawner", UpgradeType: UnitDamage })!.Values = [40];
        Raid("BruteSpawner");
        Place("BruteSpawner", Ahead);
        _stage.RunUntil(() => _hits.Count > 0);
        // The blow takes 40 while the creature's own data says 0, so the base's damage is not
        // written into it.
        Assert.Equal((40, 0), (_hits[0], (int)Creatures[0].enemieData.damage.Value));

        _stage.GoHome();
        GameModeController.GoToStoryMode();
        _stage.RestartWorld();
        var creature = EnemyArena.Add(brute, Ahead);
        _stage.Step(2);

        Assert.Equal(authored, (int)creature.enemieData.damage.Value);
    }

    private static int Stat(string id, string stat) => (int)BaseDefence.Tables.GetUpgradeValue(id, stat, Level, 0);

    private static SceneObject Place(string id, Vector3 place)
    {
        var template = Content.BaseUnits.All.Single(unit => unit.Id == id).Build().ObjectPrefab!;
        // The template is moved before it is copied, so the copy starts out at its place instead
        // of jumping there.
        template.Transform.Position = place;
        return template.Copy(Current.Object);
    }

    /// <summary>Raids an empty base whose owner has these units at <see cref="Level"/>, without firing.</summary>
    private void Raid(params string[] units)
    {
        var target = RaidPlay.Bot(score: 100);
        target.UserBase.UnitData = [.. units.Select(id => new UnitData { UnitType = id, UpgradeLevel = Level })];
        _stage.GoHome();
        _stage.Raid(target);
        PlayerShooter.instance.Enabled = false;
        EnemyArena.HardenHero();
        // Cut to whole numbers, as Stat does, so that the two can be compared exactly.
        EnemyTargetsController.instance.GetPlayerTarget()!.onGetDamage.Add(damage => _hits.Add((int)damage));
    }
}
