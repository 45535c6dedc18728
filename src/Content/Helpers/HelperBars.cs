/*
 * Builds the row in the HUD that shows the helpers and how long they stay. AddRow makes the empty
 * row, and Add puts a slot for one helper into it, with a face, a time ring and a video offer. The
 * HelperBar it returns holds the parts that change. Its slot is still hidden, so the caller has to
 * show it.
 */
namespace Grimhold.Content;

/// <summary>The faces of the helpers that are out, each in a ring that runs down.</summary>
internal static class HelperBars
{
    private const float Size = HudLayout.StatusHeight;

    private static readonly Gradient TimeLeft = new((0.1f, Palette.Red), (0.3f, Palette.Gold), (0.5f, Palette.Green));

    public static Row AddRow(Scene scene)
    {
        var row = scene.AddToHud(HudSlot.HelperBars).Sized(0, Size)
            .Add(new Row { Spacing = 14, Align = Anchor.Center });
        // The row starts with no width and a height of Size; the fitting leaves that height alone.
        row.Object.Add(new FitSize { FitsHeight = false });
        return row;
    }

    public static HelperBar Add(Row row, HelperType type)
    {
        var slot = row.Rect.AddElement(type.ToString()).Sized(Size);
        slot.Add(new PopIn { From = 0.2f });
        var disc = slot.AddImage("Disc", Skin.Disc, Palette.Ink).Stretch();
        // Later images cover earlier ones. The ring is inset by 4 and the hub by 12, so a band of
        // the ring 8 wide stays visible.
        var ring = disc.AddImage("Time", Skin.Disc).Stretch(4);
        ring.FillMode = FillMode.Clockwise;
        disc.AddImage("Hub", Skin.Disc, Palette.Ink).Stretch(12);
        disc.AddIcon("Face", HelperIcons.Of(type), Size * 0.68f);

        var offer = AddOffer(slot);
        var bar = slot.Add(new HelperBar
        {
            fillerImage = ring,
            fillerGradient = TimeLeft,
            sinScaler = disc.Object.Add(new SinScaler { speed = 10, targetScale = new Vector3(1.1f) }),
            _RVRoot = offer.Object,
            _RVButton = offer,
            _RVFillBarColor = Palette.Orange,
        });
        offer.onPurchaseComplete.Wire(bar, b => b.OnClick());
        slot.Object.SetActive(false);
        return bar;
    }

    /// <summary>The whole face is the button.</summary>
    private static PurchaseButtonRewardedVideo AddOffer(Rect slot)
    {
        // The clear image draws nothing but gives the button its area, 8 larger than the slot all
        // round.
        var area = slot.Put("Extend", new Image { Color = Color.Clear }).Stretch(-8);
        area.AddIcon("Video", Icons.Ads, 54).On(Anchor.BottomRight, -20, 14).Object.Add(new PopIn { From = 0.2f });
        return area.Object.Add(new PurchaseButtonRewardedVideo
        {
            button = area.Pressable(),
            adsPlacementType = AdsPlacementType.HelperExtension,
        });
    }
}
