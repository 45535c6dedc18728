namespace Grimhold.Publisher;

/// <summary>Allows alternate room prices, together with <see cref="RoomRequirementAlternateConfig"/>.</summary>
public sealed class RoomOpenRequirementConfig
{
    public bool isEnabled;
}
