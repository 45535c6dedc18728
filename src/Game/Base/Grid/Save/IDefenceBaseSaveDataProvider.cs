using R3;

namespace Grimhold.Base;

/// <summary>A base as the grid reads it: the player's own, or an opponent's.</summary>
public interface IDefenceBaseSaveDataProvider
{
    uint BaseLevel { get; }

    uint Rating { get; }

    int Rank { get; }

    string BaseName { get; }

    IReadOnlyList<GridObjectData> ObjectData { get; }

    ReadOnlyReactiveProperty<uint> GetUpgradeLevel(string upgradeType);
}

/// <summary>A base that may also be changed.</summary>
public interface IBaseSaveDataBridge : IDefenceBaseSaveDataProvider
{
    void SetUpgradeLevel(string upgradeType, uint level);

    /// <summary>Returns false if the tile has a record already.</summary>
    bool AddObject(GridObjectData objectData);

    bool RemoveObjectData(string gridId, GridCoordinate coordinate, out GridObjectData? objectData);

    void SetRating(uint rating);
}
