namespace Grimhold.Content;

/// <summary>The parts that introduce a newly unlocked button or widget.</summary>
public static class IntroWidgets
{
    /// <summary>
    /// Fills its parent with the introduction of a button of the heads-up display. Say which one it is with the flags
    /// of the result, and listen to its <see cref="ButtonIntro.button"/>. For the drink selector, also place the hand.
    /// </summary>
    public static ButtonIntro AddButtonIntro(
        this SceneComponent parent, Sprite icon, ButtonColor color = ButtonColor.Blue)
    {
        const float size = 104;

        var dimmer = parent.Put("Introduction", new Image { Color = Color.White.WithAlpha(0) }).Stretch();
        var dimming = dimmer.AddImage("Dimming", null, Palette.Night).Stretch().Object.Add<Group>();
        var burst = dimmer.Rect.AddEffect("Burst", Effects.ScreenBurst);
        var button = dimmer.AddRoundButton("Button", icon, color, size);

        // It takes no presses on its way, but should not look refused.
        (button.Face.DisabledSprite, button.DisabledTint) = (button.Face.Sprite, Color.White);

        var hand = dimmer.Rect.AddElement("Hand");
        hand.AddIcon("Picture", Icons.Hand, 130).At(Anchor.Center, 10, -10).Object.Add(Beckoning());

        return dimmer.Object.Add(new ButtonIntro
        {
            uiElement = button.Rect,
            button = button,
            buttonImage = button.Face,
            blocker = dimmer,
            tutorialBg = dimming,
            tutorialHand = hand.Object,
            _particleSystem = burst,
            initialScale = new(8),
            targetScale = new(3),
        });
    }

    /// <summary>Lets a widget spring up with a burst of stars, at <see cref="WidgetIntro.PlayWidgetIntro"/>.</summary>
    public static WidgetIntro AddWidgetIntro(this Element widget) => widget.Object.Add(new WidgetIntro
    {
        _objectTransform = widget.Rect,
        _introVfx = SceneObject.Template("Intro").Rect.AddEffect("Burst", Effects.ScreenBurst).Object,
    });

    /// <summary>The motion of a hand that asks for a press.</summary>
    internal static UIAnimation Beckoning() => new()
    {
        Duration = 0.45f,
        IgnoreTimeScale = true,
        Animations =
        [
            new()
            {
                scaleStart = Vector3.One, scaleEnd = new(0.82f), EaseType = Ease.InOutSine,
                LoopCount = Tween.Endless, LoopType = LoopMode.ToAndFro,
            },
        ],
    };
}
