namespace Grimhold.Debug;

/// <summary>Stand-in for the cheat menu: its switches are off.</summary>
public static class CMMenuController
{
    static CMMenuController() => Statics.OnNewRun(() => isOnGreenLevel = false);

    /// <summary>Plays the test world in place of any other.</summary>
    public static bool isOnGreenLevel { get; set; }
}
