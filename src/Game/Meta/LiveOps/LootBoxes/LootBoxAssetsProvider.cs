namespace Grimhold.Meta;

/// <summary>The pictures of the loot boxes, for views that know only a box's id.</summary>
public static class LootBoxAssetsProvider
{
    /// <summary>Null for an unknown box.</summary>
    public static Sprite? GetLootBoxSprite(string lootBoxId) => Project.Container.Resolve<RewardableContainer>()
        .TryGetByIdentifier(new(RewardType.LootBox, lootBoxId), out var box)
        ? box.RewardsSprites.ShopSprite
        : null;
}
