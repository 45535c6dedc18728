namespace Grimhold.Economy;

public interface ICurrencyResupplyScreen : IScreen;

/// <summary>The currency that the player is short of, and the full price that is asked.</summary>
public sealed class CurrencyResupplyScreenProps(CurrencyType currencyType, int price, AnalyticsPlacement placement)
    : ScreenPropertiesBase
{
    /// <summary>Called after a pack was bought, before the screen closes.</summary>
    public Action? OnAnyOptionBought;

    public CurrencyType CurrencyType => currencyType;

    public int Price => price;

    public AnalyticsPlacement Placement => placement;
}
