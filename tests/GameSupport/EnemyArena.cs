using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>The real game in one wide, empty room. The hero stands in its middle and holds his fire.</summary>
public sealed class EnemyArena : IDisposable
{
    public const EnemieType Walker = EnemieType.Enemie_L1_Green_Small;
    public const EnemieType Tank = EnemieType.Enemie_L1_Orange_Large;
    public const EnemieType Shooter = EnemieType.Enemie_L1_Green_Large;

    /// <param name="furnish">Puts enemies or a boss into the room.</param>
    public EnemyArena(Action<RoomDescription>? furnish = null)
    {
        var room = new RoomDescription { Name = "arena", Width = 40, Length = 40, Floor = "tiles" };
        room.Fixtures[Fixture.Respawn] = [new(0, 0)];
        room.Fixtures[Fixture.Exit] = [new(17, 17)];
        furnish?.Invoke(room);

        var world = new WorldDescription { Theme = "school", Loot = [LootType.Coin_1], Rooms = [room] };
        Stage = TestGame.Boot(_ =>
            Assets.Replace(WorldsContent.KeyOf(0), () => WorldBuilder.Build(new WorldPlan("arena", world), 0)));
        Stage.RunUntil(() => GameController.instance.loaded);
        Scenes.Active.Find<Room>()!.isSafeRoom = false;
        PlayerShooter.instance.Enabled = false;
        EnemyTargetsController.instance.GetPlayerTarget()!.onGetDamage.Add(NoteHit);
    }

    public Stage Stage { get; }

    /// <summary>What the hero has taken, with the seconds of game time at which it fell.</summary>
    public List<(double Time, int Damage)> Hits { get; } = new(capacity: 4096);

    /// <summary>An enemy that has arrived and looks at the hero. Calm, it stays where it is put.</summary>
    public static Enemie Add(EnemieType type, Vector3 place, Action<EnemieData>? change = null)
    {
        var enemie = EnemiesPool.instance.GetEnemie(type);
        change?.Invoke(enemie.enemieData);
        return Put(enemie, place);
    }

    /// <summary>The same for a kind that the test describes itself.</summary>
    public static Enemie Add(EnemyRow kind, Vector3 place) =>
        Put(EnemyTemplate.Build(kind).Copy(active: false).Require<Enemie>(), place);

    public static void Hit(Enemie enemie, int damage) =>
        enemie.Require<EnemyHitable>().GetHit(damage, fromPlayer: true);

    public static void Kill(Enemie enemie) => Hit(enemie, int.MaxValue);

    /// <summary>Lets the hero outlast any test, while every hit still reaches him.</summary>
    public static void HardenHero() => PlayerHealth.instance.SetHealth(1_000_000_000);

    public void Dispose() => Stage.Dispose();

    private static Enemie Put(Enemie enemie, Vector3 place)
    {
        enemie.Transform.SetPose(place, Quaternion.LookAlong(HeroPlay.Hero.Position - place));
        enemie.Object.SetActive(true);
        enemie.Init();
        enemie.OnEndSpawn();
        return enemie;
    }

    private void NoteHit(BigInteger damage) => Hits.Add((Time.Game.Seconds, (int)damage));
}
