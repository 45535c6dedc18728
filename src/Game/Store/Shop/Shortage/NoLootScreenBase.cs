namespace Grimhold.Store;

/// <summary>What the player is short of, the whole price that is asked, and where.</summary>
public sealed class NoLootScreenProperties(LootType lootType, BigInteger requiredAmount, AnalyticsPlacement placement)
    : ScreenPropertiesBase
{
    public LootType LootType => lootType;

    public BigInteger RequiredAmount => requiredAmount;

    public AnalyticsPlacement Placement => placement;
}

/// <summary>Offers what a price lacks, and a way to the whole shop. The price is tried again when it closes.</summary>
public abstract class NoLootScreenBase : UIScreen<NoLootScreenProperties>
{
    [Authored] public Label _missingText = null!;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly DataManager _dataManager = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected virtual ShopSubMenu ShopMenu => ShopSubMenu.Resource;

    protected virtual float ShopScrollValue => 0;

    protected LootDataContainer Wallets => _dataManager.Get<LootDataContainer>();

    protected BigInteger Missing => Properties.RequiredAmount - Wallets.GetLoot(Properties.LootType);

    public void OpenShop() => _signalBus.Fire(new LootSpendMoreOptionsSignal(ShopMenu, ShopScrollValue));

    protected override void OnOpening()
    {
        TimeManager.Pause(this);
        ShowMissing();
    }

    protected override void OnClosed() => TimeManager.Unpause(this);

    protected void ShowMissing()
    {
        var amount = StringFormats.FormatBigInt(BigInteger.Max(Missing, 0));
        _missingText.Text = LocaHelper.GetText(
            "resupply_need_more", $"{TextHelper.GetSprite(Properties.LootType)}<color=#E03A36>{amount}</color>");
    }
}
