namespace Grimhold.Progression;

/// <summary>Something that a chest can hold.</summary>
public abstract class ItemConfig : DataAsset
{
    /// <summary>Its key in the catalogue, in the saved game and in analytics.</summary>
    public string ID = "";

    public string _LocalizedNameKey = "";

    /// <summary>A text, or the key of one.</summary>
    public string Description = "";

    public bool RemoveFromChests;

    /// <summary>The gameplay level from which chests and deals offer it.</summary>
    public int MinLevelRequired;

    private int _ABLevelRequired = -1;

    /// <summary>Setting it overrides <see cref="MinLevelRequired"/>; a negative level lifts the override.</summary>
    public int LevelRequired
    {
        get => _ABLevelRequired >= 0 ? _ABLevelRequired : MinLevelRequired;
        set => _ABLevelRequired = value;
    }

    public string GetLocalizedName() => LocaHelper.GetText(_LocalizedNameKey);

    /// <summary>Gives it to the player.</summary>
    public abstract void Collect(BigInteger amount, Rarity rarity);

    public virtual bool CanBeLooted() => !RemoveFromChests;
}

/// <summary>Money in a chest.</summary>
public abstract class CurrencyItemConfig(LootType currency) : ItemConfig
{
    public Sprite? Icon;

    public override void Collect(BigInteger amount, Rarity rarity) =>
        ChestsManager.EarnCurrency(currency, amount, new AnalyticsPlacement(Placement.chest));
}

public sealed class SoftItemConfig() : CurrencyItemConfig(LootType.Coin_1);

public sealed class HardItemConfig() : CurrencyItemConfig(LootType.Gem_1);
