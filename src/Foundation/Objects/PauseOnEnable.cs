namespace Util;

/// <summary>Pauses game time for as long as it is enabled.</summary>
public sealed class PauseOnEnable : SceneComponent
{
    protected override void OnEnabled() => Time.Pause(this);

    protected override void OnDisabled() => Time.Release(this);
}
