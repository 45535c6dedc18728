namespace HelperSystems.DooberSystem;

/// <summary>The places, other than counters, to which icons can fly.</summary>
public enum GenericDooberTargetType
{
    TrophyRoadChestTarget,
    TrophyRoadProgressionViewTarget,
    MissionButtonTarget,
    MainMenuAmmoButton,
}

public interface IGenericDooberReceiver
{
    GenericDooberTargetType TargetType { get; }

    Transform TargetObject { get; }

    /// <summary>Among the targets of a type, the smallest value wins.</summary>
    int Priority { get; }

    void ReceivedDoober();
}

/// <summary>Makes its object a target for as long as it exists.</summary>
public sealed class GenericDooberTargetMono : SceneComponent, IGenericDooberReceiver
{
    [Authored] public GenericDooberTargetType _targetId;
    [Authored] public int _priority;

    public GenericDooberTargetType TargetType => _targetId;

    public Transform TargetObject => Transform;

    public int Priority => _priority;

    public void ReceivedDoober() { }

    protected override void OnWake() => GenericDooberTargetRegistry.Register(this);

    protected override void OnGone() => GenericDooberTargetRegistry.Unregister(this);
}

public static class GenericDooberTargetRegistry
{
    private static readonly List<IGenericDooberReceiver> _receivers = [];

    static GenericDooberTargetRegistry() => Statics.OnNewRun(_receivers.Clear);

    public static void Register(IGenericDooberReceiver receiver)
    {
        if (GetReceiver(receiver.TargetType) is not null)
        {
            Log.Warning($"A receiver of the type {receiver.TargetType} was already registered. "
                + "The previous one is ignored depending on the priority.");
        }

        if (!_receivers.Contains(receiver)) _receivers.Add(receiver);
    }

    public static void Unregister(IGenericDooberReceiver receiver) => _receivers.Remove(receiver);

    /// <summary>The one with the smallest priority value; of equal ones, the last registered.</summary>
    public static IGenericDooberReceiver? GetReceiver(GenericDooberTargetType targetType) =>
        _receivers.Where(receiver => receiver.TargetType == targetType).Reverse().MinBy(receiver => receiver.Priority);
}
