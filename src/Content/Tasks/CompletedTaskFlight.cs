/*
 * Listens to the progress of the daily and weekly missions from its start until it is gone. A
 * mission that reports itself completed fires a signal with the target on the button, provided
 * that the target is offered at that moment.
 */
using HelperSystems.DooberSystem;

namespace Grimhold.Content;

/// <summary>When a task is completed in play, flies a checklist to the button behind which it waits.</summary>
internal sealed class CompletedTaskFlight : SceneComponent
{
    [Authored] public GenericDooberTargetMono Target = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    private Action? _unsubscribe;

    /// <summary>The tasks are locked during the first level.</summary>
    private bool IsTargetOffered =>
        Target.IsActiveAndEnabled && !ScreenOwner.IsScreenTaken && LevelController.instance.totalLvl > 1;

    public static void AddTo(Scene scene, SceneObject button)
    {
        var target = new GenericDooberTargetMono { _targetId = GenericDooberTargetType.MissionButtonTarget };
        scene.Add("Completed tasks").Add(new CompletedTaskFlight { Target = button.Add(target) });
    }

    protected override void OnStarted()
    {
        // The controller must already exist with both periods filled, as missions added later are
        // not listened to.
        var tasks = MissionAchievementController.instance;
        foreach (var mission in tasks.dailyMission.missionDataList.Concat(tasks.weeklyMission.missionDataList))
        {
            // Kept in a variable because only the same delegate can be taken off the event again.
            Action announce = () => Announce(mission);
            mission.OnProgressChanged += announce;
            _unsubscribe += () => mission.OnProgressChanged -= announce;
        }
    }

    protected override void OnGone() => _unsubscribe?.Invoke();

    /// <summary>
    /// Reads the state during the event, so a mission must change its state before it reports
    /// progress.
    /// </summary>
    private void Announce(MissionData mission)
    {
        if (mission.currentState == MissionData.State.Completed && IsTargetOffered)
            _signalBus.Fire(new SendGenericDooberSignal(StartPos: null, Target, Icons.Checklist, Count: 1));
    }
}
