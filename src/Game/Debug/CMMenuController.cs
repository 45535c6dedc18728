namespace Grimhold.Debug;

/// <summary>Stand-in for the cheat menu: its switches are off, and it shows nothing while it is open.</summary>
public static class CMMenuController
{
    static CMMenuController() => Statics.OnNewRun(() => (isOnGreenLevel, IsMenuActive) = (false, false));

    /// <summary>Plays the test world in place of any other.</summary>
    public static bool isOnGreenLevel { get; set; }

    /// <summary>The gate of the debug console, which players do not pass.</summary>
    public static bool IsAllowed => App.IsDevelopment;

    public static bool IsMenuActive { get; private set; }

    public static void SetActiveMenu(bool value) => IsMenuActive = value && IsAllowed;
}
