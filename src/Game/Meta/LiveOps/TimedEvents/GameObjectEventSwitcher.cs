namespace Grimhold.Meta;

/// <summary>Shows objects in their season and hides them outside it. It decides once, when it starts.</summary>
public sealed class GameObjectEventSwitcher : SceneComponent
{
    /// <summary>Of several that list one object, the last decides.</summary>
    [Authored] public List<ActiveGameObjectsEventReference> _eventReferences = [];

    [Inject] private readonly ITimeProvider _timeProvider = null!;

    protected override void OnStarted()
    {
        if (!GlobalEventReference.Calendar.CustomizableGameObjectsEnabled) return;

        foreach (var reference in _eventReferences)
        {
            var isRunning = reference.IsRunning(_timeProvider);
            foreach (var target in reference.Targets) target.IfAlive()?.SetActive(isRunning);
        }
    }

    public sealed record ActiveGameObjectsEventReference(string EventID, List<SceneObject> Targets)
        : GlobalEventReference(EventID);
}
