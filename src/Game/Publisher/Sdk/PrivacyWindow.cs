namespace Grimhold.Publisher;

/// <summary>Says that the recorded events never leave the machine, and lets the player delete them.</summary>
public sealed class PrivacyWindow : SdkWindow
{
    [Authored] public Button Delete = null!;

    public void DeleteEvents()
    {
        ZentarKit.DeleteEvents();
        Delete.Interactable = false;
    }
}
