namespace Grimhold.Foundation;

/// <summary>Carries an object along a path once.</summary>
public sealed class MoveByBazier : SceneComponent
{
    /// <summary>The heading is taken over this share of the path, which smooths it.</summary>
    private const float LookBack = 0.05f;

    /// <summary>How long the path takes, in seconds of game time.</summary>
    [Authored] public float time = 1;

    [Authored] public PathCurve bezierCurve = null!;

    /// <summary>Turns the object to face its direction of travel.</summary>
    [Authored] public bool lookAtDirection;

    /// <summary>Where the object's top points while it is turned.</summary>
    [Authored] public Vector3 lookDir = Vector3.Up;

    /// <summary>A turn on top of the heading, in degrees.</summary>
    [Authored] public Vector3 lookOffset;

    [Authored] public readonly WiredEvent onComplete = new();

    public void BeginMovement()
    {
        StopRoutines();
        Run(Move());
    }

    public void SetEndPoint() => Place(1, bezierCurve.PointAt(1 - LookBack));

    private IEnumerator<Wait> Move()
    {
        var last = Transform.Position;
        for (var elapsed = 0f; elapsed < time;)
        {
            elapsed = MathF.Min(elapsed + Time.Delta, time);
            Place(elapsed / time, last);
            last = bezierCurve.PointAt(MathF.Max(elapsed / time - LookBack, 0));
            yield return Wait.NextFrame();
        }

        onComplete.Invoke();
    }

    private void Place(float share, Vector3 last)
    {
        Transform.Position = bezierCurve.PointAt(share);
        if (!lookAtDirection) return;

        var heading = VectorExtensions.LookRotation(Transform.Position - last, lookDir);
        Transform.Rotation = heading * Quaternion.Euler(lookOffset);
    }
}
