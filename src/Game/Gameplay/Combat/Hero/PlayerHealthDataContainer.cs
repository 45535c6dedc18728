using Newtonsoft.Json;

namespace Gameplay.Core.Data.Health;

/// <summary>The hero's health in each game mode: on the same level he comes back as hurt as he left.</summary>
public sealed class PlayerHealthDataContainer : DataContainer
{
    [JsonProperty("health_save")] private Dictionary<GameMode, HealthSaveData> _playerHealthData = new(8);

    /// <param name="total">What he could have. Zero leaves the health to count as it is.</param>
    public void RegisterHealth(GameMode gameMode, BigInteger health, BigInteger total = default)
    {
        if (!_playerHealthData.TryGetValue(gameMode, out var saved))
            _playerHealthData[gameMode] = saved = new HealthSaveData { GameMode = gameMode };

        saved.SetLevel(LevelOf(gameMode));
        saved.SetHealth(health);
        saved.SetTotal(total);
        SetDirty();
    }

    /// <param name="total">
    /// What he can have now. He keeps his share if that has changed meanwhile, as by other gear. Zero gives the health
    /// as it was saved.
    /// </param>
    public bool TryGetHealthSaveData(GameMode gameMode, out BigInteger health, BigInteger total = default)
    {
        health = 0;
        if (!_playerHealthData.TryGetValue(gameMode, out var saved) || saved.Level != LevelOf(gameMode)) return false;

        health = saved.Total > 0 && total > 0 ? saved.Health * total / saved.Total : saved.Health;
        return true;
    }

    private int LevelOf(GameMode gameMode) => DataManager.Get<ProgressData>().GetLevel(gameMode);
}

/// <summary>The hero's health in one game mode, and the level on which he had it.</summary>
public sealed record HealthSaveData
{
    [JsonProperty("game_mode")] public GameMode GameMode { get; init; }

    [JsonProperty("health")] public BigInteger Health { get; private set; }

    [JsonProperty("level")] public int Level { get; private set; }

    /// <summary>His total health at that time; 0 in the saves of older versions.</summary>
    [JsonProperty("total")] public BigInteger Total { get; private set; }

    public void SetHealth(BigInteger value) => Health = BigInteger.Max(value, 0);

    public void SetLevel(int value) => Level = value;

    public void SetTotal(BigInteger value) => Total = value;
}
