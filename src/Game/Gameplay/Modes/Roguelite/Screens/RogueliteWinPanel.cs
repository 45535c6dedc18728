using System.Globalization;

namespace Grimhold.Gameplay;

public interface IRogueliteWinPanel : IScreen;

public sealed class RogueliteWinPanelProperties(RogueliteRunStats runStats) : ScreenPropertiesBase
{
    public RogueliteRunStats RunStats => runStats;
}

/// <summary>Sums up a won world. It pays the world's reward as it opens, so that closing the game loses none.</summary>
public sealed class RogueliteWinPanel : UIScreen<RogueliteWinPanelProperties>, IRogueliteWinPanel
{
    [Authored] public RogueliteResultView _result = null!;
    [Authored] public SceneObject RewardCoinsContainer = null!;
    [Authored] public SceneObject RewardGemsContainer = null!;
    [Authored] public Label RewardCoinsLabel = null!;
    [Authored] public Label RewardGemsLabel = null!;

    [Inject] private readonly RewardManager _rewardManager = null!;

    protected override void OnOpening()
    {
        _result.Show(Properties.RunStats);
        ShowRewards(Properties.RunStats.WorldNum);
    }

    private static BigInteger CoinsOf(RogueliteWorldReward reward)
    {
        if (BigInteger.TryParse(reward.RewardBigCoins, CultureInfo.InvariantCulture, out var coins)) return coins;

        Log.Error($"The coins for winning world {reward.WorldNum} are no number: \"{reward.RewardBigCoins}\"");
        return 0;
    }

    private void ShowRewards(int worldNum)
    {
        var rewards = RogueliteUtils.Config.GetDeserialized().RogueliteWorldRewards;
        var reward = rewards.Find(row => row.WorldNum == worldNum);
        var (coins, gems) = reward is null ? (0, 0) : (CoinsOf(reward), reward.RewardGems);
        RewardCoinsContainer.SetActive(coins > 0);
        RewardGemsContainer.SetActive(gems > 0);
        RewardCoinsLabel.Text = $"{TmpSpriteHelper.Coin} {coins.ReturnWithUnit()}";
        RewardGemsLabel.Text = $"{TmpSpriteHelper.Gem} {gems}";

        var placement = new AnalyticsPlacement(Placement.roguelite_stage_complete);
        if (coins > 0) DataManager.Instance.Get<LootDataContainer>().AddLoot(LootType.Coin_1, coins, placement);
        if (gems > 0) _rewardManager.SaveRewardsSilently([new LootReward(LootType.Gem_1, gems)], placement);
        DataManager.Instance.SaveNextFrame(localOnly: true);
    }
}
