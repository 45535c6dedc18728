namespace Grimhold.Gameplay;

/// <summary>The pallets of a world, and how long they take to fill again.</summary>
public sealed class Pallets : SceneComponent
{
    /// <summary>Seconds, for everybody but a VIP.</summary>
    [Authored] public float respawnTimeAds;

    /// <summary>Seconds for a VIP. A new pallet starts with this many already elapsed.</summary>
    [Authored] public float respawnTimeFree;

    [Authored] public DeltaTimeController deltaTimeController = null!;

    /// <summary>Left empty, it is filled with the pallets among its children.</summary>
    [Authored] public List<Pallet> pallets = [];

    public void InitPallets()
    {
        if (!deltaTimeController.inited) deltaTimeController.Init();
        if (pallets.Count == 0) pallets = FindAllBelow<Pallet>();
        foreach (var pallet in pallets) pallet.Init();
    }
}
