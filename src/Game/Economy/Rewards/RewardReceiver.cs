namespace Grimhold.Economy;

/// <summary>Stand-in for the place on the screen to which the icons of a reward fly. None are sent yet.</summary>
public sealed class RewardReceiver : SceneComponent
{
    public event Action? OnReceivedReward;

    public RewardIdentifier Identifier { get; private set; }

    /// <summary>Icons are on their way.</summary>
    public bool WillReceive { get; internal set; }

    public void SetIdentifier(RewardIdentifier identifier) => Identifier = identifier;

    public void ReceivedDoober(RewardData rewardData)
    {
        WillReceive = false;
        OnReceivedReward?.Invoke();
    }
}
