/*
 * Builds the contents of a ChestOpeningView and stores in its fields the parts it has to drive.
 * Build lays them from back to front: curtain, rays, chest, cards, then the texts and end buttons.
 * Taps on the curtain, on Skip and on Collect go back to the view as Skip, SkipAll and Hide.
 */
namespace Grimhold.Content;

/// <summary>The dark stage on which a gear chest opens, with the places of its cards above it.</summary>
internal static class ChestOpeningScreen
{
    private const float CardSize = 220;
    private const float ChestY = -330;

    public static void Build(ChestOpeningView screen)
    {
        var stage = screen.Object.Rect;
        // The curtain goes in first so that it lies behind the rest, and the negative inset
        // carries it 400 past each edge. As it is also a button, its scale and tint are set so
        // that pressing or disabling it does not alter the backdrop.
        var curtain = stage.Put("Curtain", new Image { Color = Palette.Night }).Stretch(-400);
        screen.SkipButton = curtain.Object.Add(new Button { PressedScale = 1, DisabledTint = Color.White });
        screen.SkipButton.OnClick.Wire(screen, it => it.Skip());
        screen.Object.Add(new CloseScreenOnWorldRestart());

        stage.AddRays(1300).On(Anchor.Center, 0, ChestY);
        var pedestal = stage.AddElement("Pedestal").Sized(480).On(Anchor.Center, 0, ChestY);
        screen.ChestIcon = pedestal.AddIcon("Chest", null, 480);
        screen.BeforeOpenFX = [pedestal.AddEffect("Sparks", Effects.ScreenBurst)];
        screen.OpenFX =
            [pedestal.AddEffect("Burst", Effects.ScreenBurst), pedestal.AddEffect("Confetti", Effects.ScreenConfetti)];

        // Four cards take 4 x 220 = 880 of the 940, which leaves 60 for three gaps. Two rows with
        // their spacing take 504 of the 600; a third would not fit.
        var grid = stage.AddGrid("Cards", columns: 4, CardSize).On(Anchor.Center, 0, 440).Sized(940, 600);
        (grid.Align, grid.Spacing) = (Anchor.Center, new Vector2(Widgets.Gap, 64));
        // Lets taps on the cards through to the curtain behind them.
        screen.GridLayoutCanvas = grid.Object.Add(new Group { CatchesInput = false });
        screen.LootVisuals = [AddCard(grid)];

        screen.TapToOpenText = stage.AddLabel("Tap", "gear_tap_to_open", TextStyles.Title)
            .Sized(900, 100).On(Anchor.Center, 0, 160).Object;
        screen.SkipAllButton = AddEndButton(stage, "Skip", "gear_skip", ButtonColor.Blue).Sized(340, 120);
        screen.SkipAllButton.OnClick.Wire(screen, it => it.SkipAll());
        screen.CollectButton = AddEndButton(stage, "Collect", "gear_collect", ButtonColor.Green).Sized(480, 150);
        screen.CollectButton.OnClick.Wire(screen, it => it.Hide());
        screen.CollectButton.Object.Add(new PopIn());
    }

    /// <summary>
    /// Both end buttons share one spot, so they would overlap if shown together.
    /// </summary>
    private static TextButton AddEndButton(Rect stage, string name, string text, ButtonColor color)
    {
        var button = stage.AddButton(name, text, color).On(Anchor.Center, 0, -740);
        button.Object.Add<EscapeAnswer>();
        return button;
    }

    /// <summary>
    /// The grid positions the outer place, while MovingObject is the card inside it, so moving the
    /// card does not disturb the layout. The title hangs below the card, from 2 to 46 under its
    /// edge, within the row spacing of 64.
    /// </summary>
    private static ChestLootVisual AddCard(Grid grid)
    {
        var place = grid.Rect.AddElement("Place");
        var card = place.AddElement("Card").Sized(CardSize);
        var visual = place.Add(new ChestLootVisual
        {
            MovingObject = card.Transform,
            SoftCard = AddMoney<SoftIconReplacer>(card, "Coins"),
            HardCard = AddMoney<HardIconReplacer>(card, "Gems"),
            GearCard = card.AddGearCard("Gear", CardSize),
            TextAmount = card.AddLabel("Amount", "", TextStyles.Amount).AlongBottom(56, 10, sides: 14),
            Title = card.AddLabel("Title", "", TextStyles.Caption).AlongBottom(44, -46),
        });

        var mark = card.AddImage("New", Skin.Plate, Palette.Red).Sized(130, 48).On(Anchor.Top);
        mark.AddLabel("Text", "gear_new", TextStyles.Caption).Stretch(10, 2, 10, 4);
        visual.NewParent = mark.Object;
        return visual;
    }

    /// <summary>
    /// The slot starts without a picture; the component put on its icon is what tells coins from
    /// gems.
    /// </summary>
    private static SceneObject AddMoney<TIcon>(Rect card, string name) where TIcon : SceneComponent, new()
    {
        var slot = card.AddSlot(name, null).Sized(CardSize);
        slot.Icon.Object.Add<TIcon>();
        return slot.Object;
    }
}
