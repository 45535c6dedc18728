namespace UI.GenericPopup;

public interface IFadePanel : IScreen;

/// <summary>How many seconds the fade takes each way.</summary>
public sealed class FadePopupProperties : ScreenPropertiesBase
{
    public const float UsualDuration = 0.15f;

    public float ShowDuration = UsualDuration;
    public float HideDuration = UsualDuration;
}

/// <summary>Hides a change of scenes. The fading is done by its <see cref="FadePopupTransition"/>.</summary>
public sealed class FadePanel : UIScreen<FadePopupProperties>, IFadePanel
{
    public float ShowDuration => Properties?.ShowDuration ?? FadePopupProperties.UsualDuration;

    public float HideDuration => Properties?.HideDuration ?? FadePopupProperties.UsualDuration;

    protected override void OnOpening() => Properties ??= new FadePopupProperties();
}
