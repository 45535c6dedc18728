namespace Grimhold.Gameplay;

/// <summary>Gives labels the icons of this world's loot as sprite sets of their own.</summary>
public sealed class LootSpriteAssetsController : SceneService<LootSpriteAssetsController>
{
    /// <summary>A set whose sprite 0 is the kind's icon; null for a kind that this world does not hold.</summary>
    public List<Sprite>? GetSpriteAssetByLootType(LootType lootType) =>
        WorldsController.instance.currentWorld?.HasLootOnLevel(lootType) == true
            ? [LootController.instance.GetLootDataByType(lootType).LootDooberSprite]
            : null;
}
