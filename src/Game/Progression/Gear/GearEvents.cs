namespace Grimhold.Progression;

/// <summary>Reports every change to the gear, inside the call that made it.</summary>
public static class GearEvents
{
    static GearEvents() => Statics.OnReset(() =>
    {
        (OnShardsUpdated, OnSelectionChanged, OnGearUpgraded) = (null, null, null);
        (OnGearCollected, OnGearDestroyed) = (null, null);
    });

    public static event Action<Type>? OnShardsUpdated;

    /// <summary>Carries the kind and the index of its slot.</summary>
    public static event Action<Type, int>? OnSelectionChanged;

    /// <summary>A piece has been upgraded, merged or reset.</summary>
    public static event Action<GearInstance>? OnGearUpgraded;

    public static event Action? OnGearCollected;

    public static event Action? OnGearDestroyed;

    /// <summary>Rises with each of the events, for callers that poll instead of subscribing.</summary>
    public static int Revision { get; private set; }

    internal static void ShardsUpdated(Type kind)
    {
        Revision++;
        Log.GuardEach(OnShardsUpdated, kind);
    }

    internal static void SelectionChanged(Type kind, int slot)
    {
        Revision++;
        OnSelectionChanged?.Invoke(kind, slot);
    }

    internal static void GearUpgraded(GearInstance piece)
    {
        Revision++;
        Log.GuardEach(OnGearUpgraded, piece);
    }

    internal static void GearCollected()
    {
        Revision++;
        OnGearCollected?.Invoke();
    }

    internal static void GearDestroyed()
    {
        Revision++;
        OnGearDestroyed?.Invoke();
    }
}
