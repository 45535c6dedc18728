namespace Grimhold.Economy;

/// <summary>The shards of one unit. They come on the card of their rarity, and never fly.</summary>
public sealed class ShardRewardable(string identifier, ShardRarity shardRarity = ShardRarity.Common) : Rewardable
{
    public string Identifier => identifier;

    /// <summary>The rarity of its base unit, or the one given here for an id that is no unit.</summary>
    public ShardRarity ShardRarity => ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized()
        .TryGetRarityForShard(Identifier, out var configured) ? configured : shardRarity;

    public override RewardIdentifier RewardIdentifier => new(RewardType.Shard, Identifier);

    public override bool ShowDoober => false;

    public override bool ShowRewardCard => true;

    public override RewardCard GetRewardCard() =>
        SceneContextHelper.ResolveUsingDi<ShardRewardCardContainer>(SceneContextType.Project).GetCard(ShardRarity);
}

/// <summary>The card template of each rarity.</summary>
public sealed class ShardRewardCardContainer(IReadOnlyDictionary<ShardRarity, RewardCard> cards) : DataAsset
{
    /// <summary>A rarity without a card of its own has the common one.</summary>
    public RewardCard GetCard(ShardRarity rarity) => cards.GetValueOrDefault(rarity) ?? cards[ShardRarity.Common];
}
