namespace Grimhold.Progression;

/// <summary>The price of an upgrade, one slot for each currency.</summary>
public sealed class NewUpgradeCostsLayout : SceneComponent
{
    [Authored] public List<SimplePriceObject> CurrencyPrices = [];

    /// <summary>Shown while the whole price can be paid.</summary>
    [Authored] public SceneObject? Notification;

    /// <summary>The buy button only looks idle: a price that is too high leads to the shop.</summary>
    [Authored] public ButtonActiveSwitch? BuyButtonLook;

    public void Refresh(List<UpgradeCostCalculated> costs)
    {
        foreach (var (index, slot) in CurrencyPrices.Index())
        {
            slot.Object.SetActive(index < costs.Count);
            if (index < costs.Count) slot.Refresh(costs[index].Currency, costs[index].Price);
        }

        var isAffordable = costs.TrueForAll(cost => cost.IsAffordable);
        Notification?.SetActive(isAffordable);
        BuyButtonLook?.SetActiveButton(isAffordable);
    }
}

/// <summary>An amount to pay, in red while the player has less.</summary>
public sealed class SimplePriceObject : SceneComponent
{
    private static readonly Color TooDear = new(1, 0, 0);

    [Authored] public Label Amount = null!;
    [Authored] public Image Icon = null!;

    [Authored] private TextStyle? _usualStyle;

    public void Refresh(LootType currency, BigInteger price)
    {
        Icon.Sprite = currency.Icon();
        Amount.Text = StringFormats.FormatBigInt(price);

        // Red needs a light outline to be read.
        var usual = _usualStyle ??= Amount.Style with { Color = Color.White };
        Amount.Style = price <= NewUpgradeController.GetCurrency(currency)
            ? usual
            : usual with { Color = TooDear, Ink = Color.White, Drop = 0 };
    }
}
