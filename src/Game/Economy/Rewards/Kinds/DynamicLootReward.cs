using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using static Grimhold.Store.ShopResourcesWorldData;

namespace Grimhold.Economy;

/// <summary>The first, second and further materials of a world. Coins are not counted.</summary>
public enum ResourceType : byte
{
    None,
    Resource1,
    Resource2,
    Resource3,
    Resource4,
    Resource5,
    Resource6,
}

public enum PackSize : byte
{
    Small,
    Medium,
    Big,
}

/// <summary>
/// A pack of loot whose kind and amount fit the current story world: "DynamicLoot-Resource2-Big" is a big pack of its
/// second material, "DynamicLoot-Coin_1-Small" a small one of coins.
/// </summary>
public sealed class DynamicLootReward : RewardData
{
    private const double SmallestMultiplier = 0.001;

    [JsonProperty("resource_id", DefaultValueHandling = DefaultValueHandling.Ignore)]
    public ResourceType ResourceType;

    /// <summary>Used only while <see cref="ResourceType"/> is none.</summary>
    [JsonProperty("loot_type", DefaultValueHandling = DefaultValueHandling.Ignore)]
    public LootType LootType;

    [JsonProperty("pack_size")] public PackSize PackSize;

    /// <summary>Factor on the amount of the pack.</summary>
    [JsonProperty("multiplier")] public double Multiplier = 1;

    /// <summary>The resources of the other packs in its bundle, which it avoids as a fallback.</summary>
    private ResourceType[] excludeIfInefficient = [];

    private bool _isMisnamed;

    public override RewardIdentifier RewardIdentifier => new(RewardType.DynamicLoot, $"{ResourceType}-{PackSize}");

    /// <summary>The identifier does not tell a pack of coins from one of bricks.</summary>
    internal override RewardIdentifier MergeKey => new(RewardType, GetCombinedId());

    public override bool IsValid() => TryGetResourceData(out _);

    public override string GetCombinedId() =>
        ResourceType == ResourceType.None ? $"{RewardType}-{LootType}-{PackSize}" : base.GetCombinedId();

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() => CombinedIdsOf(
        from resource in Enum.GetValues<ResourceType>().Except([ResourceType.None])
        from size in Enum.GetValues<PackSize>()
        select $"{resource}-{size}");

    public override void InitializeWithCombinedId(string id)
    {
        var pieces = id.Split('-');
        var isResource = TryParseName(pieces[0], out ResourceType resource, ignoreCase: false);
        var isLoot = TryParseName(pieces[0], out LootType loot, ignoreCase: false);
        _isMisnamed = !isResource && !isLoot;
        if (_isMisnamed)
        {
            Log.Error($"[DynamicLootReward] Couldn't parse {id}!");
            return;
        }

        if (isResource) ResourceType = resource;
        else LootType = loot;
        PackSize = pieces.Length > 1 && TryParseName(pieces[1], out PackSize size) ? size : PackSize.Small;

        // Configuration is read before there is a world; such a reward gets its amount when it is shown or granted.
        if (WorldsController.instance is not null) TryGetLootReward(out _);
    }

    /// <summary>Resolves the pack against the current world, and keeps the result as its own amount too.</summary>
    public bool TryGetLootReward([NotNullWhen(true)] out LootReward? lootReward)
    {
        lootReward = null;
        if (Multiplier is 0 or double.NaN || !TryGetResourceData(out var packs) || packs.amounts.Length == 0)
            return false;

        var pack = packs.amounts[Math.Min((int)PackSize, packs.amounts.Length - 1)].Value;
        if (pack <= 0) return false;

        Amount = int.CreateSaturating(pack.MulByDouble(Multiplier));
        lootReward = new LootReward(packs.lootType, Amount);
        if (lootReward.IsValid()) return true;

        Log.Error($"Loot count is not valid for {pack}-{LootType}! Amount: {Amount}");
        return false;
    }

    public bool TryGetLootType(out LootType lootType)
    {
        lootType = TryGetResourceData(out var packs) ? packs.lootType : default;
        return packs is not null;
    }

    public bool TryGetResourceData([NotNullWhen(true)] out ShopResourcesData? resourcesData)
    {
        var world = _isMisnamed ? null : FindWorldResources();
        resourcesData = ResourceType == ResourceType.None
            ? world?.GetDataByLootType(LootType)
            : world?.shopResourcesDatas.ElementAtOrDefault(GetResourceIndex(ResourceType, world.shopResourcesDatas));
        return resourcesData is not null;
    }

    /// <summary>The entry of a resource, or of another material where the world has fewer; -1 if it has none.</summary>
    internal int GetResourceIndex(ResourceType resourceType, ShopResourcesData[] resourcesData)
    {
        var materials = Enumerable.Range(0, resourcesData.Length)
            .Where(index => resourcesData[index].lootType != LootType.Coin_1).ToList();
        if (materials.Count == 0) return -1;
        if ((int)resourceType <= materials.Count) return materials[(int)resourceType - 1];

        // Coins come first in every world, so the index of a material is also its resource number.
        var unused = materials.FindIndex(index => !excludeIfInefficient.Contains((ResourceType)index));
        if (unused >= 0) return materials[unused];

        Log.Warning($"Using {(ResourceType)materials[^1]} instead of {resourceType}!");
        return materials[^1];
    }

    internal void AvoidOthersIn(IEnumerable<RewardData> bundle) => excludeIfInefficient =
        [.. bundle.OfType<DynamicLootReward>().Where(other => other != this).Select(other => other.ResourceType)];

    internal override void SetAmount(double amount) => Multiplier = amount > SmallestMultiplier ? amount : 1;

    internal override void Merge(RewardData other) => Multiplier += ((DynamicLootReward)other).Multiplier;

    private static ShopResourcesWorldData? FindWorldResources()
    {
        if (WorldsController.instance is not { } worlds) return Missing("World controller is null!");
        if (worlds.GetWorld(LevelController.instance.worldNum - 1) is not { } world) return Missing("World is null!");

        return world.Get<ShopResourcesWorldData>() ?? Missing("World doesn't have resource data!");

        static ShopResourcesWorldData? Missing(string reason)
        {
            Log.Error($"Can't get LootReward! {reason}");
            return null;
        }
    }
}
