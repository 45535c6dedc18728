namespace Grimhold.Gameplay;

/// <summary>Shows each breath of oxygen as a number that floats away from the hero.</summary>
public sealed class OxygenDropController : SceneService<OxygenDropController>
{
    private const int FirstStock = 10;

    [Authored] public OxygenDrop oxygenDropObj = null!;

    /// <summary>Seconds that a number lives.</summary>
    [Authored] public float dropTime = 1;

    /// <summary>Metres that it drifts away from the camera.</summary>
    [Authored] public float dropDistance;

    /// <summary>Metres that it rises where <see cref="yDropCurve"/> is 1.</summary>
    [Authored] public float dropHeight = 1;

    [Authored] public Curve yDropCurve = Curve.Linear();
    [Authored] public Transform camTransform = null!;

    private readonly Queue<OxygenDrop> oxygenDropsQueue = [];

    public void DropNew(Vector3 position, int amount)
    {
        var drop = oxygenDropsQueue.TryDequeue(out var idle) ? idle : NewDrop();
        drop.SetData(amount);
        drop.SetDrop(position);
    }

    public void Enqueue(OxygenDrop drop) => oxygenDropsQueue.Enqueue(drop);

    protected override void OnStarted()
    {
        for (var i = 0; i < FirstStock; i++) Enqueue(NewDrop());
    }

    private OxygenDrop NewDrop() => oxygenDropObj.Copy(Object, active: false);
}
