namespace Grimhold.Content;

/// <summary>Lets the hero shine through the enemies that stand between him and the camera.</summary>
public sealed class ThroughTheCrowd : SceneComponent
{
    private const float Opacity = 0.8f;
    private const float FadeSeconds = 0.15f;
    private const float Radius = 0.5f;

    /// <summary>From his feet to the place where a body would hide him.</summary>
    private static readonly Vector3 InFront = new(0, 1.7f, -0.75f);

    [Authored] public BodyRenderer Body = null!;

    private readonly Collider[] _found = new Collider[1];

    protected override void OnLateUpdate()
    {
        var isHidden = Physics.Overlap(Transform.Position + InFront, Radius, _found, Layers.Mask(Layers.Enemy)) > 0;
        Body.ShowsThrough = Mathf.MoveTowards(Body.ShowsThrough, isHidden ? Opacity : 0, Time.RealDelta / FadeSeconds);
    }
}
