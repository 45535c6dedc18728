namespace Grimhold.Content;

/// <summary>What loot grows on.</summary>
public enum BedLook
{
    Planter,
    Driftwood,
    Crystal,
    Logs,
}

/// <summary>A place where loot grows back, to be picked by whoever stands beside it. It is empty at first.</summary>
public sealed class BedDescription : ObjectDescription
{
    private const float Side = 3.2f;
    private const float SlotRing = 0.55f;
    private const float SlotHeight = 0.5f;

    public LootType Loot;
    public BedLook Look;

    /// <summary>How many pieces it holds, up to 8.</summary>
    public int Slots = 5;

    /// <summary>What each is worth.</summary>
    public int Amount = 1;

    /// <summary>Seconds in which one grows.</summary>
    public float Delay = 8;

    public override Bounds? Footprint => Bounds.Around(default, Side / 2);

    public override void Build(ObjectSite site)
    {
        site.Expect(Delay > 0 && Slots is >= 1 and <= 8, "a delay above 0 and 1 to 8 slots");
        site.ExpectPrice(new() { [Loot] = Amount });

        var root = site.Root;
        root.Adopt(Models.Create("Bed", BedMeshes.BaseOf(Look), shade: 1));
        site.AddObstacle(ObjectPieces.Block(1.5f, 1.5f));

        var places = Enumerable.Range(0, Slots)
            .Select(slot => Quaternion.Euler(0, 360f * slot / Slots, 0).Rotate(Vector3.Forward * SlotRing))
            .Select(place => (Slots == 1 ? default : place) + Vector3.Up * SlotHeight)
            .ToList();
        var bed = root.Add(new GrowingLootObject
        {
            lootType = Loot,
            amount = Amount,
            respawnDelay = Delay,
            collectDelay = 0.12f,
            targetDatas = [.. places.Select(place => SlotAt(root, place))],
        });
        var plant = root.Add(new GrowingObjectHelper
        {
            treeParts = [.. places.Select(place => root.AddModel("Shoot", BedMeshes.ShootOf(Look), place).Transform)],
            regrowCurve = Curve.Smooth((0, 0), (0.7f, 1.2f), (1, 1)),
        });
        bed.onLootCollectedIndex.Wire(plant, (it, slot) => it.HandleCollectedIndex(slot));
        bed.onLootRespawnedIndex.Wire(plant, (it, slot) => it.HandleRespawnedIndex(slot));
        bed.onLootCollected.Wire(bed, _ => Sound.Play(SoundKeys.Pickup));

        // Wider than an area's usual trigger, since the bed itself keeps the hero out of the middle.
        var area = root.AddActionArea(Vector3.Zero, Side, 0);
        area.colliderObj.Require<BoxCollider>().Size = new(Side - 0.4f, 2, Side - 0.4f);
        area.useFiller = false;
        area.onEnter.Wire(bed, it => it.OnPlaterEnter());
        area.onExit.Wire(bed, it => it.OnPlayerExit());

        site.Raises("picked", bed.onLootCollected);
        (site.Role.Yields[Loot], site.Role.Repeats) = (ObjectRole.Endless, true);
    }

    private static GrowingLootObject.TargetData SlotAt(SceneObject root, Vector3 place) =>
        new() { targetTransform = root.AddChild("Slot", place + Vector3.Up * 0.1f).Transform };
}
