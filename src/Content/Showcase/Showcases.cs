namespace Grimhold.Content;

/// <summary>Scenes that only show something, for looking at it by itself: <c>./play --scene NAME</c>.</summary>
public static class Showcases
{
    public static readonly IReadOnlyDictionary<string, Action<Scene>> All = new Dictionary<string, Action<Scene>>
    {
        ["acts"] = ArtShowcases.Acts,
        ["bodies"] = ArtShowcases.Enemies,
        ["bosses"] = ArtShowcases.Bosses,
        ["heroes"] = ArtShowcases.Heroes,
        ["loot"] = ArtShowcases.Loot,
        ["props"] = ArtShowcases.AllProps,
        ["canvas"] = CanvasShowcase.Build,
        ["crowd"] = scene => CrowdShowcase.Build(scene, chasers: 60),
        ["horde"] = scene => CrowdShowcase.Build(scene, chasers: 200),
        ["effects"] = EffectsShowcase.Build,
        ["gallery"] = GalleryShowcase.Build,
        ["screens"] = ScreensShowcase.Build,
        ["loading"] = ScreensShowcase.Loading,
        ["marks"] = MarksShowcase.Build,
        ["offline"] = AppShowcase.Build,
    }.Concat(Themes.All.Select(RoomOf)).ToDictionary();

    /// <summary>Opens one as the first scene of a run.</summary>
    public static void Open(string name)
    {
        LooksAndSounds.Register();
        Scenes.Register(name, All[name]);
        Loop.Open(name);
    }

    /// <summary>Gives a showcase its camera, which looks down at a point as the game's does.</summary>
    public static Camera AddCamera(Scene scene, Vector3 point, float pitch = 57, float distance = 25.5f)
    {
        var camera = scene.Add("Camera").Add<Camera>();
        camera.LookDownAt(point, pitch, distance);
        return camera;
    }

    private static KeyValuePair<string, Action<Scene>> RoomOf(Theme theme) =>
        new(theme.Key, scene => ArtShowcases.Room(scene, theme));
}
