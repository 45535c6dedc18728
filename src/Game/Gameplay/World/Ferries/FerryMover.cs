namespace Grimhold.Gameplay;

/// <summary>
/// A ferry between the piers A and B. It is twice as fast without the player, and remembers where it rests.
/// </summary>
public sealed class FerryMover : SceneComponent
{
    /// <summary>Part of its save key.</summary>
    [Authored] public string key = "";

    /// <summary>Seconds of each crossing with the player on board.</summary>
    [Authored] public float abMoveTime, baMoveTime;

    /// <summary>Maps progress in time to progress along the path.</summary>
    [Authored] public Curve abEvaluateCurve = Curve.EaseInOut(), baEvaluateCurve = Curve.EaseInOut();

    [Authored] public PathCurve abMoveCurve = null!, baMoveCurve = null!;
    [Authored] public readonly WiredEvent onABBeginMove = new(), onABEndMove = new();
    [Authored] public readonly WiredEvent onBABeginMove = new(), onBAEndMove = new();

    /// <summary>One of them is raised when the ferry is put at its saved pier.</summary>
    [Authored] public readonly WiredEvent onStartA = new(), onStartB = new();

    [Authored] public readonly WiredEvent onDisable = new();

    public bool isOnMove { get; private set; }

    /// <summary>It rests at B or is on its way there.</summary>
    public bool movingAB { get; private set; }

    public bool movingBA => !movingAB;

    /// <summary>The share of the crossing that is done.</summary>
    public float travelT { get; private set; } = 1;

    public bool hasPlayer { get; private set; }

    /// <summary>How far it has moved in this frame.</summary>
    public Vector3 deltaPos { get; private set; }

    private string FerryId => $"{key}_pierce{this.WorldName}";

    /// <param name="imidiate">Also turns round a ferry that is on its way, and leaves alone one that is at B.</param>
    public void MoveAB(bool imidiate) => Move(toB: true, imidiate);

    public void MoveBA(bool imidiate) => Move(toB: false, imidiate);

    /// <summary>Sets off for the other pier.</summary>
    public void Cross() => Move(toB: !movingAB, imidiate: false);

    public void SetActive(bool value)
    {
        Object.SetActive(value);
        if (value) LoadPierce();
        else onDisable.Invoke();
    }

    public void OnPlayerEnter() => hasPlayer = true;

    public void OnPlayerExit()
    {
        hasPlayer = false;
        if (!isOnMove) SavePierce();
    }

    public void LoadPierce()
    {
        var saved = GameModeController.SaveData;
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(FerryId, out var legacy)) saved.SetPierce(FerryId, legacy);

        (travelT, isOnMove, movingAB) = (1, false, saved.GetPierce(FerryId) != 0);
        Transform.Position = (movingAB ? baMoveCurve : abMoveCurve).PointOnSegment(0, 0);
        (movingAB ? onStartB : onStartA).Invoke();
    }

    public void SavePierce() => GameModeController.SaveData.SetPierce(FerryId, movingAB ? 1 : 0);

    protected override void OnStarted() => LoadPierce();

    protected override void OnUpdate()
    {
        if (!isOnMove) return;

        var (seconds, pace, path) =
            movingAB ? (abMoveTime, abEvaluateCurve, abMoveCurve) : (baMoveTime, baEvaluateCurve, baMoveCurve);
        if (!hasPlayer) seconds /= 2;
        travelT = seconds > 0 ? MathF.Min(1, travelT + Time.Delta / seconds) : 1;

        var place = path.PointOnSegment(0, pace.Evaluate(travelT));
        (deltaPos, Transform.Position) = (place - Transform.Position, place);
        if (travelT < 1) return;

        (isOnMove, deltaPos) = (false, Vector3.Zero);
        (movingAB ? onABEndMove : onBAEndMove).Invoke();
        if (!hasPlayer) SavePierce();
    }

    private void Move(bool toB, bool imidiate)
    {
        if (!Object.IsActive || (imidiate ? movingAB == toB : isOnMove)) return;

        (isOnMove, movingAB, travelT) = (true, toB, 1 - travelT);
        if (imidiate) SavePierce();
        (toB ? onABBeginMove : onBABeginMove).Invoke();
    }
}
