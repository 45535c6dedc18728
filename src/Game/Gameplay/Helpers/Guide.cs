namespace Grimhold.Gameplay;

/// <summary>Leads the hero to the last of its stops whose room is open, and waits when he falls behind.</summary>
public sealed class Guide : SceneComponent
{
    /// <summary>Metres around a stop in which there must be floor.</summary>
    private const float StopRadius = 3;

    /// <summary>Metres that the guide walks ahead of the hero.</summary>
    private const float Lead = 6;

    private const float LookInterval = 0.5f;

    [Authored] public WalkingGuy Walker = null!;
    [Authored] public Transform[] Stops = [];

    /// <summary>Shown until the guide is freed.</summary>
    [Authored] public SceneObject CallForHelp = null!;

    private Transform? _goal;
    private bool _isFree;
    private bool _wasFreedEarlier;
    private double _nextLook;

    public void Free()
    {
        if (_isFree) return;

        (_isFree, _wasFreedEarlier) = (true, GameController.isOnLoading);
        CallForHelp.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (!_isFree || GameController.isOnLoading || Time.Now < _nextLook) return;

        _nextLook = Time.Now + LookInterval;
        if (LastOpenStop() is { } place && place != _goal?.Position) HeadFor(place);
        if (_goal is null) return;

        var hero = PlayerController.instance.Transform.Position;
        var isAhead = Vector3.Distance(Transform.Position, _goal.Position) < Vector3.Distance(hero, _goal.Position);
        Walker.navMeshAgent.IsStopped = isAhead && Vector3.Distance(Transform.Position, hero) > Lead;
    }

    private Vector3? LastOpenStop()
    {
        for (var i = Stops.Length - 1; i >= 0; i--)
        {
            if (NavSurface.TryNearest(Stops[i].Position, StopRadius, out var place)) return place;
        }

        return null;
    }

    private void HeadFor(Vector3 place)
    {
        _goal ??= Object.Parent!.AddChild("Goal").Transform;
        _goal.Position = place;
        if (_wasFreedEarlier) Walker.SetToDestination(_goal);
        else Walker.MoveToDestination(_goal);
        _wasFreedEarlier = false;
    }
}
