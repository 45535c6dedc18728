/*
 * Lays out the hero's bench: a plate with the held weapon, its level and a hint, in the body of an
 * upgrade sheet. AsBench has to come first, because the plate goes into the popup that it returns.
 */
namespace Grimhold.Content;

/// <summary>The screen of the bench that trains the hero.</summary>
internal static class HeroBenchScreen
{
    private const float HeadHeight = 150;

    public static void Build(HeroNewUpgradePopup screen)
    {
        // Only rows of the hero's station count, so the number follows the table.
        var rows = Assets.Get<UpgradeTable>().subs.Count(row => row.station == UpgradeUIType.Hero);
        var popup = screen.AsBench("bench_hero", UpgradeUIType.Hero, HeadHeight, rows);

        // The weapon's level is what opens the locks below.
        var head = popup.Body.AddImage("Weapon", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(HeadHeight - 10, sides: 4);
        var icon = head.AddIcon("Icon", null, 124).At(Anchor.Left, 26);
        screen.HeldWeapon = [head.Object.Add(new WeaponPortrait { Icon = icon })];
        screen.UpgradeGroupView.CurrentLevel = head.AddLabel("Level", "", TextStyles.Amount).AlongLeft(150, 156);

        // The level's label ends at 156 + 150 = 306, so the hint starts 20 units after it.
        var hint = head.AddParagraph("Hint", "bench_hero_hint", Anchor.Left).Stretch(326, 12, 24, 12);
        (hint.Color, hint.Size) = (Palette.Cream, 30);
    }
}
