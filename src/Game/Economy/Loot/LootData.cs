namespace Grimhold.Economy;

/// <summary>How one kind of loot looks, in the world and on screens.</summary>
public sealed class LootData : DataAsset
{
    public required LootType LootType { get; init; }

    public required LootView LootViewPrefab { get; init; }

    /// <summary>For bars and lists.</summary>
    public required Sprite LootSprite { get; init; }

    /// <summary>For the icons that fly across the screen.</summary>
    public required Sprite LootDooberSprite { get; init; }

    public required Sprite PalletSprite { get; init; }

    public string Identifier => LootType.ToString();
}

/// <summary>The catalogue of <see cref="LootData"/>, by the name of the kind.</summary>
public sealed class LootDataProvider : ScriptableAssetReferenceContainer<LootPair, LootData>;

/// <summary>One entry of the loot catalogue.</summary>
public sealed class LootPair : ScriptableAssetPair<LootData>;

/// <summary>An amount of one kind, as rewards and packs list it.</summary>
public sealed class LootPackData
{
    public LootType lootType;
    public BigInt amount = new();
}
