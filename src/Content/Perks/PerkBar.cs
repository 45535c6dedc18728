/*
 * Fills the perk bar's slot on the heads-up display. AddTo lays out the experience bar with its
 * level disc and star, sets a row of shield charges to the right of it, and hands the parts to two
 * view components. ProtectiveShieldView sits on the row and takes the items made by AddCharge,
 * while RogueliteProgressBar sits on the slot itself.
 */
namespace Grimhold.Content;

/// <summary>The run on the heads-up display: its level, the way to the next perk, and the shield's charges.</summary>
internal static class PerkBar
{
    private const int MostCharges = 3;
    private const float ChargeSize = 48;

    public static void AddTo(Rect entry)
    {
        var bar = entry.Sized(400, 44).AddBar("Experience", Palette.Violet, fill: 0, height: 26).Sized(400, 26);
        var disc = bar.AddImage("Level", Skin.RoundButton(Palette.Violet)).Sized(60).On(Anchor.Left, -12, -3);
        var perk = bar.AddIcon("Perk", Icons.Star, 50).On(Anchor.Right, 6, 2);
        var sparks = bar.Filling.Rect.AddEffect("Sparks", Effects.IconLanding);
        sparks.Object.Rect.On(Anchor.Left);

        // On places the row by its centre, hence the added half width: 44 + 144 / 2 = 116. Its
        // left edge is then 44 past the bar's end, clear of the star, which reaches 6 + 25 = 31.
        var charges = bar.AddRow("Shield", spacing: 0, Anchor.Left).Sized(MostCharges * ChargeSize, ChargeSize)
            .On(Anchor.Right, 44 + MostCharges * ChargeSize / 2);
        charges.Object.Add(new ProtectiveShieldView
        {
            _shieldFillItems = [.. Enumerable.Range(1, MostCharges).Select(number => AddCharge(charges, number))],
        });

        entry.Add(new RogueliteProgressBar
        {
            _fillImage = bar.Filling,
            _expText = disc.AddLabel("Number", "", TextStyles.Caption).Stretch(6, 2, 6, 12),
            _expGrowVFX = sparks,
            _progressBarGlowVFX = perk.Rect.AddEffect("Glint", Effects.PerkGlint),
        });
    }

    private static ProtectiveShieldItemView AddCharge(Row row, int number)
    {
        var icon = Icons.Of(RogueliteBuffType.ProtectiveShield);
        var empty = row.AddIcon($"Charge {number}", icon, ChargeSize).Hidden();
        empty.Color = Palette.Ink.Faded(0.55f);
        // A child of the faded icon and equally large, so it hides along with it, and the faded
        // one shows through wherever the clockwise fill is incomplete.
        var full = empty.AddIcon("Full", icon, ChargeSize);
        full.FillMode = FillMode.Clockwise;

        return empty.Object.Add(new ProtectiveShieldItemView
        {
            _shieldFillImage = full,
            _enabledParticle = empty.Rect.AddEffect("Ready", Effects.IconLanding),
            _destroyedParticle = empty.Rect.AddEffect("Used", Effects.SpilledIcons(icon) with { Burst = 1 }),
        });
    }
}
