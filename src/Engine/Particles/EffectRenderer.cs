/*
 * Adds one quad to the frame for each particle in sight. Draw chooses the batch and the atlas
 * region once, then culls, turns and colours particle by particle, with size and colour taken from
 * the emission at the particle's present age. Between frames it keeps only the effect found on
 * waking.
 */
namespace Grimhold.Engine;

/// <summary>Draws the particles of the <see cref="Effect"/> on its object into the world.</summary>
public sealed class EffectRenderer : Renderer
{
    /// <summary>Metres by which particles are drawn nearer to the camera, so that bodies do not clip them.</summary>
    private const float Lead = 0.4f;

    private const float FloorLift = 0.06f;

    /// <summary>Seconds of its movement that a streak shows.</summary>
    private const float StreakSeconds = 0.04f;

    private Effect _effect = null!;

    public override Bounds LocalBounds => default;

    protected override void OnWake() => _effect = Require<Effect>();

    /// <summary>
    /// The empty LocalBounds say nothing of where the particles are, so only their count decides
    /// here, and Draw tests each against the view.
    /// </summary>
    protected override bool IsInView(in View view) => _effect.Count > 0;

    protected override void Draw(Frame frame)
    {
        var (emission, view, tint) = (_effect.Emission, frame.View, Tint);
        var quads = emission.Facing == Facing.Floor ? frame.GroundQuads : frame.WorldQuads;
        var region = frame.Atlas.GetAbout(emission.Sprite, emission.Sprite.Width);

        foreach (ref var particle in _effect.Particles)
        {
            var half = particle.SizeNow(emission) / 2;
            if (!view.Sees(particle.Position, half + Lead)) continue;

            var (right, up) = Axes(particle, emission.Facing, view, half);
            var shift = emission.Facing == Facing.Floor ? Vector3.Up * FloorLift : view.Forward * -Lead;
            PackedColor color = particle.ColorNow(emission) * tint;

            quads.Add(particle.Position + shift, right, up, region, emission.IsLight ? color.AsLight() : color);
        }
    }

    private static (Vector3 Right, Vector3 Up) Axes(in Particle particle, Facing facing, in View view, float half)
    {
        if (facing == Facing.Motion)
        {
            // Half the streak: at 10 m/s and a half size of 0.1 it is 0.1 + 10 * 0.02 = 0.3 long.
            var along = particle.Velocity.Normalized() * half + particle.Velocity * (StreakSeconds / 2);
            return (along, Vector3.Cross(view.Forward, along).Normalized() * half);
        }

        var (right, up) = facing == Facing.Floor ? (Vector3.Right, Vector3.Forward) : (view.Right, view.Up);
        // Roll turns both axes within their plane, so they stay at right angles.
        var (sine, cosine) = MathF.SinCos(particle.Roll);
        return ((right * cosine + up * sine) * half, (up * cosine - right * sine) * half);
    }
}
