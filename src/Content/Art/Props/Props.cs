namespace Grimhold.Content.Art;

/// <summary>Everything that stands about in rooms, by key. Unturned, a prop faces the viewer.</summary>
public static class Props
{
    /// <summary>What is lower than this is walked over.</summary>
    private const float StepHeight = 0.25f;

    /// <summary>What is higher than this, such as a tree's crown, is walked under.</summary>
    private const float ChestHeight = 0.9f;

    private static readonly Dictionary<string, Prop> Known = new[]
        {
            FurnitureProps.All, StorageProps.All, LandmarkProps.All, NatureProps.All, MarkingProps.All,
            InlayProps.All, LitterProps.All, FixtureProps.All,
        }
        .Concat(Themes.All.Select(theme => theme.OwnProps))
        .SelectMany(props => props)
        .ToDictionary(prop => prop.Key);

    private static readonly Cache<string, Mesh> Meshes = new(key => MeshBuilder.BuildFacingViewer(
        Known.GetValueOrDefault(key)?.Shape ?? throw new ArgumentException($"There is no prop \"{key}\".")));

    private static readonly Cache<string, Bounds> Footprints = new(key => Measure(Meshes[key]));

    public static IReadOnlyCollection<string> Keys => Known.Keys;

    public static Mesh MeshOf(string key) => Meshes[key];

    /// <summary>The box that a collider needs, in the prop's own space.</summary>
    public static Bounds FootprintOf(string key) => Footprints[key];

    /// <summary>False for litter, puddles and what is there to be stood on: they need no collider.</summary>
    public static bool Blocks(string key) => Meshes[key].Bounds.Max.Y > StepHeight && !Known[key].IsPassable;

    /// <summary>The prop with its shade, light and particles, without a collider.</summary>
    public static SceneObject Create(string key)
    {
        var size = FootprintOf(key).Size;
        var prop = Models.Create(key, Meshes[key], shade: Blocks(key) ? MathF.Min(size.X, size.Z) * 0.85f : 0);
        Known[key].AddLife(prop);
        return prop;
    }

    private static Bounds Measure(Mesh mesh)
    {
        var low = mesh.Vertices.Select(vertex => vertex.Position).Where(point => point.Y < ChestHeight).ToList();
        var (min, max) = (low.Aggregate(Vector3.Min), low.Aggregate(Vector3.Max));
        return new Bounds(min with { Y = 0 }, max with { Y = mesh.Bounds.Max.Y });
    }
}
