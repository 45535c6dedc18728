namespace ZentarKitIntegration.Load;

/// <summary>Lets the live team turn risky features off without an update.</summary>
public sealed class CustomKillSwitches
{
    /// <summary>Turns the log on at start-up if it is off.</summary>
    public bool ExceptionLoggingEnabled = true;

    /// <summary>The debug panel may be set up, if the SDK authorises it too.</summary>
    public bool SrDebugEnabled = true;

    /// <summary>The four digits that open the debug panel; any other length leaves it without a code.</summary>
    public string SrDebugPass = "";

    /// <summary>Asks the server at start-up whether this version may still be played.</summary>
    public bool ForcedUpdateCheck = true;

    /// <summary>Offers signing in. A player who is signed in sees his account either way.</summary>
    public bool LoginActive = true;
}
