/*
 * Sets a shooting hero against a crowd and a boss, and disturbs the fight at awkward moments. One
 * test restarts the world in the middle of particular events and looks for leftovers; the other
 * goes through all weapons and then checks that the room has recovered. Fight puts the battle in
 * motion and is called again in each round.
 */
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

/// <summary>A full fight, broken off again and again. Any error in the log fails these tests too.</summary>
public sealed class TurmoilTests : IDisposable
{
    /// <summary>
    /// The sum of the 4, 3 and 2 enemies set below, without the boss; change them together.
    /// </summary>
    private const int Crowd = 9;

    private readonly EnemyArena _arena = new(room =>
    {
        (room.Enemies[Walker], room.Enemies[Shooter], room.Enemies[Tank]) = (4, 3, 2);
        (room.RespawnDelay, room.Spawns) = (2, [new(-4, -4), new(4, -4), new(-4, 4), new(4, 4)]);
        room.Boss = EnemieType.Enemie_L3_Wrench_Boss;
    });

    private Stage Stage => _arena.Stage;

    /// <summary>
    /// Searches the pool at each use. The result can include corpses and the boss, so callers
    /// filter where it matters.
    /// </summary>
    private static List<Enemie> Enemies => EnemiesPool.instance.FindAllBelow<Enemie>();

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void A_restart_takes_bullets_marks_corpses_and_a_death_with_it()
    {
        Func<bool>[] moments =
        [
            () => Scenes.FindAll<Bullet>().Exists(bullet => bullet.isEnemyBullet),
            () => Scenes.Find<StaffBullet>() is not null,
            () => Scenes.Find<AttackIndicator>() is not null,
            () => Enemies.Exists(enemy => enemy.isDead),
            () => PlayerHealth.instance.isDead,
        ];
        foreach (var moment in moments)
        {
            // The staff is chosen because one of the moments waits for its bullet.
            Fight(WeaponType.Staff);
            Stage.RunUntil(moment, limit: 60);
            Stage.RestartWorld();

            Assert.Empty(Scenes.FindAll<Bullet>());
            Assert.Empty(Scenes.FindAll<AttackIndicator>());
            // The pattern also fails if there is no player health at all after the restart.
            Assert.True(PlayerHealth.instance is { isDead: false, IsReviveProtectionActive: false });
            Assert.True(PlayerController.instance.isControllEnabled);
        }
    }

    [Fact]
    public void After_many_kills_deaths_and_weapons_the_room_refills_and_every_enemy_still_attacks()
    {
        var lives = 0;
        EnemiesController.instance.onEnemySpawned += _ => lives++;
        foreach (var weapon in Enum.GetValues<WeaponType>())
        {
            Fight(weapon);
            // The random pause lets the kill and the change of weapon fall into different phases
            // of the fight.
            Stage.Run(Rng.Shared.Float(1, 4));
            if (Enemies.Find(enemy => !enemy.enemieData.isBoss && !enemy.isDead) is { } victim) Kill(victim);
        }

        // The hero stops shooting so that the room can refill. Six seconds then cover the respawn
        // delay of 2 with time to spare.
        PlayerShooter.instance.Enabled = false;
        Stage.RunUntil(() => !PlayerHealth.instance.isDead);
        HardenHero();
        Stage.Run(6);
        // More than 27 spawns mean that the crowd of nine was replaced at least in part after its
        // first fill.
        Assert.True(lives > 3 * Crowd && CountOf(GameEvent.PlayerDeath) > 0);
        Assert.Equal(Crowd + 1, Enemies.Count);

        // One at a time, since a crowd keeps its last members out of reach.
        Scenes.Active.Find<EnemieRoomSpawner>()!.enemySpawnDatas = [];
        // The spawn list is empty by now, so nobody killed here is replaced, and the loop reads
        // Enemies only once.
        foreach (var enemy in Enemies)
        {
            Hero.Position = enemy.Transform.Position + enemy.Transform.Forward;
            Stage.RunUntil(() => enemy.IsAttacking);
            Kill(enemy);
        }
    }

    private static void Fight(WeaponType weapon)
    {
        Scenes.Active.Find<Room>()!.isSafeRoom = false;
        PlayerShooter.instance.Enabled = true;
        WeaponsController.instance.SetCurrentWeapon(weapon);
    }
}
