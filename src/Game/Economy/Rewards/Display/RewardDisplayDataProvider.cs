namespace Grimhold.Economy;

/// <summary>The picture, name and amount by which any reward is shown.</summary>
public static class RewardDisplayDataProvider
{
    extension(RewardData reward)
    {
        /// <summary>
        /// The loot that a dynamic pack gives in this world, if any. Other rewards are returned as they are.
        /// </summary>
        public RewardData? Resolved() =>
            reward is not DynamicLootReward pack ? reward : pack.TryGetLootReward(out var loot) ? loot : null;

        /// <summary>
        /// A random reward is shown by a fresh sample of what it may give. Rewards without ads and perks have no picture
        /// here: the first have cards of their own in the store, the second exist in a run only.
        /// </summary>
        public Sprite? GetSpriteForReward()
        {
            if (reward is RandomReward random)
            {
                return SceneContextHelper.TryResolveUsingDi(SceneContextType.Project, out RandomRewardHandler? draws)
                    ? draws.GetRewardFor(random).GetSpriteForReward()
                    : null;
            }

            if (reward is NoAdsReward || reward.Resolved() is not { } shown) return null;
            if (shown is RogueliteBuffReward)
            {
                Log.Exception(new ArgumentOutOfRangeException(nameof(reward), shown.GetCombinedId(), "It has no picture"));
                return null;
            }

            if (shown.FindRewardable() is { } rewardable) return rewardable.RewardsSprites.ShopSprite;

            Log.Error($"No rewardable for {shown.GetCombinedId()}!");
            return null;
        }

        /// <summary>In the current language; empty for a reward that has none.</summary>
        public string GetDisplayName() => reward.Resolved() is { } shown
            ? shown.FindRewardable()?.GetRewardCardLocalizedName(shown) ?? ""
            : "";

        /// <summary>The amount as on its card: "x5" keys, "1.5K" coins, a "NEW" weapon.</summary>
        public string GetAmountText() => reward.Resolved() switch
        {
            { } shown when shown.FindRewardable() is { } rewardable => rewardable.GetRewardCardAmountText(shown),
            { ProductType: PurchaseProductType.Consumable } shown => shown.Amount.ReturnWithUnit(),
            _ => "",
        };

        public IRewardable? FindRewardable() => RewardableContainer.Shared.GetByIdentifier(reward.RewardIdentifier);
    }
}
