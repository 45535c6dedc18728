namespace Grimhold.Ui;

/// <summary>An image and what it shows while its button can, and cannot, be used.</summary>
public sealed record SpriteSwitchData(Image targetImage, Sprite? activeSprite, Sprite? dActiveSprite);

/// <summary>Changes everything about a button between its usable and its idle look.</summary>
public sealed class ButtonActiveSwitch : SceneComponent
{
    [Authored] public SpriteSwitchData[] spriteSwitchDatas = [];

    /// <summary>Shown while it is active.</summary>
    [Authored] public SceneObject[] aObjects = [];

    /// <summary>Shown while it is not.</summary>
    [Authored] public SceneObject[] dObjects = [];

    [Authored] public UINotific? uINotific;
    [Authored] public Button? button;

    public void SetActiveButton(bool value)
    {
        foreach (var (image, active, idle) in spriteSwitchDatas) image.Sprite = value ? active : idle;
        foreach (var shown in aObjects) shown.SetActive(value);
        foreach (var shown in dObjects) shown.SetActive(!value);
        uINotific?.SetActiveNotific(value);
        button?.Interactable = value;
    }
}
