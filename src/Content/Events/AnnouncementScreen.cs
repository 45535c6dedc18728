/*
 * Builds the popup that announces the winter weapon and hats: a snowy night scene above a
 * paragraph and one button. Build lays out the widgets and stores in the screen's fields those
 * whose texts start empty, together with the weapon types and the lining share. AddHat returns
 * each card's label and icon with the hat's id, and AddSnow scatters the flakes.
 */
namespace Grimhold.Content;

/// <summary>The announcement of the last world: its weapon and its hats in the snow.</summary>
internal static class AnnouncementScreen
{
    private const WeaponType WinterWeapon = WeaponType.Snowball_Shooter;

    private static readonly int[] WinterHats = [27, 28, 29];

    public static void Build(Level11AnnouncementPopup screen)
    {
        var popup = screen.AsPopup("level_11_promotion_title", height: 1400, closable: false);
        var night = popup.Body.AddImage("Night", Skin.Plate, 0x27408F).AlongTop(760);
        night.LowerColor = 0x9AD4F6;
        var stage = night.Put("Stage", new Mask()).Stretch(2);
        AddSnow(stage);
        stage.AddRays(600).On(Anchor.Top, 0, -200);
        stage.AddIcon("Weapon", Icons.Of(WinterWeapon), 340).On(Anchor.Top, 0, -190)
            .Object.Add(new PopIn { From = 0.3f });
        screen.winterWeaponDpsText = stage.AddLabel("Power", "", TextStyles.Button).On(Anchor.Top, 0, -390);

        // Three cards of 220 with two gaps of 36 take 732 of the 780.
        var row = stage.AddRow("Hats", spacing: 36).Sized(780, 280).At(Anchor.Bottom, 0, 20);
        screen.winterHatsHpTexts = [.. WinterHats.Select(id => AddHat(row, id))];
        screen.liningPercent = Assets.Get<HatTable>().liningPercent;

        // The text begins 20 below the night picture, which is 760 high, and ends 20 above the
        // button, which is 150 high.
        screen.descriptionText = popup.Body.AddParagraph("Description", "").Stretch(20, 780, 20, 170);
        screen.descriptionText.Style = TextStyles.Heading;
        var button = popup.Body.AddButton("Continue", "").Sized(520, 150).At(Anchor.Bottom);
        (screen.closeButton, screen.buttonText) = (button, button.Label);
        (screen.winterWeaponType, screen.rewardWeaponType, screen.rewardWeaponLevel) =
            (WinterWeapon, WeaponType.CommandoBazooka, 2);
    }

    private static Level11ItemData AddHat(Row row, int id)
    {
        var card = row.AddCard("Hat").Sized(220, 270);
        var health = card.AddLabel("Health", "", TextStyles.Heading with { Size = 36 }).AlongBottom(56, 22, sides: 16);
        return new(id, health, card.AddIcon("Icon", Icons.Hat, 170).At(Anchor.Top, 0, -18));
    }

    private static void AddSnow(Mask stage)
    {
        // The fixed seed gives the same snow each time the screen is built.
        var rng = new Rng(seed: 11);
        for (var flake = 0; flake < 36; flake++)
        {
            stage.AddImage("Flake", Skin.Disc, Color.White.WithAlpha(0.35f + 0.5f * rng.Float()))
                .Sized(8 + 14 * rng.Float()).On(new Vector2(rng.Float(), rng.Float()));
        }
    }
}
