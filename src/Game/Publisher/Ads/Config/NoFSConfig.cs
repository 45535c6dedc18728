namespace Grimhold.Publisher;

/// <summary>Hides the texts and buttons that speak of interstitials.</summary>
public sealed class NoFSConfig
{
    public bool disableFS;
}
