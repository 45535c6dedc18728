namespace Grimhold.Content;

/// <summary>The sheet that introduces a feature.</summary>
public sealed record IntroSheet(PopupFrame Popup, Image Picture, Label Line, TextButton Button);

/// <summary>What calls for the player's attention: badges and introductions.</summary>
public static partial class Widgets
{
    /// <summary>A badge on the corner of its parent, lit by <see cref="UINotific.SetActiveNotific"/>.</summary>
    public static UINotific AddNotific(this SceneComponent parent) =>
        parent.Object.Add(new UINotific { notificObj = parent.AddBadge().Hidden().Object });

    /// <summary>Lets an element swell and shrink a little for as long as it is shown.</summary>
    public static T Pulsing<T>(this T element) where T : Element
    {
        element.Object.Add(new GenericUITweener
        {
            _transitionType = GenericUITweener.UITransitionType.Scale,
            _transitionTriggerType = GenericUITweener.UITransitionTriggerType.OnEnable,
            _startFrom = new Vector3(0.86f),
            _easeType = Ease.InOutSine,
        });
        return element;
    }

    /// <summary>The top of a sheet, where a picture stands in front of turning rays that are cut at its edge.</summary>
    public static Mask AddStage(this Rect body, float height, float raysSize)
    {
        var stage = body.Put("Stage", new Mask()).Sized(840, height);
        stage.AddRays(raysSize);
        return stage;
    }

    /// <summary>Makes a screen a feature's introduction: one picture, a line and a button.</summary>
    /// <param name="buttonCloses">Turn it off for a screen that handles its button itself.</param>
    public static IntroSheet AsIntro(
        this UIScreenBase screen, string titleKey, Sprite? picture, string lineKey, string buttonKey = "ui_okay",
        bool buttonCloses = true)
    {
        var popup = screen.AsPopup(titleKey).Stacked(spacing: 20);
        var stage = popup.Body.AddStage(520, raysSize: 560);
        var image = stage.AddIcon("Picture", picture, 380);
        image.Object.Add(new PopIn { From = 0.3f });

        var line = popup.Body.AddParagraph("Line", lineKey).Sized(800, 220).Fitting(least: 220);
        line.Style = TextStyles.Heading;
        var button = popup.Body.AddButton("Continue", buttonKey).Sized(480, 150);
        if (buttonCloses) button.OnClick.Wire(screen, s => s.UI_Close());
        return new IntroSheet(popup, image, line, button);
    }
}
