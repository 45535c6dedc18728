using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Economy;

/// <summary>
/// The catalogue of how rewards look. Features add their own things while they register their assets.
/// </summary>
public sealed class RewardableContainer : DataAsset
{
    private readonly List<IRewardable> _rewardables = [];
    private readonly Dictionary<RewardIdentifier, IRewardable> _byIdentifier = [];
    private readonly Dictionary<RewardType, Func<string, IRewardable>> _fallbacks = [];

    public static RewardableContainer Shared => Assets.Get<RewardableContainer>();

    public IReadOnlyList<IRewardable> Rewardables => _rewardables;

    /// <summary>Of two with the same identifier, the first is found.</summary>
    public void Add(IRewardable rewardable)
    {
        _rewardables.Add(rewardable);
        _byIdentifier.TryAdd(rewardable.RewardIdentifier, rewardable);
    }

    /// <summary>
    /// Sets a factory that builds a rewardable from its identifier, for those of a type that were not added.
    /// </summary>
    public void SetFallback(RewardType type, Func<string, IRewardable> describe) => _fallbacks[type] = describe;

    public IRewardable? GetByIdentifier(RewardIdentifier identifier) =>
        _byIdentifier.GetValueOrDefault(identifier)
        ?? _fallbacks.GetValueOrDefault(identifier.RewardType)?.Invoke(identifier.StringIdentifier ?? "");

    public bool TryGetByIdentifier(RewardIdentifier identifier, [NotNullWhen(true)] out IRewardable? rewardable) =>
        (rewardable = GetByIdentifier(identifier)) is not null;

    public T[] GetAll<T>() where T : IRewardable => [.. _rewardables.OfType<T>()];

    public Sprite? GetSharedSprite(RewardIdentifier identifier) =>
        GetByIdentifier(identifier)?.RewardsSprites.SharedSprite;
}
