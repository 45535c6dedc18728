using Meta.Leagues.Configuration;
using NakamaHttp;
using Newtonsoft.Json;
using R3;

namespace Gameplay.GridSystemAdapter.Save.Data.Player;

/// <summary>The player's own base: its rating, what stands on it, and how far everything is upgraded.</summary>
public sealed class PlayerBaseDataContainer : DataContainer
{
    private const string PlayerPrefix = "Player_";

    [JsonProperty("score")] private readonly ReactiveProperty<uint> _score = new();
    [JsonProperty("objects")] private List<GridObjectData> _gridObjects = [];
    [JsonProperty("base_name")] private string _baseName = "";
    [JsonProperty("current_weapon")] private int _weaponType;
    [JsonProperty("player_upgrades")] private Dictionary<string, ReactiveProperty<uint>> _playerUpgrades = [];
    [JsonProperty("upgrade_queues")] private Dictionary<string, UpgradeQueueData> _upgradeQueues = [];
    [JsonProperty("vip_multiply_reset_time")] private DateTimeOffset _vipMultiplyResetTime;
    [JsonProperty("vip_multiply_used_amount")] private int _vipMultiplyUsedAmount;

    /// <summary>Raised with the id of a target whose level has left 0.</summary>
    public event Action<string>? OnObjectUnlocked;

    /// <summary>Raised with the id of a target whose level was set to 0.</summary>
    public event Action<string>? OnObjectLocked;

    /// <summary>Raised when the player gives his base another name.</summary>
    public event Action? OnRenamed;

    /// <summary>The rank as last known. Setting it does not mark the container dirty.</summary>
    [JsonProperty("rank")] public int Rank { get; set; }

    /// <summary>The score at the last league sync, -1 before the first. Setting it does not mark it dirty.</summary>
    [JsonProperty("sync_score_incremental")] public int SyncScoreIncremental { get; set; } = -1;

    /// <summary>
    /// When the score first changed after that sync, in Unix milliseconds, or 0. By this the server knows the change
    /// again, also from another device that has taken this save over.
    /// </summary>
    [JsonProperty("score_changed_at")] public long ScoreChangedAt { get; set; }

    /// <summary>
    /// The changes since that sync that the player's other devices may make as well, by their moment. In Unix seconds,
    /// that is never the moment of any other change.
    /// </summary>
    [JsonProperty("shared_changes")] public Dictionary<long, long> SharedChanges { get; private set; } = [];

    /// <summary>The account that made them, empty before the first. Setting it does not mark the container dirty.</summary>
    [JsonProperty("synced_account")] public string SyncedAccount { get; set; } = "";

    public uint Score => _score.Value;

    public ReadOnlyReactiveProperty<uint> ScoreProperty => _score;

    public ReadOnlyReactiveProperty<uint> BaseLevel => GetUpgradeLevel(BaseDefence.BaseStation);

    public IReadOnlyList<GridObjectData> GridObjects => _gridObjects;

    /// <summary>A base without a name gets one when it is first asked for.</summary>
    public string BaseName
    {
        get
        {
            if (string.IsNullOrEmpty(_baseName)) Set(ref _baseName, GenerateName());
            return _baseName;
        }
        set
        {
            if (value == _baseName) return;

            Set(ref _baseName, value);
            Log.GuardEach(OnRenamed);
        }
    }

    /// <summary>
    /// The weapon that the hero carries at home and on raids: the gun, unless the base has unlocked the chosen one.
    /// </summary>
    public WeaponType CurrentWeapon
    {
        get => IsUnlocked(((WeaponType)_weaponType).ToString()) ? (WeaponType)_weaponType : WeaponType.Gun;
        set => Set(ref _weaponType, (int)value);
    }

    /// <summary>When a VIP's free multiplications begin anew.</summary>
    public DateTimeOffset VipMultiplyResetTime
    {
        get => Read(ref _vipMultiplyResetTime, ConfigManager.Instance.Get<BaseMultiplyConfig>().VipPeriod);
        set => Set(ref _vipMultiplyResetTime, value);
    }

    public int VipMultiplyUsedAmount { get => _vipMultiplyUsedAmount; set => Set(ref _vipMultiplyUsedAmount, value); }

    /// <summary>Whether a base of this name has never been given one by a player who has leagues.</summary>
    public static bool IsGenerated(string name) =>
        name.StartsWith(PlayerPrefix, StringComparison.Ordinal) && name[PlayerPrefix.Length..].All(char.IsAsciiDigit);

    public override void OnLoaded()
    {
        foreach (var queue in _upgradeQueues.Values) queue.OnDirty += SetDirty;
    }

    /// <param name="moment">
    /// Only for what the player's other devices may change as well: dated alike on each, it counts once.
    /// </param>
    public void SetScore(uint value, DateTimeOffset? moment = null)
    {
        var isListFull = SharedChanges.Count >= AttackDefendDefenseLeagueRequestData.MostSharedChanges;
        if (moment is { } shared && !isListFull) SharedChanges[shared.ToUnixTimeSeconds()] = (long)value - Score;
        else if (ScoreChangedAt == 0 && value != Score) ScoreChangedAt = Clock.Instant.ToUnixTimeMilliseconds();

        _score.Value = value;
        SetDirty();
    }

    public void AddScore(uint value, DateTimeOffset? moment = null) =>
        SetScore(uint.CreateSaturating((long)Score + value), moment);

    public void RemoveScore(uint value, DateTimeOffset? moment = null) =>
        SetScore(uint.CreateSaturating((long)Score - value), moment);

    /// <summary>The level of a unit, a stat, a weapon or the base itself. 0 means locked.</summary>
    public ReadOnlyReactiveProperty<uint> GetUpgradeLevel(string upgradeType) => LevelOf(upgradeType);

    /// <summary>The level as it is now, for looking it up in a table.</summary>
    public int GetLevel(string upgradeType) => (int)(_playerUpgrades.GetValueOrDefault(upgradeType)?.Value ?? 0);

    public void SetUpgradeLevel(string upgradeType, uint level)
    {
        var wasUnlocked = IsUnlocked(upgradeType);
        LevelOf(upgradeType).Value = level;
        SetDirty();

        if (level == 0) OnObjectLocked?.Invoke(upgradeType);
        else if (!wasUnlocked) OnObjectUnlocked?.Invoke(upgradeType);
    }

    public bool IsUnlocked(string id) => GetLevel(id) != 0;

    /// <summary>A weapon that is still locked fires like one of level 1.</summary>
    public int GetWeaponLevel(WeaponType weaponType) => Math.Max(GetLevel(weaponType.ToString()), 1);

    /// <summary>Returns false if the tile has a record already.</summary>
    public bool AddObject(GridObjectData objectData)
    {
        if (_gridObjects.Contains(objectData)) return false;

        _gridObjects.Add(objectData);
        SetDirty();
        return true;
    }

    public bool RemoveObject(string gridId, GridCoordinate coordinate, out GridObjectData? removedData)
    {
        removedData = _gridObjects.Find(record => record.IsAt(gridId, coordinate));
        if (removedData is null) return false;

        _gridObjects.Remove(removedData);
        SetDirty();
        return true;
    }

    public string[] GetExistingUpgradeQueues() => [.. _upgradeQueues.Keys];

    public UpgradeQueueData GetUpgradeQueue(string queueId)
    {
        if (_upgradeQueues.TryGetValue(queueId, out var queue)) return queue;

        queue = GetOrCreate(_upgradeQueues, queueId);
        queue.OnDirty += SetDirty;
        return queue;
    }

    private static string GenerateName() =>
        (ConfigManager.Instance.Get<LeagueConfiguration>().IsEnabled ? PlayerPrefix : "Base_") + Rng.Shared.Int(0, 10_000);

    private ReactiveProperty<uint> LevelOf(string id) =>
        _playerUpgrades.TryGetValue(id, out var level) ? level : _playerUpgrades[id] = new();
}
