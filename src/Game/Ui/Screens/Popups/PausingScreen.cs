namespace Grimhold.Ui;

/// <summary>A screen that pauses the game and holds off the coffee break while it is open.</summary>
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
