/*
 * Draws one kind of loot's packs and turns a press on one into a sale. Init stores the packs and
 * sets the balance bar, and must come before any press. Refresh fills the buttons then, on
 * enabling and whenever the controller's claims change. Sell leaves payment and daily limits to
 * ShopResourcesController and adds only the icons, sound and vibration.
 */
using static Grimhold.Store.ShopResourcesWorldData;

namespace Grimhold.Store;

/// <summary>The packs of one kind of loot, side by side under the player's balance of it.</summary>
public sealed class ShopResourcesShelf : Element
{
    [Authored] public ShopResourceButton[] shopResourceButtons = [];

    /// <summary>What is bought flies here.</summary>
    [Authored] public LootBar lootBar = null!;

    [Authored] public Label? titleText;

    /// <summary>
    /// Kept from enabling, so that OnDisabled unsubscribes from the same controller that OnEnabled
    /// subscribed to.
    /// </summary>
    private ShopResourcesController? _shop;

    public ShopResourcesData? shopResourcesData { get; private set; }

    public void Init(ShopResourcesData packs)
    {
        shopResourcesData = packs;
        var balance = DataManager.Instance.Get<LootDataContainer>().GetLoot(packs.lootType);
        lootBar.SetBar(packs.lootType, packs.lootType.Icon(), balance, selfSetup: true);
        Refresh();
    }

    public void OnButtonPressed(int offer) => Sell(shopResourcesData!, offer).Forget();

    protected override void OnEnabled()
    {
        _shop = ShopResourcesController.instance;
        _shop?.onClaimsChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => _shop?.onClaimsChanged -= Refresh;

    private void Refresh()
    {
        // Enabling may come before Init, so this does nothing until both the packs and the
        // controller exist.
        if (shopResourcesData is not { } packs || ShopResourcesController.instance is not { } shop) return;

        var name = new LootReward(packs.lootType, 1).GetDisplayName();
        titleText?.Text = name == "" ? LocaHelper.GetText("shop_material") : name;

        foreach (var (offer, button) in shopResourceButtons.Index())
        {
            // Buttons without both an amount and terms are hidden: 4 amounts and 3 terms show
            // offers 0 to 2.
            button.Object.SetActive(offer < shop.OfferCount(packs));
            if (offer >= shop.OfferCount(packs)) continue;

            button.Show(packs.lootType, packs.amounts[offer].Value, shop.ShopResourcesShelfItems[offer]);
            button.SetAvailable(shop.IsAvailable(packs, offer));
        }
    }

    private async Task Sell(ShopResourcesData packs, int offer)
    {
        var shop = ShopResourcesController.instance;
        // False means that no loot was added, so nothing may fly.
        if (!await shop.Sell(packs, offer)) return;

        // The missing-loot screen closes as soon as the loot is there, and takes its counter along.
        var counter = FindAbove<UIScreenBase>() is { IsStaying: false } ? null : lootBar.lootAttractor;
        var icons = shop.ShopResourcesShelfItems[offer].particlesCount;
        UILootDropController.instance.DropLoot(packs.lootType, icons, null, counter, hasDropCountLimit: false);
        Sound.Play(SoundKeys.Coin);
        Haptics.Medium();
    }
}
