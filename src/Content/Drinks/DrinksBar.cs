/*
 * Builds the drinks bar: a toggle, a column with a button for each drink, and a canvas for the
 * flying cans. AddTo makes these parts and hands them to the select panel, while AddItem does the
 * same for the panel of each drink. Body and column start out of sight, and it takes a later
 * switch to show them.
 */
namespace Grimhold.Content;

/// <summary>The drinks on the heads-up display. They unfold downwards, where they cover none of its bars.</summary>
internal static class DrinksBar
{
    public const ButtonColor Paint = ButtonColor.Orange;

    private const float Size = HudLayout.ButtonSize;

    private static readonly TextStyle Small = TextStyles.Caption with { Size = 26, Outline = 4 };

    public static void AddTo(Scene scene)
    {
        var entry = scene.AddToHud(HudSlot.Drinks);
        var body = entry.AddElement("Body").Stretch();
        // Switches off the toggle and the column in one go. The select panel is put on the entry,
        // outside the body, so it stays active meanwhile.
        body.Object.SetActive(false);
        var toggle = body.AddRoundButton("Toggle", Icons.Potion, Paint, Size);

        // The column has no height of its own and aligns to the top, so its buttons run downwards
        // from the lower edge of the body.
        var items = body.Put("Items", new Column { Spacing = 22, Align = Anchor.Top })
            .Sized(Size, 0).On(Anchor.Bottom, 0, -26).Hidden();
        items.Object.Add(new PopIn { From = 0.3f });
        var drinks = Enum.GetValues<PowerUpDrinkType>();
        foreach (var drink in drinks) AddItem(items, drink);

        // The cans fly on a canvas of their own, so they are not cut off when the body or the
        // column is hidden.
        var air = scene.Add("Flying drinks").AddCanvas("Canvas", CanvasOrders.FlyingLoot);
        entry.Add(new PowerUpDrinksSelectPanel
        {
            _body = body.Object,
            _toggleButton = toggle,
            _toggleImage = toggle.AddIcon("Arrow", Icons.ArrowDown, 40).On(Anchor.Bottom, 0, 4).Transform,
            _items = items.Object,
            _particles = air.Add(new DrinksParticleAnimation
            {
                _attractor = entry.Add(new Attractor()),
                _cans = [.. drinks.Select(AddCan)],
            }),
        });

        // The cans are made in the order of the enum values, the same order as the buttons.
        Effect AddCan(PowerUpDrinkType drink) =>
            air.AddEffect(drink.ToString(), Effects.FlyingIcons(Icons.Of(drink)) with { Size = 170 });
    }

    private static void AddItem(Column items, PowerUpDrinkType drink)
    {
        var button = items.AddRoundButton(drink.ToString(), Icons.Of(drink), ButtonColor.Blue, Size);
        button.Icon.On(Anchor.Center, 0, 6).Sized(96);
        // A white tint leaves the colours as they are, so the button does not fade when it is
        // disabled.
        button.DisabledTint = Color.White;

        var ring = button.AddImage("Time left", Skin.Ring).Stretch(-10, -10, -10, -4);
        ring.FillMode = FillMode.Clockwise;
        // Takes the icon's place among the children, which moves the ring from the end of the list
        // to behind the icon.
        ring.Object.SiblingIndex = button.Icon.Object.SiblingIndex;
        var seconds = button.AddLabel("Seconds", "", TextStyles.Amount, Anchor.Right)
            .Sized(90, 60).On(Anchor.Left, -58);
        var count = button.AddImage("Owned", Skin.Disc, Palette.Ink).Sized(44).On(Anchor.BottomRight, -14, 14);

        // The animator gets the same ring and seconds that the panel writes to, so both act on one
        // pair of objects.
        button.Object.Add(new PowerUpDrinkSelectItemPanel
        {
            PowerUpDrinkType = drink,
            _countText = count.AddLabel("Count", "", Small).Stretch(2),
            _timerText = seconds,
            _activateButton = button,
            _activationEffect = button.Rect.AddEffect("Burst", Effects.ScreenBurst),
            _fillImage = ring,
            _runningColor = DrinksContent.ColorOf(drink),
            _timeEndingColor = Palette.Red,
            _animator = button.Object.Add(
                new PowerUpAnimator { _movedRect = button.Icon.Rect, _activeObjects = [ring.Object, seconds.Object] }),
        });
    }
}
