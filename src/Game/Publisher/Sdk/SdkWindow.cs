namespace Grimhold.Publisher;

/// <summary>
/// Something that the SDK lays over the whole game, as a phone's system would. It outlives scenes, and the game is
/// paused for as long as it is shown.
/// </summary>
public abstract class SdkWindow : SceneComponent
{
    /// <summary>The key under which the content registers the template of a window.</summary>
    public static string KeyOf<T>() where T : SdkWindow => "Sdk/" + typeof(T).Name;

    public static T Open<T>() where T : SdkWindow => Assets.Get<SceneObject>(KeyOf<T>()).Copy().Require<T>();

    public void Close() => Object.Destroy();

    protected override void OnWake() => Object.KeepAcrossScenes();
}
