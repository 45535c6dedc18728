namespace Grimhold.Progression;

/// <summary>A screen to linger on: while it is open the game stands still, and no coffee break is offered.</summary>
public abstract class PausingScreen : UIScreen
{
    private static readonly HashSet<PausingScreen> OpenScreens = [];

    static PausingScreen() => Statics.OnReset(OpenScreens.Clear);

    public void Hide() => UI_Close();

    protected override void OnOpening()
    {
        Time.Pause(this);
        OpenScreens.Add(this);
        InterstitialController.instance?.RegisteredPopup = true;
    }

    protected override void OnClosed()
    {
        Time.Release(this);
        OpenScreens.Remove(this);
        InterstitialController.instance?.RegisteredPopup = OpenScreens.Count > 0;
    }
}
