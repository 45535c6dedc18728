namespace Grimhold.Content;

/// <summary>The catalogue of the grid.</summary>
public static class BaseUnits
{
    /// <summary>In the order of the menu.</summary>
    public static BaseUnit[] All =>
    [
        new("BarricadeBasic",
            unit => unit.AddModel("Model", MeshBuilder.Build(Barricade)),
            unit => unit.Obstructing(new Vector3(1, 2, 1))),
    ];

    /// <summary>Makes a box that stands on the object's origin a wall to the hero, bullets and enemies.</summary>
    public static SceneObject Obstructing(this SceneObject thing, Vector3 size)
    {
        thing.Layer = Layers.Wall;
        thing.Add(new BoxCollider { Center = Vector3.Up * size.Y / 2, Size = size });
        thing.Add(new NavObstacle { Size = size });
        return thing;
    }

    private static void Barricade(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Pair(0.36f, 0.52f).Box(0.2f, 1.04f, 0.3f);
        mesh.Solid(0xC9743A).At(0, 0.82f).Box(0.98f, 0.24f, 0.4f);
        mesh.Solid(Palette.Wood, foot: 0.7f).At(0, 0.52f).Box(0.98f, 0.24f, 0.4f);
        mesh.Ornament(Palette.Navy, gloss: 0.5f).Pair(0.36f, 1.06f).Box(0.24f, 0.07f, 0.34f, 0.02f);
        foreach (var z in new[] { -0.3f, 0.3f })
            mesh.Solid(0x8FA36B, foot: 0.65f).Pair(0.245f, 0.16f, z).Box(0.48f, 0.32f, 0.37f, 0.12f);
    }
}
