/*
 * Gives each rarity its look, which Of gathers into one config: a colour, a drawn card, the common
 * plate and a burst effect. Colours and cards sit in static arrays indexed by the rarity's number,
 * so the enum must count up from 0 and have no more values than there are colours. The cards are
 * made once, while a burst template is built anew on each call of Of.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>Each rarity has a colour, a pattern and a number of pips, so any one of the three tells it.</summary>
internal static class RarityLooks
{
    private static readonly Color[] Colors = [0xC3CADF, 0x7FDD62, 0x5DBBFF, 0xBD8CFF, 0xFFC93F, 0xFF6B7D];
    private static readonly Sprite[] Cards = [.. Enum.GetValues<Rarity>().Select(Card)];

    public static GearsGlobalConfig.RarityConfig Of(Rarity rarity) =>
        new(rarity, Colors[(int)rarity], Cards[(int)rarity], Skin.Plate, Burst(rarity));

    /// <summary>Drawn in greys, to be tinted.</summary>
    private static Sprite Card(Rarity rarity) => new(100, 100, canvas =>
    {
        var ground = RoundBox(3, 3, 94, 94, 14);
        canvas.DrawPath(ground, Brush.Gradient(0, 100, Color.White, 0xD6D2E4));
        canvas.Save();
        // The clip keeps the pattern and the dark strip inside the rounded corners. It is lifted
        // before the outline is drawn, or the outer half of that stroke would be cut off.
        canvas.ClipPath(ground, antialias: true);
        foreach (var mark in Pattern(rarity)) canvas.DrawFlat(mark, Palette.Ink, 0.16f);
        canvas.DrawFlat(RoundBox(0, 81, 100, 20, 0), Palette.Ink, 0.8f);
        canvas.Restore();
        canvas.DrawStroke(ground, Palette.Ink, 4);

        // A rarity numbered n gets n + 1 pips, centred on 50. For 2 they stand at 37.5, 50 and
        // 62.5.
        for (var pip = 0; pip <= (int)rarity; pip++)
            canvas.DrawFlat(Star(50 + (pip - (int)rarity / 2f) * 12.5f, 88.5f, 5.6f, 3.4f, tips: 4), Color.White);
    });

    private static IEnumerable<SKPath> Pattern(Rarity rarity)
    {
        var steps = Enumerable.Range(0, 5).Select(step => step * 25f).ToList();
        // Every second row is shifted by half a step: y = 25 gives 25 % 50 / 2 = 12.5, while y =
        // 50 gives 0.
        var spots = steps.SelectMany(x => steps.Select(y => (X: x + y % 50 / 2, Y: y + 12)));
        return rarity switch
        {
            Rarity.Common => [],
            Rarity.Magic => spots.Select(spot => Circle(spot.X, spot.Y, 5)),
            Rarity.Rare => steps.Select(step => Path($"M{step * 1.6f + 15} -5 l-110 110").Stroked(13)),
            Rarity.Epic => steps.Select(step => Path($"M-5 {step + 22} l55 -24 l55 24").Stroked(10)),
            Rarity.Legendary => [Star(50, 43, 85, 24, tips: 12)],
            _ => spots.Select(spot => Star(spot.X, spot.Y, 11, 5)),
        };
    }

    private static SceneObject Burst(Rarity rarity)
    {
        var root = SceneObject.Template($"{rarity} burst");
        Color[] colors = [Colors[(int)rarity], Color.White];
        var (stars, wave) = (Effects.ScreenBurst[0], Effects.ScreenBurst[1]);
        // The with expressions make copies, so the shared ScreenBurst entries keep their own
        // colours. The number of stars rises from 14 at rarity 0 to 44 at rarity 5.
        root.Rect.AddEffect(
            "Burst", stars with { Colors = colors, Burst = 14 + 6 * (int)rarity }, wave with { Colors = colors });
        return root;
    }
}
