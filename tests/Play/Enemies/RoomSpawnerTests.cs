/*
 * Checks how a room's spawner fills the room, replaces the dead, and adapts to quests, conditions,
 * drinks and remote configuration. The constructor records spawns in _placed in their order, so a
 * reused enemy appears there again under a later index. Many tests run five seconds for the first
 * fill, kill by index, and then time how long the list takes to grow.
 */
using Gameplay.NewRoomEnemyConfig.Config;
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class RoomSpawnerTests : IDisposable
{
    /// <summary>
    /// Three walkers, a delay of 4 and two spawn points: the waits and indexes in the tests rest on
    /// these numbers.
    /// </summary>
    private readonly EnemyArena _arena = new(room =>
        (room.Enemies[Walker], room.RespawnDelay, room.Spawns) = (3, 4, [new(-15, -15), new(15, -15)]));

    private readonly EnemieRoomSpawner _spawner;
    private readonly List<Enemie> _placed = [];

    public RoomSpawnerTests()
    {
        _spawner = Scenes.Active.Find<EnemieRoomSpawner>()!;
        _spawner.OnEnemySpawned += _placed.Add;
    }

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void The_same_enemy_is_back_after_its_delay_whole_and_calm()
    {
        Stage.Run(5);
        Assert.Equal(3, _placed.Count);
        var victim = _placed[0];

        Kill(victim);
        Stage.Run(1.55);
        Assert.False(victim.Object.IsActive);
        Assert.Equal(2, _spawner.currEnemiesCount);

        // The delay counts from the death, so the 1.55 seconds already run are added to the time
        // that RunUntil returns.
        Assert.Equal(4, 1.55 + Stage.RunUntil(() => _placed.Count == 4), 0.02);
        Assert.Same(victim, _placed[3]);
        Assert.Equal(victim.enemieData.health.Value, victim.Require<Health>().currHealth.Value);
        // The enemy sits on a layer of its own while arriving and changes to the normal one by the
        // time it walks.
        Assert.Equal(Layers.ArrivingEnemy, victim.colliderTransform.Object.Layer);

        Stage.RunUntil(() => victim.Require<EnemieWalking>().isWalking, limit: 2);
        Assert.Equal(Layers.Enemy, victim.colliderTransform.Object.Layer);
        Assert.False(victim.IsRaged);
    }

    [Fact]
    public void A_replacement_waits_for_the_player_and_for_the_conditions()
    {
        Stage.Run(5);
        var gate = _spawner.Object.Add(new EnemiesRoomSpawnerCondition { state = true });
        _spawner.enemiesRoomSpawnerConditions = [gate];
        var visited = PlayerRoomSpawnChecker.instance.rooms;
        var room = visited[0];

        // Without the room among the visited ones the player counts as absent. Six seconds exceed
        // the delay of 4, so only his absence still holds the replacement back.
        visited.Clear();
        Kill(_placed[0]);
        Stage.Run(6);
        // The gate closes before the room returns, so there is no moment at which both conditions
        // are met.
        gate.SetState(false);
        visited.Add(room);
        Stage.Run(1);
        Assert.Equal(3, _placed.Count);

        gate.SetState(true);
        // The delay ran out long ago, so the replacement must come almost at once and not after a
        // new wait.
        Stage.RunUntil(() => _placed.Count == 4, limit: 0.2);
    }

    [Fact]
    public void The_first_fill_waits_for_its_quests()
    {
        // Stops the fill that is already running, so that the new one starts with both quests in
        // place.
        _spawner.StopRoutines();
        _spawner.reqQuest = _spawner.Object.Add(new Quest());
        _spawner.reqStepsQuest = _spawner.Object.Add(new StepsQuest());
        _spawner.SpawnAllOnStart();
        Stage.Run(2);
        _spawner.reqQuest.isComplete = true;
        // One finished quest is not enough; the room must stay empty until the second is done too.
        Stage.Run(3);
        Assert.Empty(_placed);

        _spawner.reqStepsQuest.isComplete = true;
        Stage.RunUntil(() => _placed.Count > 0, limit: 1.5);
    }

    [Fact]
    public void An_enemy_killed_on_its_way_in_frees_its_point()
    {
        Stage.RunUntil(() => _placed.Count == 1);
        var point = _placed[0].Require<EnemySpawn>().enemieSpawner!;
        point.SetActiveSpawner(false);
        // With so short a death, 0.2 seconds are enough for the point to be released.
        _placed[0].deathTime = 0.1f;

        Kill(_placed[0]);
        Stage.Run(0.2);

        Assert.False(point.isOnSpawn);
    }

    [Fact]
    public void A_reused_enemy_that_arrives_at_once_can_be_hit()
    {
        Stage.Run(5);
        Kill(_placed[0]);
        // Two seconds are less than the delay of 4, so the fourth entry in _placed is the one
        // spawned by hand below.
        Stage.Run(2);

        _spawner.SpawnNewEnemie(Walker, _spawner.GetNextEnemieSpawner(out _)!, imidiateSpawn: true);

        Assert.Same(_placed[0], _placed[3]);
        Assert.Equal(Layers.Enemy, _placed[0].colliderTransform.Object.Layer);
    }

    [Fact]
    public void A_batch_too_large_for_the_room_comes_when_all_its_enemies_are_due()
    {
        // Nine can never be due in a room of three, so the spawner has to settle for all three and
        // leave the setting itself at 9.
        _spawner.reqCountToRespawn = 9;
        _spawner.StartSpawn(onStart: false);
        Stage.Run(5);

        Kill(_placed[0]);
        Kill(_placed[1]);
        Kill(_placed[2]);

        Stage.RunUntil(() => _placed.Count == 6, limit: 7);
        Assert.Equal(9, _spawner.reqCountToRespawn);
    }

    /// <summary>
    /// With a factor of 1.5, a count of 3 gives 4.5 and is expected as 4, and 5 gives 7.5 and
    /// becomes 8, while a single enemy stays single. A delay of 5 shrinks to 3.33, expected as 3;
    /// batches of 3 and 5 shrink to 2 and 3, and never below 1. A factor of 1 still turns a delay
    /// of 2.5 into 2, but without drinks it stays 2.5.
    /// </summary>
    [Theory]
    [InlineData(false, 1.5f, 3, 3, 2.5f, 2.5f, 3)]
    [InlineData(true, 1f, 3, 3, 2.5f, 2f, 3)]
    [InlineData(true, 1.5f, 3, 4, 5f, 3f, 2)]
    [InlineData(true, 1.5f, 5, 8, 5f, 3f, 3)]
    [InlineData(true, 1.5f, 1, 1, 5f, 3f, 1)]
    public void A_fire_drink_makes_a_room_denser(
        bool drinks, float fire, int count, int denser, float delay, float sooner, int batch)
    {
        (PowerUpDrinksController.Config.IsEnabled, PowerUpDrinksStatsHandler.FireSpawnFactor) = (drinks, fire);
        _spawner.reqCountToRespawn = count;

        Assert.Equal(denser, _spawner.GetFirePowerUpSpawnCount(count));
        Assert.Equal(sooner, _spawner.GetRespawnDelay(new(Walker, count, delay)));
        Assert.Equal(batch, _spawner.ReqCountToRespawn);
    }

    [Fact]
    public void A_fire_drink_that_runs_out_during_the_wait_restores_the_whole_delay()
    {
        _spawner.enemySpawnDatas = [new(Walker, 3, 5)];
        Stage.Run(5);
        (PowerUpDrinksController.Config.IsEnabled, PowerUpDrinksStatsHandler.FireSpawnFactor) = (true, 1.5f);

        Kill(_placed[0]);
        // The shortened delay would be 3, so after 2 seconds the replacement is still pending when
        // the factor drops, and the full 5 must apply.
        Stage.Run(2);
        PowerUpDrinksStatsHandler.FireSpawnFactor = 1;

        Assert.Equal(5, 2 + Stage.RunUntil(() => _placed.Count == 4), 0.05);
    }

    [Fact]
    public void The_first_remote_row_for_a_room_replaces_its_list()
    {
        var config = ConfigManager.Instance.Get<NewRoomEnemyConfig>();
        config.IsEnabled = true;
        // The first row belongs to another room and must be passed over. The second is the first
        // match, and the empty third must not overwrite it.
        config.GetDeserialized().RoomEnemyConfigs = Json.Read<List<RoomEnemyConfig>>("""
            [
              { "world_number": 1, "room_number": 2, "enemy_spawn_datas": [] },
              { "world_number": 1, "room_number": 1,
                "enemy_spawn_datas": [{ "enemieType": 2, "maxCount": 5, "respawnDelay": 1.5 }] },
              { "world_number": 1, "room_number": 1, "enemy_spawn_datas": [] }
            ]
            """);
        // The rows must be in place before the config is initialized, and the spawner is restarted
        // after that to take up its list anew.
        config.InitializeConfig();

        _spawner.Object.Restart();

        Assert.Equal([new(Tank, 5, 1.5f)], _spawner.enemySpawnDatas);
    }
}
