namespace Grimhold.Engine;

/// <summary>
/// Draws the particles of the <see cref="Effect"/> on its object in its place in the order of a canvas.
/// </summary>
public sealed class EffectGraphic : Graphic
{
    private Effect _effect = null!;

    protected override void OnWake() => _effect = Require<Effect>();

    protected internal override void Draw(CanvasPainter painter)
    {
        if (_effect.Count == 0 || !Matrix4x4.Invert(Transform.Matrix, out var toLocal)) return;

        var emission = _effect.Emission;
        var shape = new Vector2(1, emission.Sprite.Height / emission.Sprite.Width) / Transform.WorldScale.X;
        painter.AddsLight = emission.IsLight;

        foreach (ref var particle in _effect.Particles)
        {
            painter.Draw(
                emission.Sprite,
                Vector3.Transform(particle.Position, toLocal).AsVector2(),
                shape * particle.SizeNow(emission),
                particle.Roll * Mathf.Rad2Deg,
                particle.ColorNow(emission) * Color);
        }
    }
}
