namespace Grimhold.Ui;

/// <summary>
/// Stands over what the goal's text speaks of, such as a button. It keeps away from the zone that
/// <see cref="WorldObjectives"/> points at, whose arrow a newcomer would otherwise take for the goal's.
/// </summary>
public sealed class GoalPointer : SceneComponent
{
    /// <summary>Metres from its target at which the hero has arrived, and an arrow would only cover him.</summary>
    private const float Arrival = 1.6f;

    [Authored] public SceneObject Arrow = null!;

    private Transform? _target;
    private Transform? _spot;

    public void Show(WorldGuide guide)
    {
        var target = TargetOf(guide);
        if (target != _target) (_target, _spot) = (target, target is null ? null : SpotOf(target));

        var isShown = _spot is not null
            && _spot.Position.Flat().Distance(PlayerController.instance.Transform.Position.Flat()) > Arrival;
        if (isShown) Transform.Position = _spot!.Position.Flat();
        Arrow.SetActive(isShown);
    }

    private static Transform? TargetOf(WorldGuide guide)
    {
        var (goal, target, _) = guide.Finder!.Step;
        return WorldObjectives.IsWanted && IsAtOnePlace(goal)
            && guide.World!.Get<WorldObjectives>() is { } objectives && target != objectives.currentTarget?.Transform
                ? target
                : null;
    }

    private static bool IsAtOnePlace(WorldGoal goal) =>
        goal is not (WorldGoal.None or WorldGoal.Collect or WorldGoal.HoldOut or WorldGoal.Boss or WorldGoal.Exit);

    /// <summary>A machine is used from its pad.</summary>
    private static Transform SpotOf(Transform target) => target.Object.FindBelow<ActionArea>()?.Transform ?? target;
}
