namespace Grimhold.Content;

/// <summary>The indicators: a pin with a picture, whose tip points the way.</summary>
internal static class EdgeArrows
{
    private const float Size = 176;

    /// <summary>Half a pin more than the display at each edge. Pins go around the columns of buttons.</summary>
    private static readonly Padding KeepClear = new(92, 460, 92, 230);

    /// <summary>Stays near the short radius for long, as an ellipse does.</summary>
    private static readonly Curve Ring = Curve.Smooth((0, 0), (0.5f, 0.15f), (0.8f, 0.5f), (1, 1));

    public static void AddTo(CanvasMain main)
    {
        var ring = main.Put("Indicators", new UIIndicatorsController { distCurve = Ring, keepClear = KeepClear });
        ring.Stretch().Object.SiblingIndex = 0;

        var (gold, green, orange, red) =
            (Pin(Palette.Gold), Pin(Palette.Green), Pin(Palette.Orange), Pin(Palette.Red));
        ring.indicators =
        [
            Add(ring, IndicatorType.Generic, gold, Icons.Star),
            Add(ring, IndicatorType.Chest, gold, Icons.Chest, reach: 30),
            Add(ring, IndicatorType.WeaponUpgrade, green, Icons.Upgrade, reach: 45),
            Add(ring, IndicatorType.HatsUpgrade, green, Icons.Hat, reach: 30),
            Add(ring, IndicatorType.HelpersUpgrade, green, Icons.Helper, reach: 30),
            Add(ring, IndicatorType.AdsHelper, Pin(Palette.Violet), Icons.Helper, reach: 45),
            Add(ring, IndicatorType.DeathLootDrop, Pin(Palette.Sky), Icons.Backpack),
            GraveContent.WithFreeMark(Add(ring, IndicatorType.ReviveLoot, Pin(Palette.Teal), Icons.Grave)),
            Add(ring, IndicatorType.PowerUpDrink, orange, Icons.Of(PowerUpDrinkType.Fire), reach: 20),
            Add(ring, IndicatorType.BossAttack, red, Icons.Boss),
            Add(ring, IndicatorType.FlyingBox, red, Icons.Gift),
        ];
    }

    /// <param name="reach">Metres from which it calls. What a world has several of, or always, calls only nearby.</param>
    private static UIIndicator Add(
        UIIndicatorsController ring, IndicatorType type, Sprite pin, Sprite icon, float reach = 150)
    {
        var body = ring.AddImage(type.ToString(), pin).Sized(Size).On(Anchor.Center).Hidden();
        return body.Object.Add(new UIIndicator
        {
            indicatorType = type,
            maxShowDistance = reach,
            spacing = 130,
            Icon = body.AddIcon("Icon", icon, 74).On(Anchor.Center),

            // The camera shows 5 m to each side of the hero.
            fadeDistanceRange = new(5, 6.5f),
        });
    }

    private static Sprite Pin(Color color) => new(100, 100, canvas =>
    {
        var body = Shape.Circle(50, 50, 29).With(Shape.Polygon((50, 6), (70, 30), (30, 30)));
        canvas.DrawSolid(body, color, outline: 6, rounding: 2, lip: 0);
        canvas.DrawCircle(50, 50, 24, Brush.Fill(Palette.Cream));
    });
}
