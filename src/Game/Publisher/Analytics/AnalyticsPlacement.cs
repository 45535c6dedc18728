using Newtonsoft.Json;

namespace Grimhold.Publisher;

/// <summary>
/// Where a reward, a spend or a purchase happened: a kind of place and a free-form string that narrows it.
/// </summary>
public readonly record struct AnalyticsPlacement(
    [property: JsonProperty] Placement PlacementType,
    [property: JsonProperty] string? SubPlacement = null);

/// <summary>The items of transactions that have no list of their own.</summary>
public enum Item
{
    none,
    skip_it,
    shard,
    player_lives,
}
