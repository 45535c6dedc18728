namespace Game.Meta.Shards;

/// <summary>The shards that the player owns.</summary>
public sealed class ShardsData : DataContainer;
