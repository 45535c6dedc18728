namespace Grimhold.Content;

/// <summary>An event of its own for a template, where none of its components has the right one.</summary>
public sealed class Relay : SceneComponent
{
    /// <summary>It is raised by itself when its object first appears.</summary>
    [Authored] public bool RaisesOnStart;

    [Authored] public readonly WiredEvent OnRaised = new();

    public void Raise() => OnRaised.Invoke();

    protected override void OnStarted()
    {
        if (RaisesOnStart) Raise();
    }
}
