namespace Grimhold.Content;

/// <summary>The story's worlds, one for each file of <c>data/worlds</c>, and the controllers that run them.</summary>
public sealed class WorldsContent : IFeatureContent
{
    public static string KeyOf(int index) => $"World_{index}";

    public void RegisterAssets()
    {
        foreach (var (index, file) in WorldPlan.Files.Index())
        {
            Assets.Register(KeyOf(index), () => WorldBuilder.Build(WorldPlan.Read(file), index));
        }
    }

    public void AddToCoreScene(Scene scene)
    {
        var worlds = scene.Add("Worlds");
        var controller = worlds.Add(new WorldsController());
        foreach (var (index, _) in WorldPlan.Files.Index()) controller.storyWorlds.Add($"{index}", KeyOf(index));

        worlds.Add(new RoomDropController());
    }
}
