namespace Grimhold.Economy;

/// <summary>A place on the screen to which the icons of one rewardable thing fly.</summary>
public interface IRewardReceiver
{
    RewardIdentifier Identifier { get; }

    /// <summary>In pixels.</summary>
    Vector2 ScreenPosition { get; }

    /// <summary>Among the receivers of a thing, the smallest value wins.</summary>
    int Priority { get; }

    /// <summary>The first icon has landed here.</summary>
    void ReceivedDoober(RewardData rewardData);
}

/// <summary>The receivers that are on the screen.</summary>
public static class RewardReceiverRegistry
{
    private static readonly List<IRewardReceiver> _receivers = [];

    static RewardReceiverRegistry() => Statics.OnNewRun(_receivers.Clear);

    public static void Register(IRewardReceiver receiver)
    {
        if (!_receivers.Contains(receiver)) _receivers.Add(receiver);
    }

    public static void Unregister(IRewardReceiver receiver) => _receivers.Remove(receiver);

    /// <summary>The one with the smallest priority value; of equal ones, the last registered.</summary>
    public static IRewardReceiver? GetReceiver(RewardIdentifier identifier) =>
        _receivers.Where(receiver => receiver.Identifier == identifier).Reverse().MinBy(receiver => receiver.Priority);
}

/// <summary>A receiver of a currency that is not registered: it serves only the flights that name it.</summary>
public sealed class DooberRewardReceiverMono : SceneComponent, IRewardReceiver
{
    [Authored] public CurrencyType _rewardType;
    [Authored] public int _rewardPriority;

    public RewardIdentifier Identifier => RewardIdentifier.Of(_rewardType);

    public Vector2 ScreenPosition => Transform.Position.AsVector2();

    public int Priority => _rewardPriority;

    public void ReceivedDoober(RewardData rewardData) { }
}
