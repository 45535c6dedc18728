namespace Grimhold.Store;

/// <summary>The stats that skins raise.</summary>
public enum ShopSkinBonusType
{
    Damage = 0,
    Speed = 1,
    Resources = 2,
}

/// <summary>How a skin is obtained.</summary>
public enum SkinType
{
    /// <summary>Sold for gems.</summary>
    Normal = 0,

    /// <summary>Only in offers.</summary>
    Special = 1,

    /// <summary>Only given, and shown locked until then.</summary>
    Manual = 2,
}

/// <summary>The hero's body in one skin.</summary>
/// <param name="Headwear">Worn while he has no hat.</param>
[Shared]
public sealed record SkinMesh(BodyModel Model, Outfit Outfit, Mesh? Headwear);

/// <summary>A look of the hero. Owning it raises one stat permanently, whether it is worn or not.</summary>
[Shared]
public sealed class ShopSkin
{
    /// <summary>Its id in saves, rewards and offers.</summary>
    public string key = "";

    /// <summary>Its name in analytics, and on screen if it has no <see cref="titleLocalizationKey"/>.</summary>
    public string title = "";

    public string titleLocalizationKey = "";
    public Sprite? icoSprite;

    /// <summary>Built when it is first worn.</summary>
    public Lazy<SkinMesh> mesh = null!;

    public ShopSkinBonusType shopSkinBonusType;

    /// <summary>In per cent.</summary>
    public int bonusValue;

    public ulong GemsPrice;

    /// <summary>It is sold from this world of the round <see cref="UnlockPrestige"/> on.</summary>
    public int UnlockWorld;

    public int UnlockPrestige;
    public SkinType skinType;

    /// <summary>Its entry shows a price.</summary>
    public bool canBePurchased = true;

    /// <summary>It is owned. Set in the catalogue, it is owned from the start.</summary>
    public bool isPurchased;

    public bool isSelected;

    public string LocalizedTitle => titleLocalizationKey == "" ? title : LocaHelper.GetText(titleLocalizationKey);

    /// <summary>Where the chain of worlds is shorter, its last one sells what later ones would.</summary>
    public int FirstWorld => Math.Min(UnlockWorld, WorldsController.instance.GetNumberWorld());

    public bool IsUnlocked
    {
        get
        {
            var prestige = PrestigeController.instance.currPrestiegeLvl;
            var isReached = prestige > UnlockPrestige
                || (prestige == UnlockPrestige && LevelController.instance.worldNum >= FirstWorld);
            return isReached && (skinType != SkinType.Manual || isPurchased);
        }
    }

    public bool IsForSale => !isPurchased && skinType != SkinType.Special && IsUnlocked;
}

/// <summary>The name and the picture of one kind of bonus.</summary>
[Shared]
public sealed record ShopSkinData(
    ShopSkinBonusType shopSkinBonusType, string bonusTitleLocKey, string bonusTitleShortLocKey, Sprite bonusIcoSprite)
{
    public string GetLocalizedBonusTitle(bool isShort) =>
        LocaHelper.GetText(isShort ? bonusTitleShortLocKey : bonusTitleLocKey);
}

/// <summary>What the owned skins add to one stat.</summary>
public sealed class ShopSkinBonus
{
    public int bonusPerc;

    public float bonusMul => bonusPerc / 100f + 1;
}
