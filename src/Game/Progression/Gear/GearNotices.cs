namespace Grimhold.Progression;

/// <summary>Stand-in for the daily deals: there are none.</summary>
public sealed class GearDailyDealsController : StandIn<GearDailyDealsController>
{
    public static GearDailyDealsController Instance => instance;

    public bool HasNotif() => false;
}

/// <summary>Stand-in for the events of the gear: none is ever raised.</summary>
public static class GearEvents
{
    public static event Action? OnGearCollected { add { } remove { } }

    public static event Action? OnGearDestroyed { add { } remove { } }
}
