namespace Grimhold.Publisher;

/// <summary>Hides the texts and buttons that mention interstitials.</summary>
public sealed class NoFSConfig
{
    public bool disableFS;
}
