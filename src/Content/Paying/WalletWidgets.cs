namespace Grimhold.Content;

/// <summary>What stands around a purchase: the balance of a currency, a product's card, an amount of loot.</summary>
public static class WalletWidgets
{
    public static readonly Vector2 ShopCardSize = new(268, 440);

    /// <summary>The balance of keys or tickets, to which their icons fly when they are granted.</summary>
    public static CurrencyBar AddCurrencyBar(this SceneComponent parent, CurrencyType type)
    {
        var pill = parent.AddCounter($"{type} bar", Icons.Of(type)).Sized(200, 76);
        pill.Icon.Sized(76).On(Anchor.Left, 34, 2);
        pill.Icon.AddRewardReceiver(new CurrencyReward(type, 1));
        return pill.Object.Add(new CurrencyBar
        {
            currencyType = type,
            countTmp = pill.Label,
            useExplicitImage = true,
            currencyImage = pill.Icon,
        });
    }

    /// <summary>A line of a list of winnings: an icon, then "1.5K GOLD".</summary>
    public static UIResourcesRewardBar AddResourcesBar(this SceneComponent parent, string name)
    {
        var row = parent.AddRow(name).Sized(600, 90);
        var (icon, text) = (row.AddIcon("Icon", null, 84), row.AddLabel("Amount", "", TextStyles.Heading));
        text.Object.Add(new FitSize { FitsHeight = false });
        return row.Object.Add(new UIResourcesRewardBar { icoImage = icon, descriptionText = text });
    }
}
