namespace HelperSystems.SceneManagement;

public enum SceneType
{
    None = 0,
    Loader = 1,
    Core = 2,
    LoadingUi = 3,
}

/// <summary>The names under which the engine knows the game's scenes.</summary>
public static class SceneNames
{
    public const string First = "FirstScene";
    public const string Loader = "LoadingScene";
    public const string Core = "SampleScene";
    public const string LoadingUi = "LoadingUiScene";

    public static SceneType TypeOf(string? name) => name switch
    {
        Loader => SceneType.Loader,
        Core => SceneType.Core,
        LoadingUi => SceneType.LoadingUi,
        _ => SceneType.None,
    };
}

/// <summary>Tells scene controllers of a change of scene. The scene manager itself does not fire it.</summary>
public sealed record SceneChangedSignal(SceneType ActivatedScene, SceneType DeactivatedScene);
