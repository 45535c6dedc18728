namespace UI.GenericPopup;

/// <summary>A popup that needs no answer: the game stays in view behind it, and it closes by itself.</summary>
public abstract class TimedPopup<TProps> : UIScreen<TProps> where TProps : ScreenPropertiesBase
{
    public override ScreenType ScreenType => ScreenType.Popup;

    public override bool ShowBackground => false;

    /// <summary>A routine and not a tween, since a scene load would stop that and leave the popup standing.</summary>
    protected void CloseAfter(float realSeconds) => Run(WaitAndClose(realSeconds));

    protected override void OnClosing() => StopRoutines();

    private IEnumerator<Wait> WaitAndClose(float realSeconds)
    {
        yield return Wait.RealSeconds(realSeconds);
        UI_Close();
    }
}
