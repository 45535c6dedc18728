namespace Grimhold.Gameplay;

/// <summary>
/// A platform that an <see cref="AutoFerryPlatformsMover"/> takes through its moves, again and again.
/// </summary>
public sealed class AutoFerryPlatform : SceneComponent
{
    [Authored] public Transform platformTransform = null!;

    /// <summary>It is a lift.</summary>
    [Authored] public bool isVertical;

    /// <summary>At least one.</summary>
    [Authored] public AutoFerryPlatformMoveData[] autoFerryPlatformMoveDatas = [];

    /// <summary>Is held open while the current move allows enemies to arrive.</summary>
    [Authored] public EnemiesRoomSpawnerCondition? enemiesRoomSpawnerCondition;

    [Authored] public readonly WiredEvent onEnabled = new(), onPlayerEnter = new(), onPlayerExit = new();

    private Vector3 lastPos;

    public bool hasPlayer { get; private set; }

    /// <summary>How far it has moved since the last frame.</summary>
    public Vector3 deltaPos { get; private set; }

    /// <summary>The share of the current move that is done.</summary>
    public float moveT { get; private set; }

    public AutoFerryPlatformMoveData? currentAutoFerryPlatformMoveData { get; private set; }

    public void SetAutoFerryPlatformMoveData(AutoFerryPlatformMoveData move) => currentAutoFerryPlatformMoveData = move;

    public void SetPosOnCurve(float moveTime)
    {
        var move = currentAutoFerryPlatformMoveData!;
        moveT = moveTime;
        platformTransform.Position = move.moveCurve.PointOnSegment(0, move.evaluateCurve.Evaluate(moveT));
        enemiesRoomSpawnerCondition?.state = EnemiesSpawnConditionState();
    }

    public bool EnemiesSpawnConditionState()
    {
        if (enemiesRoomSpawnerCondition is null || currentAutoFerryPlatformMoveData is not { } move) return true;

        foreach (var range in move.enemiesSpawnConditionRanges)
        {
            if (!range.ValueIsInRange(moveT)) return false;
        }

        return true;
    }

    public void OnPlayerEnter()
    {
        hasPlayer = true;
        onPlayerEnter.Invoke();
    }

    public void OnPlayerExit()
    {
        hasPlayer = false;
        onPlayerExit.Invoke();
    }

    protected override void OnStarted()
    {
        lastPos = platformTransform.Position;
        OnPlayerExit();
    }

    protected override void OnLateUpdate() =>
        (deltaPos, lastPos) = (platformTransform.Position - lastPos, platformTransform.Position);

    /// <summary>A rest and the move that follows it.</summary>
    public sealed class AutoFerryPlatformMoveData
    {
        /// <summary>In seconds.</summary>
        public float stayOnStartTime, moveTime;

        public PathCurve moveCurve = null!;

        /// <summary>Maps progress in time to progress along the path.</summary>
        public Curve evaluateCurve = Curve.Linear();

        /// <summary>Enemies arrive while the share of the time lies within all of them.</summary>
        public List<MinMaxSlider> enemiesSpawnConditionRanges = [];

        public WiredEvent onBeginMoveWithPlayer = new(), onBeginMoveAlone = new(), onEndMove = new();
    }
}
