namespace Grimhold.Economy;

/// <summary>Stand-in for the service that grants rewards. It grants nothing yet, and only carries its event.</summary>
public sealed class RewardManager
{
    /// <summary>Raised after a list of rewards has been put into the player's stores.</summary>
    public event Action<IReadOnlyList<RewardData>>? OnUserRewarded;

    internal void RaiseUserRewarded(IReadOnlyList<RewardData> rewards) => OnUserRewarded?.Invoke(rewards);
}
