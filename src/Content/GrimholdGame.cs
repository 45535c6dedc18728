namespace Grimhold.Content;

/// <summary>The whole game, put together: the same for the window and for a stage.</summary>
public static class GrimholdGame
{
    /// <summary>Prepares on other cores what would otherwise cost the first minute of play its frames.</summary>
    public static Task WarmUp() => Task.WhenAll(
        Fonts.WarmUp(), WarmUpCode(), SaveWarmUp.Start(), LocalServer.WarmUp());

    public static Task WarmUpCode() => CodeWarmUp.Start(
        typeof(Rotator).Assembly, typeof(GameController).Assembly, typeof(GrimholdGame).Assembly);

    /// <summary>Starts the game in a loop that has just begun.</summary>
    public static void Start()
    {
        Register();
        Open();
    }

    /// <summary>
    /// Makes scenes, assets, services and the server known. Nothing is built yet, so any can be replaced.
    /// </summary>
    public static void Register()
    {
        LoadingLog.Initialize();
        LooksAndSounds.Register();
        GameScenes.Register();
        Assets.Register(UiLayers.Settings);
        foreach (var feature in Features.All) feature.RegisterAssets();
        Project.Install = ProjectInstaller.InstallBindings;
        LocalServer.Start();
    }

    public static void Open()
    {
        App.BeforeFirstScene += Localization.Initialize;
        App.AfterFirstScene += ApplicationState.Initialize;
        Loop.Open(SceneNames.First);
    }
}
