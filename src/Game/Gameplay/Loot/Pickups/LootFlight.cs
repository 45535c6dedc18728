/*
 * One flight runs at a time, as a phase with a duration. Begin records the starting position and
 * switches the component on, and OnUpdate turns the elapsed time into a share from 0 to 1 that
 * moves or shrinks the pickup. Finish then either chains to the next phase, as from Deposit to
 * Shrink or from Rise through Hold to Deliver, or switches off and tells the view how the flight
 * ended.
 */
namespace Legacy.Loot;

/// <summary>Moves a pickup through the air. It is switched on only while it does.</summary>
public sealed class LootFlight : SceneComponent
{
    private const float ShrinkTime = 0.75f;
    private const float ShowOffPhaseTime = 0.75f;
    private const float ShowOffDepth = 15;

    /// <summary>Keeps rounding errors in the summed frame times from adding a frame to the flight.</summary>
    private const float Tolerance = 1e-4f;

    private static readonly Vector2 ShowOffScreenShare = new(0.5f, 0.75f);

    [Authored] public LootView view = null!;

    private Phase _phase;
    private float _time;
    private float _duration;
    private Vector3 _start;
    private Vector3 _end;
    private Transform _target = null!;
    private Transform? _deck;
    private Vector3 _deckStart;
    private CollectPath _collectPath;
    private CustomPath _customPath;

    /// <summary>
    /// The order carries meaning: Arrive treats Collect and all after it as flights to the hero,
    /// and Finish reaches Hold and Deliver by adding 1.
    /// </summary>
    private enum Phase { Drop, Deposit, Shrink, Path, Collect, Rise, Hold, Deliver }

    /// <summary>
    /// Worked out at each use, so it follows the camera. Without a main camera it falls back to
    /// _start and the pickup stays put.
    /// </summary>
    private Vector3 ShowOffPoint =>
        Camera.Main?.ScreenToWorld(ShowOffScreenShare * new Vector2(Screen.Width, Screen.Height), ShowOffDepth)
        ?? _start;

    /// <summary>
    /// The position is set before Begin, which copies it into _start; a later assignment would
    /// leave the arc starting elsewhere.
    /// </summary>
    internal void Drop(Vector3 start, Vector3 end, float time, Transform? deck)
    {
        (Transform.Position, _end, _deck, _deckStart) = (start, end, deck, deck?.Position ?? default);
        Begin(Phase.Drop, time);
    }

    internal void Deposit(in DropToDropAreaData data)
    {
        (Transform.Position, _target) = (data.spawnPos, data.destPos);
        Begin(Phase.Deposit, data.dropTime);
    }

    internal void Follow(CustomPath path, float time)
    {
        (_customPath, Transform.Position) = (path, path.PointAt(0));
        Begin(Phase.Path, time);
    }

    internal void Collect(Transform target, float time)
    {
        _collectPath = new CollectPath(Transform.Position, target);
        Begin(Phase.Collect, time);
    }

    /// <summary>Holds the pickup up before the player's eyes, then brings it to him.</summary>
    internal void ShowOff(Transform target)
    {
        _target = target;
        Begin(Phase.Rise, ShowOffPhaseTime);
    }

    /// <summary>Ends a flight to the hero at once.</summary>
    internal void Arrive()
    {
        if (!Enabled || _phase < Phase.Collect) return;

        Enabled = false;
        view.OnReachedCollector();
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        var isOver = _time >= _duration - Tolerance;
        // A duration of 0 is over at the first update and so never divides. At 0.3 s of the 0.75 s
        // shrink, the share is 0.4 and the scale 0.6.
        var share = isOver ? 1 : _time / _duration;

        if (_phase == Phase.Shrink) Transform.LocalScale = new Vector3(1 - share);
        else Transform.Position = PointAt(share);

        if (isOver) Finish();
    }

    private void Begin(Phase phase, float duration) =>
        (_phase, _duration, _time, _start, Enabled) = (phase, duration, 0, Transform.Position, true);

    /// <summary>
    /// A deck that has moved 2 m since the throw shifts the arc by 2 m; without a deck the shift is
    /// zero. Deposit, Collect and Deliver read the target's current position, so they end on it
    /// even if it moves.
    /// </summary>
    private Vector3 PointAt(float share) => _phase switch
    {
        Phase.Drop => GeneralLootDropController.instance.dropBazierCurve.PointBetween(_start, _end, share)
            + (_deck?.Position - _deckStart ?? default),
        Phase.Deposit => Vector3.Lerp(_start, _target.Position, share)
            + Vector3.Up * LootDropController.instance.ArcHeightAt(share),
        Phase.Path => _customPath.PointAt(share),
        Phase.Collect => _collectPath.PointAt(share),
        Phase.Rise => Vector3.Lerp(_start, ShowOffPoint, share),
        Phase.Hold => ShowOffPoint,
        _ => Vector3.Lerp(_start, _target.Position, share),
    };

    private void Finish()
    {
        switch (_phase)
        {
            case Phase.Deposit:
                Begin(Phase.Shrink, ShrinkTime);
                view.dropToDropAreaData.onDropEnd(view.amount);
                return;
            case Phase.Rise or Phase.Hold:
                Begin(_phase + 1, ShowOffPhaseTime);
                return;
        }

        // Switched off before the view is told, so that a flight the view starts in response stays
        // on.
        Enabled = false;
        if (_phase == Phase.Drop) view.OnLanded();
        else if (_phase == Phase.Shrink) view.DisableAndEnqueueToPool();
        else if (_phase == Phase.Path) view.OnPathEnded(_customPath.DisappearsAtEnd);
        else view.OnReachedCollector();
    }

    /// <summary>A designer's path, of which either end can be the player's collect point.</summary>
    internal readonly record struct CustomPath(
        PathCurve Curve, bool StartsAtPlayer, bool EndsAtPlayer, bool DisappearsAtEnd)
    {
        private static Vector3 Player => PlayerLootCollector.instance.collectTransform.Position;

        /// <summary>
        /// A player end is read at each call, so the path follows him during the flight.
        /// </summary>
        public Vector3 PointAt(float share) => Curve.PointBetween(
            StartsAtPlayer ? Player : Curve.AnchorPosition(0), EndsAtPlayer ? Player : Curve.AnchorPosition(1), share);
    }
}
