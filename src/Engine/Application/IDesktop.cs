namespace Grimhold.Engine;

/// <summary>What only the program with the window can do for the game.</summary>
public interface IDesktop
{
    string Clipboard { get; set; }

    /// <summary>Which of the machine's monitors shows the window; -1 without a window.</summary>
    int MonitorIndex => -1;

    void OpenInBrowser(Uri address);
}

/// <summary>The desktop of a run without a window: it only remembers what it was asked.</summary>
public sealed class HeadlessDesktop : IDesktop
{
    public string Clipboard { get; set; } = "";

    public List<Uri> OpenedAddresses { get; } = [];

    public void OpenInBrowser(Uri address) => OpenedAddresses.Add(address);
}

/// <summary>For tools that show nothing, yet want background work to take its real time.</summary>
public sealed class UnseenDesktop : IDesktop
{
    public string Clipboard { get; set; } = "";

    public void OpenInBrowser(Uri address) { }
}
