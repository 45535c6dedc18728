namespace Grimhold.Publisher;

/// <summary>The special offer.</summary>
public sealed class SpecialOfferConfig
{
    /// <summary>Seconds for which it stands.</summary>
    public int SecondsDuration = 3600;

    public int gemsAmount = 1000;
}
