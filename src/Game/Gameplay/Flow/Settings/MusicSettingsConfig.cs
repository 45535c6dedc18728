namespace Grimhold.Publisher;

/// <summary>Music plays only while this and the player's own setting are on.</summary>
public sealed class MusicSettingsConfig
{
    public bool enabled;
}
