namespace Grimhold.Gameplay;

/// <summary>Goes off, once, when the hero walks into its trigger.</summary>
public sealed class AlarmController : SceneComponent
{
    /// <summary>Hidden until then.</summary>
    [Authored] public SceneObject vfx = null!;

    [Authored] public int playerLayer = Layers.Player;
    [Authored] public readonly WiredEvent onAlarm = new();

    protected override void OnWake() => vfx.SetActive(false);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer != playerLayer || vfx.IsActiveSelf || HeroExposure.IsSpirit) return;

        vfx.SetActive(true);
        Require<Collider>().Enabled = false;
        onAlarm.Invoke();
    }
}
