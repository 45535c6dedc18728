/*
 * Forwards each read and write to the PlayerBaseDataContainer of the data manager, so that the
 * grid can work on the saved game through an interface. It keeps no state of its own; marking the
 * save dirty is left to the container.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;
using R3;

namespace Grimhold.Base;

/// <summary>The player's own base, read from and written to the saved game.</summary>
public sealed class PlayerBaseDataProvider(DataManager dataManager) : IBaseSaveDataBridge
{
    public uint BaseLevel => Data.BaseLevel.CurrentValue;

    public uint Rating => Data.Score;

    public int Rank => Data.Rank;

    public string BaseName => Data.BaseName;

    public IReadOnlyList<GridObjectData> ObjectData => Data.GridObjects;

    /// <summary>
    /// Looked up on each access, so no reference to an earlier container is kept.
    /// </summary>
    private PlayerBaseDataContainer Data => dataManager.Get<PlayerBaseDataContainer>();

    public ReadOnlyReactiveProperty<uint> GetUpgradeLevel(string upgradeType) => Data.GetUpgradeLevel(upgradeType);

    public void SetUpgradeLevel(string upgradeType, uint level) => Data.SetUpgradeLevel(upgradeType, level);

    public bool AddObject(GridObjectData objectData) => Data.AddObject(objectData);

    public bool RemoveObjectData(string gridId, GridCoordinate coordinate, out GridObjectData? objectData) =>
        Data.RemoveObject(gridId, coordinate, out objectData);

    /// <summary>
    /// Gives no moment, so SetScore adds no shared change; if the value differs and ScoreChangedAt
    /// is still 0, it stamps the current time there.
    /// </summary>
    public void SetRating(uint rating) => Data.SetScore(rating);
}
