/*
 * Steers the hero and fires for him. A frame first sets his velocity from the input, then turns
 * him towards the nearest chaser and shoots if the pause is over. CrowdShowcase fills the list of
 * chasers after it has made him.
 */
namespace Grimhold.Content;

/// <summary>The crowd's hero: he walks by keys or by dragging, and keeps firing at whoever is nearest.</summary>
internal sealed class CrowdHero : SceneComponent
{
    private const float Speed = 4.5f;
    private const float SecondsBetweenShots = 0.2f;
    private const int PistolLayer = 3;

    [Authored] public List<CrowdChaser> Chasers = [];

    private Animator _animator = null!;
    private Body _body = null!;
    private Vector2 _pressedAt;
    private double _nextShot;

    protected override void OnStarted()
    {
        (_animator, _body) = (Require<Animator>(), Require<Body>());
        _animator.SetWeight(PistolLayer, 1);
    }

    protected override void OnUpdate()
    {
        Walk();
        // Without chasers he still walks, but neither turns nor shoots.
        if (Nearest() is not { } target) return;

        var aim = Quaternion.LookAlong((target.Transform.Position - Transform.Position).Flat());
        Transform.Rotation = Transform.Rotation.TurnedTowards(aim, 720 * Time.Delta);
        if (Time.Now >= _nextShot) Shoot(target);
    }

    private void Walk()
    {
        if (Input.Pointer.WentDown) _pressedAt = Input.Pointer.Position;

        // The drag gives a direction from the point of the press; its length does not change the
        // speed.
        var stick = Input.Pointer.IsHeld ? (Input.Pointer.Position - _pressedAt).Normalized() : Input.Keys.Direction;
        var way = new Vector3(stick.X, 0, stick.Y);

        // The vertical speed is kept, so that walking does not cancel a fall.
        _body.Velocity = way * Speed + Vector3.Up * _body.Velocity.Y;
        // He faces his target and not his way, so the walk is split along his own axes: going left
        // while facing ahead gives 0 and -1.
        _animator.Set("ForwardDir", Vector3.Dot(way, Transform.Forward));
        _animator.Set("SideDir", Vector3.Dot(way, Transform.Right));
    }

    private void Shoot(CrowdChaser target)
    {
        _nextShot = Time.Now + SecondsBetweenShots;
        _animator.Play("Gun Shoot", PistolLayer);
        SharedEffects.Play(EffectKeys.MuzzleFlash, Transform.ToWorld(new Vector3(0.15f, 1, 1)), Transform.Forward);
        target.Hit();
    }

    private CrowdChaser? Nearest()
    {
        var (nearest, shortest) = (default(CrowdChaser), float.MaxValue);

        foreach (var chaser in Chasers)
        {
            var distance = Vector3.DistanceSquared(chaser.Transform.Position, Transform.Position);
            if (distance < shortest) (nearest, shortest) = (chaser, distance);
        }

        return nearest;
    }
}
