/*
 * Each scene is built in code by a function that Register ties to its name, so Register has to run
 * before one of these names is loaded. The loader prepares services and assets behind its start
 * view, and the core scene is then put together from the features. AddContext gives both of them a
 * context with the installer of their choice.
 */
namespace Grimhold.Content;

/// <summary>The four scenes: first, loader, transition and core.</summary>
public static class GameScenes
{
    public static void Register()
    {
        Scenes.Register(SceneNames.First, BuildFirst);
        Scenes.Register(SceneNames.Loader, BuildLoader);
        Scenes.Register(SceneNames.LoadingUi, BuildTransition);
        Scenes.Register(SceneNames.Core, BuildCore);
        Scenes.Transition = SceneNames.LoadingUi;
        Assets.Register(() => new SceneReferenceProvider(new()
        {
            [SceneType.Loader] = SceneNames.Loader,
            [SceneType.Core] = SceneNames.Core,
            [SceneType.LoadingUi] = SceneNames.LoadingUi,
        }));
    }

    private static void BuildFirst(Scene scene)
    {
        LoadingViews.AddStill(scene);
        scene.Add("PreLoading").Add<PreLoadingHandler>();
    }

    private static void BuildLoader(Scene scene)
    {
        var context = AddContext<LoadingInstaller>(scene);
        // The context is still inactive when this method ends. The loading controller receives it
        // below as _sceneContext.
        context.SetActive(false);
        context.Add(new ZentarInstaller { toInstantiate = [AppContent.OfflinePopup()] });
        var remoteConfig = scene.Add("RemoteConfig").Add<RemoteConfigLoader>();
        var controller = new LoadingController { _sceneContext = context, _remoteConfig = remoteConfig };
        LoadingViews.AddStartView(scene, scene.Add("Loading").Add(controller));
        // It must be the same controller that runs the loading, because the warm-up waits until
        // its LoadingProgress reaches 1.
        scene.Add("WarmUp").Add(new AssetWarmUp { _loader = controller });
        scene.Add("LocalizationDebugger").Add<LocalizationDebugger>();
    }

    private static void BuildTransition(Scene scene)
    {
        LoadingViews.AddStill(scene);
        scene.Add("InputBlock").Add<InputBlock>();
    }

    public static void BuildCore(Scene scene)
    {
        scene.Add("InputBlock").Add<InputBlock>();
        AddContext<CoreSceneInstaller>(scene);
        foreach (var feature in Features.All) feature.AddToCoreScene(scene);
        // A second pass, so that Connect can find what any other feature has added. In a single
        // loop, an early feature would connect before the later ones had their objects in the
        // scene.
        foreach (var feature in Features.All) feature.Connect(scene);
    }

    private static SceneObject AddContext<TInstaller>(Scene scene) where TInstaller : Installer, new()
    {
        var context = scene.Add("SceneContext");
        context.Add<SceneContext>();
        context.Add<TInstaller>();
        return context;
    }
}
