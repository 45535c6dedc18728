/*
 * Fights real bosses frame by frame and compares the outcome with what the balance demands. Both
 * theories run once for each world: they open the boss's room, equip the hero through UsualBench
 * and leave the rest to Fight, which returns "wins", "loses" or "draws" from the hero's side. The
 * first theory takes every lair of the world, with and without a ScriptedPlayer. The second takes
 * only the last lair, after one extra purchase.
 */
using Grimhold.Content;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>The shipped bosses in their own rooms, against a hero who has all that their world pays for.</summary>
public sealed class BossBalanceTests(ITestOutputHelper output)
{
    /// <summary>
    /// In seconds of game time. A fight that reaches it is a draw, which fails either test.
    /// </summary>
    private const double LongestFight = 90;

    public static TheoryData<int> Worlds => [.. Enumerable.Range(1, WorldPlan.Files.Length)];

    /// <summary>
    /// Searched anew at each use, so after RestartWorld an index leads to the lair of the world as
    /// it is then. Rooms that are not open yet count too.
    /// </summary>
    private static List<BossRoomSpawner> Lairs => Current.FindAllBelow<BossRoomSpawner>(includeInactive: true);

    [Theory]
    [MemberData(nameof(Worlds))]
    public void A_hero_who_stands_still_loses_to_every_boss_and_one_who_dodges_wins(int world)
    {
        using var stage = Enter(_ => SwitchObjectivesOff(), level: world);
        var fights = new List<(EnemieType Boss, string Still, string Dodging)>();

        for (var index = 0; index < Lairs.Count; index++)
        {
            Lairs[index].FindAbove<Room>(includeInactive: true)!.OpenRoom();
            UsualBench.Buy(stage, world + 1);
            var still = Fight(stage, Lairs[index], player: null);

            // The lair must forget the first fight before the world restarts, so that the second
            // meets a boss again, with the same gear.
            Lairs[index].ResetBoss();
            stage.RestartWorld();
            var dodging = Fight(stage, Lairs[index], new ScriptedPlayer(Temperament.Watchful, seed: world));
            fights.Add((Lairs[index].enemieType, still, dodging));
        }

        // Assert.All passes on an empty list, so a world without lairs would otherwise go
        // unnoticed.
        Assert.NotEmpty(fights);
        Assert.All(fights, fight => Assert.Equal((fight.Boss, "loses", "wins"), fight));
    }

    [Theory]
    [MemberData(nameof(Worlds))]
    public void Who_gets_his_next_weapon_early_for_coins_or_for_money_beats_the_last_boss_as_well(int world)
    {
        // Each purchase gets its own stage, so that neither helps the other.
        foreach (var buy in (Action[])[SpendBigPackOfCoins, BuyGoldenWeapon])
        {
            using var stage = Enter(_ => SwitchObjectivesOff(), level: world);
            Lairs[^1].FindAbove<Room>(includeInactive: true)!.OpenRoom();
            UsualBench.Buy(stage, world + 1);
            buy();

            var outcome = Fight(stage, Lairs[^1], new ScriptedPlayer(Temperament.Watchful, seed: world));
            Assert.Equal((buy.Method.Name, "wins"), (buy.Method.Name, outcome));
        }
    }

    private static void SpendBigPackOfCoins()
    {
        Give(LootType.Coin_1, (int)Current.shopResourcesWorldData!.shopResourcesDatas[0].amounts[^1].Value);
        // The main upgrade is bought only while all the sub-upgrades are at their maximum, which
        // is asked again after each step.
        var bench = NewUpgradeController.Instance.BenchUpgrades;
        while (bench.AllSubMaxed() && bench.MainConfig!.CanUpgrade(out _)) bench.MainConfig.Upgrade();
    }

    private static void BuyGoldenWeapon()
    {
        if (NewUpgradeController.Instance.NextWeapon(out var level) is { } weapon)
            WeaponsController.instance.OnWeaponPurchased(weapon.weaponType, level);
    }

    /// <summary>
    /// Without a player nobody steers, and the hero stays where he is put.
    /// </summary>
    private string Fight(Stage stage, BossRoomSpawner lair, ScriptedPlayer? player)
    {
        // Cold and gas would do the boss's work for him.
        var health = PlayerHealth.instance;
        health.Require<PlayerFreezing>().Enabled = health.Require<PlayerOxygen>().Enabled = false;
        stage.Run(0.5);
        health.ResetHP(isInitialization: false);
        // 5 from the lair, against the world's forward axis, and then the nearest walkable place
        // within 3 of that.
        NavSurface.TryNearest(lair.Transform.Position - Vector3.Forward * 5, 3, out var place);
        Hero.Position = place;

        var seconds = 0d;
        for (; seconds < LongestFight && !lair.isKilled && !health.isDead; seconds += Time.FrameLength)
        {
            player?.Act();
            stage.Step();
        }

        player?.LetGo();
        // The boss is asked first, so if both die in the same frame the hero wins.
        var outcome = lair.isKilled ? "wins" : health.isDead ? "loses" : "draws";
        var boss = lair.enemie!.Require<Health>();
        output.WriteLine(
            $"{lair.enemieType}: {(player is null ? "still" : "dodging")}, he {outcome} in {seconds:0} s; "
            + $"the boss keeps {boss.currHealth.Value.Percent(boss.totalHealth.Value):P0}");
        return outcome;
    }
}
