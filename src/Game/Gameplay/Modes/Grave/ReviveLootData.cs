/*
 * Keeps the state of a single grave: whether and where it stands, what lies in it, and how far its
 * tutorial has come. PlayerGraveSpawner adds loot at a death, and PlayerGravePanel removes it on a
 * claim. Loot and active flag change separately; EmptyGrave in PlayerGraveSpawner resets both.
 */
using Newtonsoft.Json;

namespace Gameplay.ReviveLoot.Data.Save;

/// <summary>The grave and the loot in it.</summary>
public sealed class ReviveLootData : DataContainer
{
    /// <summary>
    /// These names are the keys in stored data; after a renaming, older values would no longer be
    /// found.
    /// </summary>
    [JsonProperty("is_grave_active")] private bool _isGraveActive;
    [JsonProperty("grave_level")] private int _graveLevel;
    [JsonProperty("grave_position")] private Vector3 _gravePosition;
    [JsonProperty("is_tutorial_complete")] private bool _isTutorialComplete;
    [JsonProperty("is_tutorial_shown")] private bool _isTutorialShown;
    [JsonProperty("grave_loots")] private Dictionary<LootType, BigInteger> _graveLoots = [];

    public bool IsGraveActive { get => _isGraveActive; set => Set(ref _isGraveActive, value); }

    /// <summary>The number of the world in which it stands.</summary>
    public int GraveLevel { get => _graveLevel; set => Set(ref _graveLevel, value); }

    public Vector3 GravePosition { get => _gravePosition; set => Set(ref _gravePosition, value); }

    /// <summary>The free first recovery has been used.</summary>
    public bool IsTutorialComplete { get => _isTutorialComplete; set => Set(ref _isTutorialComplete, value); }

    /// <summary>The grave has been explained to the player.</summary>
    public bool IsTutorialShown { get => _isTutorialShown; set => Set(ref _isTutorialShown, value); }

    /// <summary>
    /// A live view, not a copy, so PlayerGravePanel copies the keys before it removes entries.
    /// </summary>
    public IReadOnlyDictionary<LootType, BigInteger> GraveLoots => _graveLoots;

    public bool TryGetGraveLoot(LootType type, out BigInteger amount) => _graveLoots.TryGetValue(type, out amount);

    public void SetGraveLoot(LootType type, BigInteger amount) => SetIfChanged(_graveLoots, type, amount);

    /// <summary>
    /// A missing type counts as zero: adding 30 and then 20 stores 50.
    /// </summary>
    public void AddGraveLoot(LootType type, BigInteger amount) =>
        SetGraveLoot(type, _graveLoots.GetValueOrDefault(type) + amount);

    /// <summary>
    /// For a type that is not there, the amount is zero and nothing is marked dirty.
    /// </summary>
    public bool RemoveGraveLoot(LootType type, out BigInteger amount)
    {
        if (!_graveLoots.Remove(type, out amount)) return false;

        SetDirty();
        return true;
    }

    public void ResetGraveLoots()
    {
        if (_graveLoots.Count == 0) return;

        _graveLoots.Clear();
        SetDirty();
    }
}
