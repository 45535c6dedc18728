/*
 * Fills two shop sections. FillPacks lays out the gem packs under a no-ads banner; FillFreeGems
 * builds a winding ladder of steps, with a reset timer above and one claim button beneath. Both
 * build objects and hand them to components such as ShopGemsButton and ShopFreeGemsView.
 * FillFreeGems needs the section's heading, which ShopLayout adds before it runs the fill.
 */
namespace Grimhold.Content;

/// <summary>The gem packs and the ladder of free gems.</summary>
internal static class GemSections
{
    private const int RowLength = ShopFreeGemBar.DaisyRowButtonCount;

    private static readonly Vector2 StepSize = new(208, 168);
    /// <summary>
    /// Shares the width left over among the gaps: four steps to a row would leave (1000 - 832) / 3
    /// = 56. RowLength must be above 1, and five steps would already be wider than the section.
    /// </summary>
    private static readonly float StepGap = (ShopSection.Width - RowLength * StepSize.X) / (RowLength - 1);

    public static void FillPacks(Column section)
    {
        section.AddRemoveAdsPanel();
        foreach (var places in Enumerable.Range(0, GemPacks.Count).Chunk(3))
        {
            var row = section.AddCardRow("Packs");
            foreach (var place in places) row.AddGemPack(place);
        }
    }

    public static ShopGemsButton AddGemPack(this Row row, int amountID)
    {
        // amountID counts from 0, the name and the heap from 1: pack 0 is "Gem pack 1" with one
        // gem.
        var goods = row.AddGoodsCard($"Gem pack {amountID + 1}", Palette.Violet);
        goods.Stage.AddHeap(Icons.Gem, amountID + 1);

        var buy = goods.Card.AddFootButton(ButtonColor.Violet);
        var purchase = buy.Object.Add(new ShopPurchaseButton { priceText = buy.Label });
        buy.OnClick.Wire(purchase, p => p.PurchaseProduct());
        return goods.Card.Object.Add(
            new ShopGemsButton { amountID = amountID, amountText = goods.Caption, purchaseButton = purchase });
    }

    public static void AddRemoveAdsPanel(this Column parent)
    {
        var banner = parent.AddNoAdsBanner();
        banner.Require<ListCard>().Title.Stretch(172, 24, 150, 30);
        // The panel sits on the column, not on the banner it is handed, so hiding the banner does
        // not switch the panel off.
        parent.Object.Add(new RemoveAdsPanel { shouldDisplayRemoveAdsPanel = banner.Object });
    }

    public static void FillFreeGems(Column section, ShopUICanvas shop)
    {
        var heading = section.Heading();
        heading.AddIcon("Clock", Icons.Clock, 60).At(Anchor.Right, -240, 2);
        var timer = heading.AddLabel("Reset", "", TextStyles.Amount).Sized(210, 70).At(Anchor.Right, -26, 2);

        // Builds at least one full row, even if the config lists fewer amounts.
        var steps = Math.Max(RowLength, ConfigManager.Instance.Get<DaisyChainConfig>().GemAmounts.Length);
        var (rows, bars) = (new List<SceneObject>(), new List<ShopFreeGemBar>());
        foreach (var places in Enumerable.Range(0, steps).Chunk(RowLength))
        {
            // Read before this row is added, so the second, fourth and later even rows run back. A
            // short last row then starts where the row above ended: with four to a row, step 5
            // sits under step 4.
            var runsBack = rows.Count % 2 == 1;
            var row = section.AddRow("Steps", StepGap, runsBack ? Anchor.TopRight : Anchor.TopLeft)
                .Sized(ShopSection.Width, StepSize.Y + 26);
            row.IsReversed = runsBack;
            rows.Add(row.Object);
            bars.AddRange(places.Select(place => AddStep(row, place)));
        }

        var foot = section.AddRow("Foot").Sized(ShopSection.Width, PurchaseWidgets.Size.Y);
        var claim = foot.AddVideoPurchase("Claim", AdsPlacementType.ShopFreeGems).Sized(480, PurchaseWidgets.Size.Y);

        // A ticket is worth more than any step.
        claim.skipItView!.Object.Destroy();
        // Cleared so that the purchase widget keeps no reference to the destroyed object.
        claim.skipItView = null;
        claim.analyticsPlacement = new(Placement.rv, AdsPlaces.shopFreeGems);
        claim.onPurchaseComplete.Wire(shop, s => s.CollectFreeGems());

        section.Object.Add(new ShopFreeGemsView
        {
            _shopFreeGemBars = [.. bars],
            _daisyRows = [.. rows],
            _daisyResetTimer = timer,
            claimButton = claim,
            soldOutObj = foot.AddLabel("Sold out", "shop_all_claimed", TextStyles.Amount).Sized(900, 80).Object,
        });
    }

    private static ShopFreeGemBar AddStep(Row row, int index)
    {
        const float arrow = 52;

        var step = row.AddCard($"Step {index + 1}").Sized(StepSize.X, StepSize.Y);
        step.AddIcon("Gem", Icons.Gem, 92).At(Anchor.Top, 0, -14);
        // A step gets arrows for three directions, since the ladder can lead right, left in a row
        // that runs back, or down at a row's end.
        return step.Object.Add(new ShopFreeGemBar
        {
            bgImg = step,
            amountText = step.AddLabel("Amount", "", TextStyles.Heading).AlongBottom(54, 16, sides: 16),
            claimedMark = step.AddIcon("Claimed", Icons.Check, 92).At(Anchor.Top, 0, -14).Object,
            linkRight = step.AddIcon("Right", Icons.ArrowRight, arrow).On(Anchor.Right, StepGap / 2).Object,
            linkLeft = step.AddIcon("Left", Icons.ArrowLeft, arrow).On(Anchor.Left, -StepGap / 2).Object,
            linkDown = step.AddIcon("Down", Icons.ArrowDown, arrow).On(Anchor.Bottom, 0, -20).Object,
            uINotific = step.AddNotific(),
            claimedColor = 0xB8E8A8,
            finalColor = 0xFFE08A,
        });
    }
}
