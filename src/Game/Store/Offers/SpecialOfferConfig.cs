namespace Grimhold.Publisher;

/// <summary>The special offer.</summary>
public sealed class SpecialOfferConfig
{
    /// <summary>Seconds for which it stands.</summary>
    public int SecondsDuration = 3600;

    public int gemsAmount = 1000;

    /// <summary>Off, neither this offer nor a level pack opens unless the player asks for it.</summary>
    public bool OpensByItself = true;
}
