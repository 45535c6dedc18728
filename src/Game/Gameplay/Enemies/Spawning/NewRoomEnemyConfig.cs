using Newtonsoft.Json;

namespace Gameplay.NewRoomEnemyConfig.Config;

/// <summary>
/// Remote configuration that replaces the enemies of single rooms. It also carries the switch of the new hub.
/// </summary>
public sealed class NewRoomEnemyConfig : DeserializedConfiguration<NewRoomEnemyConfigDeserialized>
{
    public bool IsEnabled;

    public bool IsNewUIEnabled;

    private readonly Dictionary<(int World, int Room), EnemySpawnData[]> _enemySpawnDatas = [];

    public bool IsNewUIWithoutEventIteration =>
        IsNewUIEnabled && !ConfigManager.Instance.Get<MissionsRewardUIUpdateConfig>().IsEnabled;

    /// <summary>If two rows name the same room, the first is used.</summary>
    public void InitializeConfig()
    {
        _enemySpawnDatas.Clear();
        foreach (var row in GetDeserialized().RoomEnemyConfigs)
            _enemySpawnDatas.TryAdd((row.WorldNumber, row.RoomNumber), row.EnemySpawnDatas);
    }

    public bool RoomExists(int worldNumber, int roomNumber) => _enemySpawnDatas.ContainsKey((worldNumber, roomNumber));

    public EnemySpawnData[] GetEnemySpawnDatas(int worldNumber, int roomNumber) =>
        _enemySpawnDatas[(worldNumber, roomNumber)];
}

/// <summary>The table of replaced rooms.</summary>
public sealed class NewRoomEnemyConfigDeserialized
{
    [JsonProperty, CdnJsonProvider("room_configs")] public List<RoomEnemyConfig> RoomEnemyConfigs = [];
}

/// <summary>The enemies of one room.</summary>
public sealed class RoomEnemyConfig
{
    [JsonProperty("world_number")] public int WorldNumber { get; set; }

    /// <summary>Its place among the rooms of its world, from 1.</summary>
    [JsonProperty("room_number")] public int RoomNumber { get; set; }

    [JsonProperty("enemy_spawn_datas")] public EnemySpawnData[] EnemySpawnDatas { get; set; } = [];
}

/// <summary>Reads the table once everything else has started.</summary>
public sealed class NewRoomEnemyConfigHandler(ConfigManager configs) : IInitializableAfterAll
{
    public void OnAllInitFinished() => configs.Get<NewRoomEnemyConfig>().InitializeConfig();
}

/// <summary>Binds the handler, unless it is bound already.</summary>
public static class NewRoomEnemyConfigInstaller
{
    public static void Install(Container container) => container.BindService<NewRoomEnemyConfigHandler>().UnlessBound();
}
