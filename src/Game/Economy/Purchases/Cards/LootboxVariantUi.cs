namespace Grimhold.Economy;

/// <summary>The loot box that an offer sells.</summary>
public sealed class LootboxVariantData(RewardIdentifier identifier) : OfferVariantData
{
    public RewardIdentifier RewardIdentifier { get; } = identifier.RewardType == RewardType.LootBox
        ? identifier
        : throw new ArgumentException("Trying to create LootboxVariantData with invalid identifier");
}

/// <summary>Shows the picture of a loot box.</summary>
public sealed class LootboxVariantUi : OfferVariantUi<LootboxVariantData>
{
    [Authored] public Image _lootboxImage = null!;

    protected override void InitializeWith(LootboxVariantData data) =>
        _lootboxImage.Sprite = LootBoxAssetsProvider.GetLootBoxSprite(data.RewardIdentifier.StringIdentifier ?? "");
}
