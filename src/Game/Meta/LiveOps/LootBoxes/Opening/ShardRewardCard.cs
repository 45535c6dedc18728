using Game.Meta.Shards;
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Meta;

/// <summary>The card of a unit's shards. It appears in its place, and tells how near the next upgrade is.</summary>
public sealed class ShardRewardCard : RewardCard
{
    /// <summary>The balance over the price of the next upgrade; hidden for a unit that has none.</summary>
    [Authored] public Label _progressText = null!;

    public override void InitializeCard(RewardData rewardData, IRewardable rewardable, RewardData[]? bundled = null)
    {
        base.InitializeCard(rewardData, rewardable, bundled);

        var unit = rewardData.RewardIdentifier.StringIdentifier ?? "";
        var price = ShardsOfNextUpgrade(unit);
        _progressText.Object.SetActive(price > 0);
        _progressText.Text = $"{DataManager.Instance.Get<ShardsData>().GetShardBalance(unit)}/{price}";
    }

    public override void OnRevealStarted()
    {
        base.OnRevealStarted();
        Object.SetActive(false);
    }

    public override void OnRevealCompleted(float delay)
    {
        Object.SetActive(true);
        base.OnRevealCompleted(delay);
        Haptics.Light();
    }

    public override void SetStatic()
    {
        base.SetStatic();
        _progressText.Object.SetActive(false);
    }

    private static int ShardsOfNextUpgrade(string unit)
    {
        var tables = ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized();
        var level = DataManager.Instance.Get<PlayerBaseDataContainer>().GetLevel(unit);
        return tables.IsMaxLevel(unit, level) ? 0 : tables.GetUpgradePrice(unit, level + 1).Shards;
    }
}
