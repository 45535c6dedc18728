namespace Grimhold.Publisher;

/// <summary>A page of the SDK's debugger. Every class that derives from this one is listed there.</summary>
public abstract class CustomDebugger
{
    /// <summary>Whether the page is built anew each time that it is shown.</summary>
    public virtual bool ReSetupScreenOnShown => false;

    public abstract string GetTitle();

    /// <summary>Pages are listed by this number, then by title.</summary>
    public abstract int GetOrderIndex();

    public abstract void SetupScreen(DebuggerScreen screen);
}
