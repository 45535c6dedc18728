namespace Grimhold.Publisher;

/// <summary>The special offer.</summary>
public sealed class SpecialOfferConfig
{
    /// <summary>Seconds for which the offer lasts.</summary>
    public int SecondsDuration = 3600;

    public int gemsAmount = 1000;

    /// <summary>When off, neither this offer nor a level pack opens unless the player asks for it.</summary>
    public bool OpensByItself = true;
}
