namespace Grimhold.Gameplay;

/// <summary>The pool of one kind of floating number, and the settings of their flight.</summary>
public abstract class FloatingNumberController<TSelf> : SceneService<TSelf>
    where TSelf : FloatingNumberController<TSelf>
{
    private const int FirstStock = 10;

    /// <summary>Seconds that a number lives.</summary>
    [Authored] public float dropTime = 1;

    /// <summary>Metres that it drifts away from the camera.</summary>
    [Authored] public float dropDistance;

    /// <summary>Metres that it rises where <see cref="yDropCurve"/> is 1.</summary>
    [Authored] public float dropHeight = 1;

    /// <summary>Metres over which numbers fan out sideways, so that those in quick succession stay apart.</summary>
    [Authored] public float dropWidth;

    /// <summary>Its rise over its life.</summary>
    [Authored] public Curve yDropCurve = Curve.Linear();

    /// <summary>Factor on its size over its life.</summary>
    [Authored] public Curve scaleCurve = Curve.Constant(1);

    [Authored] public Transform camTransform = null!;

    private readonly Queue<FloatingNumber<TSelf>> _idle = [];

    protected int FlyingCount => Object.Children.Count - _idle.Count;

    public void Enqueue(FloatingNumber<TSelf> drop) => _idle.Enqueue(drop);

    protected override void OnStarted()
    {
        for (var i = 0; i < FirstStock; i++) Enqueue(Create());
    }

    /// <summary>Returns a new, hidden number below the controller.</summary>
    protected abstract FloatingNumber<TSelf> Create();

    /// <summary>Returns the number that has been idle longest, or a new one.</summary>
    protected FloatingNumber<TSelf> Take() => _idle.TryDequeue(out var drop) ? drop : Create();
}
