using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using R3;

namespace Gameplay.LimitedLivesSystem.Data.Save;

/// <summary>For each mode: the lives left, the time of the next one, and the wait for the next video.</summary>
public sealed class LimitedLivesSystemDataContainer : DataContainer
{
    [JsonProperty("remaining_lives")] private Dictionary<GameMode, ReactiveProperty<uint>> _remainingLives = [];
    [JsonProperty("refill_data")] private Dictionary<GameMode, EventDurationSaveData> _refillData = [];
    [JsonProperty("rv_cooldown")] private Dictionary<GameMode, EventDurationSaveData> _rvCooldown = [];

    public bool IsDataExist(GameMode mode) => _remainingLives.ContainsKey(mode);

    public uint GetRemainingLife(GameMode mode) => _remainingLives.GetValueOrDefault(mode)?.Value ?? 0;

    public ReadOnlyReactiveProperty<uint> GetRemainingLifeReactive(GameMode mode) => GetOrCreate(_remainingLives, mode);

    /// <summary>A count of 0 changes nothing.</summary>
    public void SetLife(GameMode mode, uint count)
    {
        if (count > 0) Store(mode, count);
    }

    public void AddLife(GameMode mode, uint count, AnalyticsPlacement placement)
    {
        if (count > 0) Change(mode, count, placement);
    }

    public void RemoveLife(GameMode mode, uint count, AnalyticsPlacement placement)
    {
        if (IsDataExist(mode)) Change(mode, -count, placement);
    }

    /// <summary>The window first, since listeners of the new count read it.</summary>
    public void AddLifeAsRefill(
        GameMode mode, EventDurationSaveData window, AnalyticsPlacement placement, uint count = 1)
    {
        RestartRefillCooldown(mode, window);
        AddLife(mode, Math.Max(count, 1), placement);
    }

    /// <summary>The window at whose end the next life comes back. Returns false if none was ever started.</summary>
    public bool TryGetRefillData(GameMode mode, [NotNullWhen(true)] out EventDurationSaveData? window) =>
        (window = Find(_refillData, mode)) is not null;

    public void RestartRefillCooldown(GameMode mode, EventDurationSaveData window) => Set(_refillData, mode, window);

    /// <param name="seconds">-1 unless a window is running.</param>
    public bool TryGetRemainingDuration(GameMode mode, out double seconds) =>
        IsRunning(Find(_refillData, mode), out seconds);

    public bool IsInCooldown(GameMode mode) => TryGetRemainingDuration(mode, out _);

    public bool TryGetRvCooldown(GameMode mode, out double seconds) =>
        IsRunning(Find(_rvCooldown, mode), out seconds);

    public void RegisterRvUsage(GameMode mode, EventDurationSaveData window) => Set(_rvCooldown, mode, window);

    private EventDurationSaveData? Find(Dictionary<GameMode, EventDurationSaveData> windows, GameMode mode)
    {
        if (!windows.TryGetValue(mode, out var window)) return null;

        // Without a life there is nothing to do but wait, so even a small change of the clock must not add to that.
        var isStuck = GetRemainingLife(mode) == 0 && window.RemainingDuration(Clock) > window.TotalDuration;
        var sound = isStuck ? window.BeginAgain(Clock) : window.PutRight(Clock);
        if (sound != window) Set(windows, mode, sound);
        return sound;
    }

    private bool IsRunning(EventDurationSaveData? window, out double seconds)
    {
        var left = window?.RemainingDuration(Clock).TotalSeconds;
        seconds = left > 0 ? left.Value : -1;
        return left > 0;
    }

    private void Change(GameMode mode, long amount, AnalyticsPlacement placement)
    {
        var balance = uint.CreateSaturating(GetRemainingLife(mode) + amount);
        Store(mode, balance);
        ZKAnalytics.TrackItemTransactionEvent(
            Item.player_lives, amount > 0 ? TransactionType.In : TransactionType.Out, placement, amount, balance,
            ItemType.consumable);
    }

    private void Store(GameMode mode, uint count)
    {
        SetDirty();
        GetOrCreate(_remainingLives, mode).Value = count;
    }
}
