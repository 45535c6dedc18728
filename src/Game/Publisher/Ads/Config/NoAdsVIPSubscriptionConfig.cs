namespace Grimhold.Publisher;

/// <summary>The VIP subscription on offer.</summary>
public sealed class NoAdsVIPSubscriptionConfig
{
    public bool Enabled;

    /// <summary>Sells the weekly product in place of the monthly one.</summary>
    public bool IsWeekly;

    /// <summary>Offers the VIP period that is renewed by hand.</summary>
    public bool Renewable;

    /// <summary>Days of one such period.</summary>
    public int RenewableDurationDay = 15;
}
