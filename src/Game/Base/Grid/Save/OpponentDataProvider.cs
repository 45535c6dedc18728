/*
 * Takes the current invasion target once, in the constructor, and serves it through the same
 * interface as the player's own base. Levels are copied into reactive properties keyed by unit
 * type, while the other values are read from the held record.
 */
using R3;

namespace Grimhold.Base;

/// <summary>The base that is being invaded, as it was when the invasion began. Without a target it is empty.</summary>
public sealed class OpponentDataProvider : IDefenceBaseSaveDataProvider
{
    private readonly Dictionary<string, ReactiveProperty<uint>> _levels = [];
    private readonly UserBaseData _base;

    public OpponentDataProvider()
    {
        var target = BaseInvasionHandler.instance.Current;
        (_base, Rank) = (target?.UserBase ?? new UserBaseData(), target?.Rank ?? 0);

        // Saturating turns a negative level such as -1 into 0, where a plain cast would wrap to a
        // huge number.
        foreach (var unit in _base.UnitData) _levels[unit.UnitType] = new(uint.CreateSaturating(unit.UpgradeLevel));
        // Written after the units, so the base level wins over a unit entry with the same key.
        _levels[BaseDefence.BaseStation] = new(BaseLevel);
    }

    public uint BaseLevel => uint.CreateSaturating(_base.BaseLevel);

    public ReadOnlyReactiveProperty<uint> BaseLevelProperty => GetUpgradeLevel(BaseDefence.BaseStation);

    public uint Rating => uint.CreateSaturating(_base.BaseDefenseRating);

    public int Rank { get; }

    public string BaseName => _base.PlayerBaseName;

    public IReadOnlyList<GridObjectData> ObjectData => _base.GridObjects;

    /// <summary>
    /// An unknown type gets a property at 0 that is also stored, so later callers share one
    /// instance.
    /// </summary>
    public ReadOnlyReactiveProperty<uint> GetUpgradeLevel(string upgradeType) =>
        _levels.TryGetValue(upgradeType, out var level) ? level : _levels[upgradeType] = new();
}
