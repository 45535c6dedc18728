using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

/// <summary>
/// Moves its object by velocity and gravity, and receives the touch events of all colliders below it. Its form is the
/// first solid collider on or below the object: a capsule or sphere walks and slides along walls, a box falls and
/// tumbles.
/// </summary>
public sealed class Body : SceneComponent
{
    /// <summary>While set, only the game moves the object, and the velocity has no effect.</summary>
    [Authored] public bool IsMovedByHand;

    private readonly List<Collider> _candidates = [];
    private Collider? _form;
    private Driver? _driver;
    private Pose _poseBefore;

    /// <summary>In metres per second. A walker writes x and z, and leaves y to gravity.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>The angular velocity of a tumbling box: along the axis, in degrees per second.</summary>
    public Vector3 Spin { get; set; }

    private bool IsDriven => _driver is { IsMovedByHand: false } && Physics.World.IsActive(_driver.Collider);

    protected override void OnEnabled() => Physics.Add(this);

    protected override void OnDisabled()
    {
        Physics.Remove(this);
        ReleaseForm();
    }

    internal void BeforeStep()
    {
        if (IsGone) return;
        if (_form is not { IsPresent: true, IsTrigger: false }) ReleaseForm();
        if (_driver is null && !IsMovedByHand) FindForm();
        if (_driver is null) return;

        _driver.IsMovedByHand = IsMovedByHand;
        _driver.Velocity = Velocity;
        if (_driver is LooseBody loose) loose.Spin = Spin * Mathf.Deg2Rad;
        _poseBefore = Physics.World.PoseOf(_driver.Collider);
    }

    internal void AfterStep()
    {
        if (!IsDriven) return;

        Velocity = _driver!.Velocity;
        if (_driver is LooseBody loose) Spin = loose.Spin * Mathf.Rad2Deg;

        var pose = Physics.World.PoseOf(_driver.Collider);
        if (pose == _poseBefore) return;

        var offset = Transform.Position - _poseBefore.Position;
        if (pose.Rotation != _poseBefore.Rotation)
        {
            var turn = pose.Rotation * Quaternion.Inverse(_poseBefore.Rotation);
            offset = turn.Rotate(offset);
            Transform.Rotation = Quaternion.Normalize(turn * Transform.Rotation);
        }

        Transform.Position = pose.Position + offset;
    }

    private void FindForm()
    {
        Object.FindAllBelow(_candidates);
        foreach (var collider in _candidates)
        {
            if (collider.IsTrigger || !Physics.World.IsActive(collider.Id) || collider.Body != this) continue;

            _form = collider;
            _driver = collider is BoxCollider
                ? Physics.World.AddLooseBody(collider.Id)
                : Physics.World.AddWalkingBody(collider.Id);
            break;
        }

        _candidates.Clear();
    }

    private void ReleaseForm()
    {
        if (_driver is not null) Physics.World.RemoveBodyOf(_driver.Collider);
        _driver = null;
        _form = null;
    }
}
