namespace Grimhold.Content;

/// <summary>
/// Keeps the hero easy to find: he shines through what stands between him and the camera, and in close combat a
/// marker hangs over his head.
/// </summary>
public sealed class ThroughTheCrowd : SceneComponent
{
    private const float Opacity = 0.9f;
    private const float FadeSeconds = 0.15f;

    /// <summary>Slower, or the marker would blink with every enemy that comes and falls.</summary>
    private const float MarkerFadeOutSeconds = 1.2f;

    /// <summary>Metres within which an enemy may hide him: a boss's arms reach beyond its collider.</summary>
    private const float EnemyReach = 1.7f;

    private const float PropReach = 0.8f;
    private const float MarkerReach = 3;

    /// <summary>From his feet to the place where a body would hide him.</summary>
    private static readonly Vector3 InFront = new(0, 1.7f, -0.75f);

    [Authored] public BodyRenderer Body = null!;
    [Authored] public Billboard Marker = null!;

    private readonly Collider[] _found = new Collider[1];

    protected override void OnLateUpdate()
    {
        var isCrowded = Body.Object.IsActive && IsNear(Layers.Enemy, MarkerReach);
        var isHidden = IsNear(Layers.Enemy, EnemyReach) || IsNear(Layers.Prop, PropReach);
        Body.ShowsThrough = Mathf.MoveTowards(Body.ShowsThrough, isHidden ? Opacity : 0, Time.RealDelta / FadeSeconds);

        var step = Time.RealDelta / (isCrowded ? FadeSeconds : MarkerFadeOutSeconds);
        Marker.Color = Marker.Color.WithAlpha(Mathf.MoveTowards(Marker.Color.A, isCrowded ? 1 : 0, step));
        Marker.Visible = Marker.Color.A > 0;
    }

    private bool IsNear(int layer, float reach) =>
        Physics.Overlap(Transform.Position + InFront, reach, _found, Layers.Mask(layer)) > 0;
}
