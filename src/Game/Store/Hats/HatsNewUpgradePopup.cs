namespace Grimhold.Store;

/// <summary>The screen of the hat station.</summary>
public interface IHatsNewUpgradePopup : IScreen;

/// <summary>Sells the next hat, and the health that each one unlocks.</summary>
public sealed class HatsNewUpgradePopup : BenchScreen, IHatsNewUpgradePopup
{
    /// <summary>Each shows the hat on the hero's head.</summary>
    [Authored] public List<HatPortrait> WornHat = [];

    [Authored] public HatPortrait NextHat = null!;

    protected override NewUpgradeGroupConfig Group => NewUpgradeController.Instance.HatsUpgrades;

    protected override void OnOpening()
    {
        UpgradeGroupView.MainUpgradeElement?.UpgradePopupWindow?.OnClose();
        HatsController.instance.OnHatsChanged += OnGroupRefreshed;
        base.OnOpening();
    }

    protected override void OnClosing() => HatsController.instance?.OnHatsChanged -= OnGroupRefreshed;

    protected override void OnGroupRefreshed()
    {
        var hats = HatsController.instance;
        WornHat.ForEach(portrait => portrait.Show(hats.currSkinData));
        NextHat.Show(hats.GetDataByID(Group.MainLevel));

        // The view lists only what the smaller upgrades cost, and at first none of them is on sale.
        UpgradeGroupView.CreateNeededCurrencies([LootType.Coin_1]);
    }
}

/// <summary>A hat's picture and name.</summary>
public sealed class HatPortrait : SceneComponent
{
    [Authored] public Image Icon = null!;
    [Authored] public Label Name = null!;

    /// <summary>Without a hat it shows the hero as he is.</summary>
    public void Show(SkinData? hat)
    {
        Icon.Sprite = hat is null ? ShopSkinsController.instance.currShopSkin?.icoSprite : hat.icoSprite;
        Name.Text = LocaHelper.GetText(hat?.nameKey ?? "hat_none");
    }
}
