using System.Diagnostics;
using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>The clipboard, the monitors and the browser of the machine.</summary>
internal sealed class SystemDesktop : IDesktop
{
    public string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public int MonitorIndex => Raylib.GetCurrentMonitor();

    // Raylib's own call for this would paste the address into a shell command.
    public void OpenInBrowser(Uri address) =>
        Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
}
