using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Gameplay.Core.Chests;

/// <summary>The chests that wait in each world, and the time until its next one.</summary>
public sealed class CoreGameChestDataContainer : DataContainer
{
    [JsonProperty("first_chest_opened")] private bool _isFirstChestOpened;
    [JsonProperty("active_chests")] private Dictionary<string, List<int>> _activeChests = new(32);
    [JsonProperty("chest_timers")] private Dictionary<string, float> _worldChestTimers = new(32);

    public bool IsFirstChestOpened { get => _isFirstChestOpened; set => Set(ref _isFirstChestOpened, value); }

    public override void OnLoaded()
    {
        if (PlayerPrefsHelper.TryMigratePrefsBool("FirstChestOpen", ref _isFirstChestOpened)) SetDirty();
    }

    public bool TryGetActiveChests(string worldId, [NotNullWhen(true)] out IReadOnlyList<int>? chests)
    {
        chests = _activeChests.GetValueOrDefault(worldId);
        return chests is not null;
    }

    public void AddActiveChest(string worldId, int index)
    {
        var chests = GetOrCreate(_activeChests, worldId);
        if (chests.Contains(index)) return;

        chests.Add(index);
        SetDirty();
    }

    public void RemoveActiveChest(string worldId, int index)
    {
        if (!_activeChests.TryGetValue(worldId, out var chests)) return;

        chests.Remove(index);
        SetDirty();
    }

    public float GetWorldTimer(string worldId) => _worldChestTimers.GetValueOrDefault(worldId);

    /// <summary>The timer runs all the time and is not worth a save of its own.</summary>
    public void SetWorldTimer(string worldId, float timer) => _worldChestTimers[worldId] = timer;

    /// <summary>Marks the timers for the next save; called when the player leaves.</summary>
    public void KeepTimers() => SetDirty();
}
