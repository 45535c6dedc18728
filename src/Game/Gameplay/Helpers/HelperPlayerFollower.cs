namespace Grimhold.Gameplay;

/// <summary>Lets a helper trot after the hero, rest beside him, and run for the loot that it has spotted.</summary>
public sealed class HelperPlayerFollower : SceneComponent
{
    /// <summary>Metres from the hero to the point that it heads for.</summary>
    private const float FollowGap = 1;

    /// <summary>How far the hero may go before it follows again, in stopping distances.</summary>
    private const float Slack = 1.5f;

    private const float Stalled = 0.3f;

    /// <summary>Beyond so many metres it pops up beside him, if no way has led there for a while.</summary>
    private const float LostDistance = 16;

    /// <summary>Seconds in which a way that exists is found.</summary>
    private const float SearchTime = 1;

    [Authored] public bool isActiveFollow = true;

    private Helper helper = null!;
    private HelperLootCollector helperLootCollector = null!;
    private Vector3 lastPos;
    private Vector3? _fetching;
    private float _stoppingDistance;
    private float _secondsCutOff;

    public bool isNearPlayer { get; private set; }

    private NavAgent navMeshAgent => helper.navMeshAgent;

    public void SetActiveFollow(bool value) => isActiveFollow = value;

    protected override void OnWake()
    {
        (helper, helperLootCollector) = (Require<Helper>(), Require<HelperLootCollector>());
        _stoppingDistance = navMeshAgent.StoppingDistance;
        navMeshAgent.Turns = false;
    }

    protected override void OnEnabled() => (isNearPlayer, _fetching) = (false, null);

    protected override void OnUpdate()
    {
        if (WorldsController.instance?.navigationController is not { IsReady: true }) return;

        if (helperLootCollector.hasLootToCollect) Fetch(helperLootCollector.targetLootPos);
        else if (isActiveFollow) Follow();
        else navMeshAgent.IsStopped = true;
        Turn();
    }

    private void Follow()
    {
        _fetching = null;
        var distance = Vector3.Distance(Transform.Position, HeroExposure.Position);
        _secondsCutOff = navMeshAgent.IsSeeking ? _secondsCutOff + Time.Delta : 0;
        if (distance > LostDistance && _secondsCutOff > SearchTime && HeroExposure.CanBeHurt) helper.PlaceNearPlayer();
        if (isNearPlayer && distance - FollowGap <= Slack * _stoppingDistance) return;

        // Chasing reuses the path that the enemies have found already.
        navMeshAgent.Chase(PlayerController.instance.Transform);
        navMeshAgent.StoppingDistance = FollowGap + _stoppingDistance;
        var left = navMeshAgent.RemainingDistance - FollowGap;
        navMeshAgent.Speed = Math.Clamp(left, helper.speedRange.minVal, helper.speedRange.maxVal);

        var isHeldUp = navMeshAgent.Velocity.Length() < Stalled && left < Slack * _stoppingDistance - 0.1f;
        navMeshAgent.IsStopped = isNearPlayer = left <= _stoppingDistance || isHeldUp;
    }

    private void Fetch(Vector3 place)
    {
        navMeshAgent.IsStopped = isNearPlayer = false;
        (navMeshAgent.Speed, navMeshAgent.StoppingDistance) = (helper.speedOnLootCollect, _stoppingDistance);
        if (_fetching != place) navMeshAgent.SetDestination(place);
        _fetching = place;
    }

    private void Turn()
    {
        var way = (Transform.Position - lastPos).Flat().Normalized();
        lastPos = Transform.Position;
        if (way == Vector3.Zero) return;

        Transform.Rotation = Quaternion.Slerp(
            Transform.Rotation, Quaternion.LookAlong(way), Mathf.Clamp01(helper.rotSpeed * Time.Delta));
    }
}

/// <summary>Lets a helper's steps follow its speed.</summary>
public sealed class HelperAnims : WalkingGuyAnims;
