namespace Util;

/// <summary>Pauses game time for as long as it is enabled, also in a scene that begins meanwhile.</summary>
public sealed class PauseOnEnable : SceneComponent
{
    protected override void OnEnabled() => Time.Pause(this);

    protected override void OnUpdate() => Time.KeepPaused(this);

    protected override void OnDisabled() => Time.Release(this);
}
