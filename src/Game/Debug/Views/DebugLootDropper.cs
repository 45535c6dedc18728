namespace Gameplay.Core.Debug;

/// <summary>Drops loot where it stands, for trying out a kind. Only the green world has one.</summary>
public sealed class DebugLootDropper : SceneComponent
{
    [Authored] public LootType lootType;
    [Authored] public uint count;

    public void DropLoot()
    {
        count = Math.Max(count, 1);
        var drop = new DropLootData { lootType = lootType, amountRangeBigInt = new(count, count) };
        GeneralLootDropController.instance.DropLoot(
            [drop], new AnalyticsPlacement(Placement.debug), hasTimer: false, userBonuses: true, useWorldMul: false,
            bisSize: false, Transform.Position);
    }
}
