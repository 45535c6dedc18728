/*
 * Builds the shelves of loot and the upgrade cards. AddShelf makes a heading with a coin balance
 * and one pack for each entry of HeapSizes, and each pack keeps a reference to its shelf.
 * FillUpgrades makes a card for each upgrade of ShopUpgradesController, which must exist by then;
 * ShopContent adds it to the core scene.
 */
namespace Grimhold.Content;

/// <summary>What the shop sells for gems: the world's loot, and the three upgrades.</summary>
internal static class ShelfSections
{
    /// <summary>
    /// Icons in each pack's heap. The length sets how many packs a shelf has, and the position
    /// becomes the pack's iD.
    /// </summary>
    private static readonly int[] HeapSizes = [1, 3, 6];

    /// <summary>
    /// Indexed by the number of the ShopUpgradeType, so the order must follow the enum; a value
    /// above 2 would be out of range.
    /// </summary>
    private static readonly (Sprite Icon, Color Ground)[] UpgradeLooks =
        [(Icons.Blast, Palette.Orange), (Icons.Heart, Palette.Teal), (Icons.Magnet, Palette.Sky)];

    public static void FillShelves(Column section)
    {
        // Coins come last: a bench whose price is too high leads to the bottom of the page.
        (section.Spacing, section.IsReversed) = (44, true);
        // The page receives a single shelf, built hidden.
        section.Object.Add(new ShopResourcesPage { shelfObject = section.AddShelf().Hidden() });
    }

    public static ShopResourcesShelf AddShelf(this SceneComponent parent)
    {
        var stack = parent.AddStack("Shelf");
        // The title is empty at this point, but the heading must be made before the loot bar can
        // be placed in it.
        var shelf = stack.Object.Add(new ShopResourcesShelf { titleText = stack.AddShopHeading("") });
        shelf.lootBar = stack.Heading().AddLootBar(LootType.Coin_1).Sized(220, 72).At(Anchor.Right, -14);

        var row = stack.AddCardRow("Packs");
        shelf.shopResourceButtons = [.. HeapSizes.Select((heap, offer) => AddPack(row, shelf, offer, heap))];
        return shelf;
    }

    public static void FillUpgrades(Column section)
    {
        var (row, controller) = (section.AddCardRow("Cards", 470), ShopUpgradesController.instance);
        foreach (var upgrade in controller.shopUpgrades)
        {
            var type = upgrade.shopUpgradeType;
            var (icon, ground) = UpgradeLooks[(int)type];
            var (card, stage, caption) = row.AddGoodsCard($"{type} upgrade", ground);
            stage.AddIcon("Icon", icon, 156).At(Anchor.Center, 0, 22);
            caption.AlongBottom(104, 8, sides: 12).Style = TextStyles.Amount with { Size = 38 };

            var buy = card.AddFootButton(ButtonColor.Green);
            buy.OnClick.Add(() => controller.Upgrade(type));
            // The description key is the enum's name in lower case, so a value called Speed would
            // look up "l_speed"; renaming a value changes its key.
            card.Object.Add(new ShopUpgradeButton
            {
                shopUpgrade = upgrade,
                descriptionLocalizedKey = $"l_{type}".ToLowerInvariant(),
                bonusText = caption,
                priceText = buy.Label,
                button = buy,
                uINotific = buy.AddNotific(),
                UpgradeFX = stage.AddEffect("Burst", Effects.ScreenBurst),
            });
        }
    }

    private static ShopResourceButton AddPack(Row row, ShopResourcesShelf shelf, int offer, int heap)
    {
        var goods = row.AddGoodsCard($"Pack {offer + 1}", Palette.Sky);
        var buy = goods.Card.AddFootButton(ButtonColor.Green);
        // The heap is made without a sprite, and its images go to the button along with the
        // labels.
        var pack = goods.Card.Object.Add(new ShopResourceButton
        {
            iD = offer,
            shopResourcesShelf = shelf,
            resourcesText = goods.Caption,
            priceText = buy.Label,
            images = goods.Stage.AddHeap(null, heap),
            button = buy,
            uINotific = buy.AddNotific(),
        });
        buy.OnClick.Wire(pack, p => p.OnPressed());
        return pack;
    }
}
