using Grimhold.Content;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>The shipped bosses in their own rooms, against the hero that a player has by then.</summary>
public sealed class BossBalanceTests
{
    private const double LongestFight = 120;

    public static TheoryData<int> Worlds => [.. Enumerable.Range(1, WorldPlan.Files.Length)];

    [Theory]
    [MemberData(nameof(Worlds))]
    public void A_hero_who_stands_still_loses_to_every_boss_and_one_who_dodges_wins(int world)
    {
        using var stage = Enter(_ => SwitchObjectivesOff(), level: world);
        var fights = new List<(string Boss, bool StillWins, bool DodgerWins)>();

        for (var index = 0; index < Lairs.Count; index++)
        {
            // He has all that the world pays for: less would make standing still no easier.
            Lairs[index].FindAbove<Room>(includeInactive: true)!.OpenRoom();
            UsualBench.Buy(stage, world + 1);
            var stillWins = Wins(stage, index, player: null);

            Lairs[index].ResetBoss();
            stage.RestartWorld();
            var dodgerWins = Wins(stage, index, new ScriptedPlayer(Temperament.Watchful, seed: world));
            fights.Add(($"{Lairs[index].enemieType}", stillWins, dodgerWins));
        }

        Assert.NotEmpty(fights);
        Assert.All(fights, fight => Assert.Equal((fight.Boss, false, true), fight));
    }

    private static List<BossRoomSpawner> Lairs => Current.FindAllBelow<BossRoomSpawner>(includeInactive: true);

    private static bool Wins(Stage stage, int index, ScriptedPlayer? player)
    {
        var (lair, health) = (Lairs[index], PlayerHealth.instance);
        health.Require<PlayerFreezing>().Enabled = health.Require<PlayerOxygen>().Enabled = false;
        stage.Run(0.5);
        health.ResetHP(isInitialization: false);
        NavSurface.TryNearest(lair.Transform.Position - Vector3.Forward * 5, 3, out var place);
        Hero.Position = place;

        var (t0, h0) = (Time.Game.Seconds, CountOf(GameEvent.DamageReceived));
        for (var end = Time.Game.Seconds + LongestFight; !lair.isKilled && !health.isDead; stage.Step())
        {
            if (Time.Game.Seconds >= end) break;
            player?.Act();
        }

        File.AppendAllText("/tmp/player-duels", $"{lair.enemieType,-32} {(player is null ? "still" : "dodge")} {(lair.isKilled ? "WINS " : "loses")} {Time.Game.Seconds - t0,4:0}s harm {(CountOf(GameEvent.DamageReceived) - h0) / (double)health.totalHealth,5:0.00} boss left {(double)lair.enemie!.Require<Health>().currHealth.Value / (double)lair.enemie!.Require<Health>().totalHealth.Value:0.00} {WeaponsController.instance.currWeaponType}\n");
        player?.LetGo();
        return lair.isKilled;
    }
}
