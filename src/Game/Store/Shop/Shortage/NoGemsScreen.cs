namespace Grimhold.Store;

public interface INoGemsScreen : IScreen;

/// <summary>Offers three gem packs to a player who is short of gems. Any purchase closes it.</summary>
public sealed class NoGemsScreen : NoLootScreenBase, INoGemsScreen
{
    [Authored] public List<ShopGemsButton> shopGemsButtons = [];

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    protected override ShopSubMenu ShopMenu => ShopSubMenu.Store;

    protected override void OnOpening()
    {
        base.OnOpening();
        _iapPurchaseManager.OnPurchaseComplete += OnPurchaseComplete;

        // The two smallest packs that cover the price, and always the largest.
        var (first, count) = (0, shopGemsButtons.Count);
        while (first < count - 3 && GemPacks.OnSale(first).Gems < Properties.RequiredAmount) first++;

        foreach (var (place, pack) in shopGemsButtons.Index())
            pack.Object.SetActive(place == first || place == first + 1 || place == count - 1);
    }

    protected override void OnClosing() => _iapPurchaseManager.OnPurchaseComplete -= OnPurchaseComplete;

    private void OnPurchaseComplete(string productId) => UI_Close();
}
