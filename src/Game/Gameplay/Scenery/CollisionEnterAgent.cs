namespace Grimhold.Gameplay;

/// <summary>Raises an event when something with one of its tags bumps into its object.</summary>
public sealed class CollisionEnterAgent : SceneComponent
{
    [Authored] public string[] tags = [];

    /// <summary>Only the first collision raises the event; all are counted.</summary>
    [Authored] public bool isOneTime;

    [Authored] public readonly WiredEvent onEnterAction = new();

    public int collisionsCounter { get; private set; }

    protected override void OnCollisionEnter(Collider other)
    {
        if (Array.IndexOf(tags, other.Object.Tag) < 0) return;

        if (!isOneTime || collisionsCounter == 0) onEnterAction.Invoke();
        collisionsCounter++;
    }
}
