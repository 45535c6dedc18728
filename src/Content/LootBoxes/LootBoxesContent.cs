/*
 * Hooks the loot boxes into the game: it registers their screens, puts an UnopenedLootBox into the
 * core scene, and fills two shop sections, one for each setting of skip-its. Each section leaves
 * its first card in its own field of the shop.
 */
namespace Grimhold.Content;

/// <summary>The loot boxes: their cards in the shop, their opening and their drop rates.</summary>
public sealed class LootBoxesContent : IFeatureContent
{
    public void RegisterAssets() => LootBoxScreens.Register();

    public void AddToCoreScene(Scene scene) => scene.Add("Unopened loot box").Add<UnopenedLootBox>();

    public void Connect(Scene scene)
    {
        var shop = scene.Find<ShopMenuController>()!.shop;
        scene.AddShopSection(ShopSection.StoreLootBoxes, section =>
            shop._originalLootboxCard = LootBoxCards.Fill(section, shop, withSkipIts: false));
        scene.AddShopSection(ShopSection.LootBoxes, section =>
            shop._skipItsAlternativeLootboxCard = LootBoxCards.Fill(section, shop, withSkipIts: true));
        // The card is read whenever the function is called, not captured here.
        shop.SetNotice(ShopSubMenu.Base, () => shop.SkipItsAlternativeLootboxCard.IsFreeBoxDue);
    }
}
