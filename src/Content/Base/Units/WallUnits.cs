namespace Grimhold.Content;

/// <summary>What stands in a raider's way.</summary>
public static class WallUnits
{
    private static readonly Vector3 Block = new(1, 2, 1);

    /// <summary>Makes a box that stands on the object's origin a wall to the hero, bullets and enemies.</summary>
    public static SceneObject Obstructing(this SceneObject thing, Vector3 size)
    {
        thing.Layer = Layers.Wall;
        thing.Add(new BoxCollider { Center = Vector3.Up * size.Y / 2, Size = size });
        thing.Add(new NavObstacle { Size = size });
        return thing;
    }

    /// <summary>It cannot be destroyed, so the grid never lets it close the last way to the brain.</summary>
    public static BaseUnit StoneWall(string id) => new(
        id, unit => unit.AddModel("Model", MeshBuilder.Build(UnitMeshes.StoneWall)), unit => unit.Obstructing(Block));

    /// <summary>It draws the raider's fire and costs him time, but leaves him something.</summary>
    public static BaseUnit Barricade(string id) => new(
        id,
        Dress: unit => unit.AddModel("Model", MeshBuilder.Build(UnitMeshes.Barricade)),
        Arm: unit =>
        {
            var prop = unit.AddBreakable(Block, health: 200, barHeight: 1.6f);
            prop.Object.Add(new GeneralUpgradePropertiesApplier { _targetId = id });
            prop.Object.Add(new DestructiblePropHealthApplier());

            var wreck = unit.AddModel("Wreck", StoreMeshes.Wreck);
            wreck.Transform.LocalScale = new Vector3(0.55f);
            unit.AsBarricade(prop, unit.FindChild("Model")!, wreck);
        });
}
