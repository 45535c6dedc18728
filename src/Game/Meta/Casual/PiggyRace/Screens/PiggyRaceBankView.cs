namespace Grimhold.Meta;

/// <summary>The piggy bank with the gems that all participants have put into it.</summary>
public sealed class PiggyRaceBankView : SceneComponent
{
    private const float GrowthSeconds = 2;

    [Authored] public PiggyRaceRewardView _totalReward = null!;
    [Authored] public Effect _vfxPrefab = null!;
    [Authored] public RewardShake _rewardShake = null!;

    /// <summary>The value that was last set. <see cref="AddValue"/> leaves it as it is.</summary>
    public int CurrentValue { get; private set; }

    public void SetValue(int value) => _totalReward.SetReward(CurrentValue = value, containMainPrize: true, 0);

    public async Task AddValue(int value)
    {
        if (value == 0) return;

        _rewardShake.PlayShake();
        _vfxPrefab.Stop();
        _vfxPrefab.Play();
        _totalReward.SetReward(CurrentValue + value, containMainPrize: true, GrowthSeconds);
        await Wait.RealSeconds(GrowthSeconds, LifeToken);
    }
}
