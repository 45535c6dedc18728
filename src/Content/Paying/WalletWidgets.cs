using UI;

namespace Grimhold.Content;

/// <summary>What stands around a purchase: the balance of a currency, a product's card, an amount of loot.</summary>
public static class WalletWidgets
{
    public static readonly Vector2 ShopCardSize = new(268, 440);

    /// <summary>A balance that changes at once. Only those icons fly to it that are sent to its picture.</summary>
    public static CurrencyBar AddCurrencyBar(this SceneComponent parent, CurrencyType type)
    {
        var pill = parent.AddCurrencyPill(type);
        pill.Icon.Object.Add(new DooberRewardReceiverMono { _rewardType = type });
        return pill.Object.Add(new CurrencyBar
        {
            currencyType = type,
            countTmp = pill.Label,
            useExplicitImage = true,
            currencyImage = pill.Icon,
        });
    }

    /// <summary>A balance that waits for those icons, and counts up when they land.</summary>
    public static CurrencyView AddCurrencyView(this SceneComponent parent, CurrencyType type)
    {
        var pill = parent.AddCurrencyPill(type);
        return pill.Object.Add(new CurrencyView
        {
            _currencyType = type,
            _pointsAllText = pill.Label,
            _icon = pill.Icon,
            _rewardReceiver = pill.Icon.AddRewardReceiver(),
        });
    }

    /// <summary>An upright card that sells one product of the store.</summary>
    public static ShopCard AddShopCard(this SceneComponent parent, string name)
    {
        var card = parent.AddCard(name).Sized(ShopCardSize.X, ShopCardSize.Y);
        var rays = card.AddRays(300).On(Anchor.Top, 0, -140).Hidden();
        var icon = card.AddIcon("Icon", null, 170).On(Anchor.Top, 0, -140);
        var buy = card.AddStorePurchase("Buy").AlongBottom(120, 20, sides: 14);
        buy.buttonTmp!.Size = 40;

        return card.Object.Add(new ShopCard
        {
            _icon = icon,
            _nameText = card.AddLabel("Name", "", TextStyles.Heading with { Size = 30 }).AlongTop(44, 14, sides: 16),
            _countText = card.AddLabel("Count", "", TextStyles.Title).AlongBottom(80, 140, sides: 16),
            _priceText = buy.buttonTmp,
            _purchaseParticle = rays.Object,
            button = buy,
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

    private static CounterPill AddCurrencyPill(this SceneComponent parent, CurrencyType type)
    {
        var pill = parent.AddCounter($"{type} bar", Icons.Of(type)).Sized(200, 76);
        pill.Icon.Sized(76).On(Anchor.Left, 34, 2);
        return pill;
    }
}
