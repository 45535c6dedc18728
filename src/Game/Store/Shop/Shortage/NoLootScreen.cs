/*
 * Shows the stock entry that matches the missing loot, then follows the wallet until the price is
 * covered. Without such an entry it closes at once and a toast tells the player instead.
 */
namespace Grimhold.Store;

public interface INoLootScreen : IScreen;

/// <summary>Offers the shelf of the loot that a price lacks, and closes as soon as the player has enough.</summary>
public sealed class NoLootScreen : NoLootScreenBase, INoLootScreen
{
    [Authored] public ShopResourcesShelf shopResourcesShelf = null!;

    protected override void OnOpening()
    {
        base.OnOpening();
        var type = Properties.LootType;
        if (Array.Find(ShopResourcesController.Stock, packs => packs.lootType == type) is not { } stock)
        {
            GiveUp(type);
            return;
        }

        shopResourcesShelf.Init(stock);
        GiveTimeToRead(shopResourcesShelf.Require<Group>());
        Wallets.OnLootValueChanged += OnLootValueChanged;
    }

    /// <summary>
    /// Harmless after GiveUp, which returns before subscribing: removing an absent handler does
    /// nothing.
    /// </summary>
    protected override void OnClosing() => Wallets.OnLootValueChanged -= OnLootValueChanged;

    private void GiveUp(LootType type)
    {
        Log.Info($"World doesn't contain {type} resource!");
        CloseAtOnce();
        Shortage.Tell(type);
    }

    private void OnLootValueChanged(string dataId, LootType type, BigInteger balance)
    {
        if (type != Properties.LootType) return;

        // With a price of 500, a balance of 450 updates the text to 50, and 500 closes the screen.
        if (Missing > 0) ShowMissing();
        else UI_Close();
    }
}
