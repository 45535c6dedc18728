namespace Grimhold.Content;

/// <summary>The story's worlds, one for each file of <c>data/worlds</c>, and the controllers that run them.</summary>
public sealed class WorldsContent : IFeatureContent
{
    public static string KeyOf(int index) => $"World_{index}";

    public ObjectKind[] ObjectKinds => [ObjectKind.Of<ExitDescription>("exit")];

    /// <summary>
    /// Registers a world outside the story. Its feature hands the key to the <see cref="WorldsController"/>.
    /// </summary>
    /// <param name="file">A file in a folder below <c>data/worlds</c>: "worlds/other/green.json".</param>
    public static void Register(string key, string file) =>
        Assets.Register(key, () => WorldBuilder.Build(WorldPlan.Read(file), key));

    public void RegisterAssets()
    {
        foreach (var (index, file) in WorldPlan.Files.Index())
        {
            Assets.RegisterLarge(KeyOf(index), () => WorldBuilder.Build(WorldPlan.Read(file), index));
        }

        // What each world sells, without building it.
        Assets.Register(() => Array.ConvertAll(
            WorldPlan.Files, file => WorldBuilder.LimitsOf(DataFiles.Read<WorldDescription>(file))));
    }

    public void AddToCoreScene(Scene scene)
    {
        var worlds = scene.Add("Worlds");
        var controller = worlds.Add(new WorldsController());
        foreach (var (index, _) in WorldPlan.Files.Index()) controller.storyWorlds.Add($"{index}", KeyOf(index));

        worlds.Add(new RoomDropController());
    }
}
