namespace Zentar.Tessik.Internal;

/// <summary>The ad network's plugin on the desktop: it keeps the last values and sends none.</summary>
internal sealed class TessikOstrelPlugin
{
    public bool HasUserConsent { get; set; }

    public bool DoNotSell { get; set; }

    public bool VerboseLogging { get; set; }

    public bool TestMode { get; set; }

    public Dictionary<string, string> Parameters { get; } = [];

    /// <summary>The targeting token, as JSON.</summary>
    public string? Token { get; set; }

    public bool IsInitialized => Token is not null;

    public string DebugInfo =>
        Json.Write(new { HasUserConsent, DoNotSell, VerboseLogging, TestMode, Parameters, Token }, indented: true);
}
