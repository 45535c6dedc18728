namespace Grimhold.Engine;

/// <summary>Pulls particles to its own place, where each arrives at the end of its life: coins into a purse.</summary>
public sealed class Attractor : SceneComponent
{
    /// <summary>The share of its life for which a particle flies freely before it is pulled.</summary>
    [Authored] public float FreeShare = 0.35f;

    /// <summary>Raised for each particle that arrives.</summary>
    [Authored] public readonly WiredEvent OnArrived = new();

    /// <summary>From now on the particles of an effect fly here.</summary>
    public void Pull(Effect effect) => effect.Attractor = this;

    /// <summary>
    /// Sends particles here. The callback comes in every case, also when either end is hidden or gone.
    /// </summary>
    public void Fly(Effect effect, int count, Action? onEnded = null)
    {
        Pull(effect);
        effect.Emit(count, onEnded);
    }

    /// <summary>Takes a share of the remaining way, so a target that moves is still met.</summary>
    internal void Draw(ref Particle particle, float delta)
    {
        var before = WayDone((particle.Age - delta) / particle.Life);
        if (before >= 1) return;

        var share = (WayDone(particle.Progress) - before) / (1 - before);
        particle.Position = Vector3.Lerp(particle.Position, Transform.Position, share);
    }

    private float WayDone(float progress) => Ease.InQuad.At(Mathf.InverseLerp(FreeShare, 1, progress));
}
