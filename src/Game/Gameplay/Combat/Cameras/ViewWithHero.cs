namespace Grimhold.Gameplay;

/// <summary>
/// Pulls its view point back until both a point of interest and the hero are on screen, so that the player always sees
/// whom he steers.
/// </summary>
public sealed class ViewWithHero : SceneComponent
{
    /// <summary>The furthest it pulls back for the hero, as a multiple of the view point's own distance.</summary>
    private const float WidestZoom = 2.8f;

    /// <summary>It never comes closer than the view that follows the hero.</summary>
    private const float ClosestZoom = 1.18f;

    /// <summary>The floor that stays in view around the hero: more towards the viewer, where the thumb is.</summary>
    private static readonly Bounds Elbowroom = new(new(-2, 0, -3.5f), new(2, 0, 2));

    /// <summary>The metres of floor, across and along, that a view point shows from its own distance.</summary>
    private static readonly Vector2 UsualView = new(9.3f, 15);

    /// <summary>
    /// Shifts the scene down the screen, clear of the HUD; in metres at the view point's own distance.
    /// </summary>
    private static readonly Vector3 Headroom = new(0, 0, 1.2f);

    /// <summary>What must be seen, in metres from what the view point follows.</summary>
    [Authored] public Bounds sight;

    private ViewPoint _view = null!;
    private Vector3 _usualOffset;
    private bool _isHeroNear;

    private Vector3 ToHero => PlayerController.instance.Transform.Position - _view.Follow!.Position;

    private Bounds Both => sight.Encapsulating(ToHero + Elbowroom.Min).Encapsulating(ToHero + Elbowroom.Max);

    protected override void OnWake()
    {
        _view = Require<ViewPoint>();
        _usualOffset = _view.FollowOffset;
    }

    protected override void OnEnabled()
    {
        // Decided once: a view that dropped the hero halfway would jump.
        _isHeroNear = PlayerController.instance.IsAlive() && ZoomFor(Both) <= WidestZoom;
        Aim();
    }

    protected override void OnUpdate() => Aim();

    private static float ZoomFor(Bounds shown) =>
        MathF.Max(ClosestZoom, MathF.Max(shown.Size.X / UsualView.X, shown.Size.Z / UsualView.Y));

    private void Aim()
    {
        var shown = _isHeroNear ? Both : sight;
        var zoom = ZoomFor(shown);
        (_view.AimOffset, _view.FollowOffset) = (shown.Center.Flat() + Headroom * zoom, _usualOffset * zoom);
    }
}
