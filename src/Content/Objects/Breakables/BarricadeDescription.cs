namespace Grimhold.Content;

/// <summary>
/// A barricade with a further spawn point of its room in front of it, which stops spawning when the barricade breaks.
/// </summary>
public sealed class BarricadeDescription : BreakableDescription
{
    private static readonly Vector3 NestPlace = new(0, 0, -1.6f);

    /// <summary>Its wreck drops this many coins, each worth this much. Every hit spills one or none.</summary>
    public int Coins = 3;

    /// <summary>Whether it has the spawn point; without one it is only in the way.</summary>
    public bool Nest = true;

    public override Bounds? Footprint => ObjectPieces.Block(2.2f, 1);

    public override IEnumerable<(Spot, Bounds)> Spaces =>
        At.Select(spot => (spot, Nest ? Footprint!.Value.Encapsulating(NestPlace * 1.5f) : Footprint!.Value));

    public override void Build(ObjectSite site)
    {
        site.Expect(
            !Nest || (site.RoomPlan.Description.Enemies.Count > 0 && !Hidden), "enemies in the room of its nest");

        var prop = AddTarget(site, barHeight: 2);
        var whole = site.Root.Adopt(Models.Create("Whole", StoreMeshes.Barricade, shade: 1));
        var barricade = site.Root.AsBarricade(prop, whole, site.Root.AddModel("Wreck", StoreMeshes.Wreck));
        barricade._hitDropSetting = ObjectPieces.Scatter(1.4f, 2.2f);
        barricade._hitDropLootData = new() { amountRange = new(0, 2) };
        barricade._deathDropSetting = ObjectPieces.Scatter(0.8f, 2.2f);
        barricade._deathDropLootData = new() { amountRange = new(Coins, Coins + 1) };
        if (!Nest) return;

        barricade._enemySpawner = EnemyPieces.AddSpawnPoint(site.Root, NestPlace);
        site.Room.staticObjects.FindBelow<EnemieRoomSpawner>(includeInactive: true)!
            .additionalSpawners.Add(barricade._enemySpawner);
        prop._onDestruction.Wire(site.Root.Place(Props.Create(site.Theme.SpawnProp), NestPlace), hole =>
            hole.Transform.TweenScale(0, 0.5f).SetEase(Ease.InBack));
    }
}
