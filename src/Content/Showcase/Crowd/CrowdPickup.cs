namespace Grimhold.Content;

/// <summary>Loot that never runs out: what the hero picks up drops again elsewhere.</summary>
internal sealed class CrowdPickup : SceneComponent
{
    [Authored] public CrowdRoom Room = null!;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer != Layers.Player) return;

        SharedEffects.Play(EffectKeys.PickupSparkle, Transform.Position);
        Transform.Position = Room.AnyPlace();
    }
}
