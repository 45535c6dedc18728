namespace Grimhold.Store;

/// <summary>One pack of a shelf. A daily pack that has been taken counts down in place of its price.</summary>
public sealed class ShopResourceButton : Element
{
    /// <summary>Its place on the shelf, from 0.</summary>
    [Authored] public int iD;

    [Authored] public ShopResourcesShelf shopResourcesShelf = null!;
    [Authored] public Label resourcesText = null!;
    [Authored] public Label priceText = null!;

    /// <summary>A heap of the loot's icon, which grows with the pack.</summary>
    [Authored] public Image[] images = [];

    [Authored] public Button button = null!;
    [Authored] public UINotific uINotific = null!;

    private bool _isDaily;

    public void OnPressed() => shopResourcesShelf.OnButtonPressed(iD);

    public void Show(LootType lootType, BigInteger amount, ShopResourcesShelfItem item)
    {
        _isDaily = item.usesTimer;
        foreach (var image in images) image.Sprite = lootType.Icon();
        resourcesText.Text = StringFormats.FormatBigInt(amount);
        priceText.Text = item.price == 0
            ? LocaHelper.GetText("l_free")
            : $"{TextHelper.GetSprite(LootType.Gem_1)}{item.price.OnScreen("N0")}";
    }

    public void SetAvailable(bool isAvailable)
    {
        button.Interactable = isAvailable;
        uINotific.SetActiveNotific(isAvailable && _isDaily);
    }

    protected override void OnLateUpdate()
    {
        if (!button.Interactable && ShopDay.instance is { } day) priceText.SetTimeLeft(day.TimeLeft);
    }
}
