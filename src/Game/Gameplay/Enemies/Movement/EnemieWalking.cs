/*
 * Keeps a calm enemy strolling through a cycle of timed steps: SetNextWalkPoint starts a leg,
 * CheckLeg polls it, Stay pauses, and ResumeWalk clears the flags and starts the next leg. Rage
 * breaks the cycle through StopWalk, and its end restarts it through ResumeWalkDelayed. The steps
 * share one timer, _nextStep, so a new step replaces whichever was pending.
 */
namespace Grimhold.Gameplay;

/// <summary>Lets a calm enemy stroll about: a short leg, a pause, the next leg.</summary>
public sealed class EnemieWalking : SceneComponent
{
    private const float RetryTime = 0.1f;
    private const float ShortestCheck = 0.2f;
    private const float LongestCheck = 0.5f;

    /// <summary>
    /// The way on depends on its death. It strolls about its start and, if it has lost the hero elsewhere, runs back
    /// there, where he will look for it.
    /// </summary>
    [Authored] public bool IsGuard;

    private Enemie enemie = null!;
    private Delay _nextStep;
    private float _legTime;

    public bool isWalking { get; private set; }

    public bool isStaying { get; private set; }

    public Vector3 nextDestination { get; private set; }

    private EnemieData Data => enemie.enemieData;

    private NavAgent Agent => enemie.navMeshAgent;

    public void SetAtRandomPointOnStartAndSetNextWalkPoint() => Then(0, static self => self.Scatter());

    public void SetNextWalkPoint()
    {
        // A raged or dead enemy leaves here with no step scheduled, which ends the cycle until
        // something starts it again.
        if (isWalking || isStaying || enemie.IsRaged || enemie.isDead) return;

        var middle = IsGuard ? enemie.startPos : Transform.Position;
        if (!Agent.IsOnSurface || !TryFindPoint(middle, scatter: 0, out var point))
        {
            Then(RetryTime, static self => self.SetNextWalkPoint());
            return;
        }

        nextDestination = point;
        Agent.SetDestination(point);
        // A stroller's next point lies about one walkDistance away, so only an enemy far from its
        // middle, such as a guard drawn off its start, runs. With a walkDistance of 4, a point 10
        // m away is beyond 8 and gets followSpeed.
        Agent.Speed = Transform.Position.Distance(point) > 2 * Data.walkDistance ? Data.followSpeed : Data.walkSpeed;
        enemie.Resume();
        (isWalking, _legTime) = (true, 0);
        WalkOn();
    }

    public void StopWalk()
    {
        Forget();
        enemie.Resume();
    }

    public void ResumeWalk()
    {
        Forget();
        SetNextWalkPoint();
    }

    /// <summary>It goes on for a moment towards where its target was last, and strolls from there.</summary>
    public void ResumeWalkDelayed()
    {
        // Set while it still moves, so that a call to SetNextWalkPoint is ignored until ResumeWalk
        // clears the flag.
        isStaying = true;
        if (!Agent.SetDestination(Agent.Destination)) Agent.ClearDestination();
        enemie.Resume();
        Linger();
    }

    protected override void OnWake()
    {
        enemie = Require<Enemie>();
        enemie.onStartRaged.Add(StopWalk);
        enemie.onStopRaged.Add(ResumeWalkDelayed);
    }

    protected override void OnDisabled() => Forget();

    private void Scatter()
    {
        // Without a navigation controller it goes straight on; with one that is not ready it tries
        // again through a zero delay.
        if (WorldsController.instance?.navigationController is { IsReady: false })
        {
            SetAtRandomPointOnStartAndSetNextWalkPoint();
            return;
        }

        if (TryFindPoint(Transform.Position, scatter: Data.walkDistance, out var point))
        {
            Agent.Warp(point);
            Transform.Rotation = Quaternion.Euler(0, Rng.Shared.Float(0, 360), 0);
        }

        Linger();
    }

    private void WalkOn()
    {
        var seconds = Rng.Shared.Float(ShortestCheck, LongestCheck);
        // The wait is added in advance, so at the check it equals the time walked: waits of 0.3
        // and 0.4 give 0.7 at the second check.
        _legTime += seconds;
        Then(seconds, static self => self.CheckLeg());
    }

    private void CheckLeg()
    {
        // A lost path measures -1, which ends the leg for any walkMinDist from 0 up. The time
        // limit ends a leg whose enemy is stuck.
        if (Agent.GetPathRemainingDistance() > Data.walkMinDist && _legTime < Data.maxWalkTime) WalkOn();
        else Stay();
    }

    private void Linger() => Then(Data.relaxStayTimeRange.getRandomValue(), static self => self.Stay());

    private void Stay()
    {
        Agent.IsStopped = true;
        (isWalking, isStaying) = (false, true);
        Then(Data.walkStayTimeRange.getRandomValue(), static self => self.ResumeWalk());
    }

    private bool TryFindPoint(Vector3 middle, float scatter, out Vector3 point)
    {
        var directions = EnemiesWalkController.instance.checkNormals;
        // Starts at a random direction and wraps around, trying each one once: of 12 with a start
        // at 10, the order is 10, 11, 0 and on to 9.
        var first = Rng.Shared.Int(0, directions.Length);
        for (var i = 0; i < directions.Length; i++)
        {
            var wish = middle + directions[(first + i) % directions.Length] * Data.walkDistance;
            if (scatter > 0) wish += new Vector3(Rng.Shared.Spread(scatter), 0, Rng.Shared.Spread(scatter));
            if (NavSurface.TryNearest(wish, Data.walkSampleRadius, out point)) return true;
        }

        point = default;
        return false;
    }

    // Timers instead of routines, since a strolling crowd must make no garbage.
    private void Then(float seconds, Action<EnemieWalking> step)
    {
        _nextStep.Cancel();
        _nextStep = After(seconds, this, step);
    }

    private void Forget()
    {
        _nextStep.Cancel();
        isWalking = isStaying = false;
    }
}
