/*
 * Turns the saved slots into one factor per stat and offers the calls that change the collection.
 * Init loads the catalogue, then the save, then the factors. A change of slots is written to Save,
 * followed by RefreshStatsImprovement and an event from GearEvents, so subscribers read the new
 * factors. GearInstance objects are made on demand over a saved piece and its design, and call
 * back into this class to change slots, shards and factors.
 */
namespace Grimhold.Progression;

/// <summary>The player's gear: what he owns and wears, and what that does to his stats.</summary>
public sealed partial class GearsManager : LazyService<GearsManager>
{
    private static string _collectPlacement = "";
    private static string _collectType = "";

    [Authored] public GearsGlobalConfig Config = null!;

    private readonly Dictionary<ShopBonusType, float> _totalStatsImprovement = [];
    private readonly Dictionary<(string Design, Rarity Rarity), int> _equalPieces = [];

    static GearsManager() => Statics.OnReset(() => OnGearCollectStart("", ""));

    public static bool IsActivated =>
        RemoteConfigLoader.GearsRemoteConfig.IsEnable || RemoteConfigLoader.BaseSystemConfig.UseInventory;

    public GearsSave Save { get; private set; } = new();

    /// <summary>The factor that worn gear puts on a stat; 1 while the feature is off.</summary>
    public static float FactorOn(ShopBonusType type) => IsActivated ? Instance?.GetStatImprovement(type) ?? 1 : 1;

    public static void DoVibrate() => Haptics.Light();

    /// <summary>Tells analytics where the following pieces come from.</summary>
    public static void OnGearCollectStart(string placement, string purchaseType) =>
        (_collectPlacement, _collectType) = (placement, purchaseType);

    /// <summary>
    /// Uses the placement and type of the latest OnGearCollectStart, which stay in force until the
    /// next one. CollectGear doesn't send this event, so its caller has to.
    /// </summary>
    public static void TrackGearCollected(GearGenericConfig config, Rarity rarity, int amount) =>
        ZKAnalytics.TrackCustomEvent("gear_collected", new EventContext
        {
            ["gear_name"] = config.ID,
            ["gear_type"] = config.TypeToText(),
            ["gear_rarity"] = rarity.ToString(),
            ["nb_received"] = amount,
            ["placement"] = _collectPlacement,
            ["purchase_type"] = _collectType,
        });

    /// <summary>1 plus what the worn pieces add.</summary>
    public float GetStatImprovement(ShopBonusType type) => _totalStatsImprovement.GetValueOrDefault(type, 1);

    public void RefreshStatsImprovement()
    {
        // Read before ComputeStats overwrites it, so that the hero is told only when his health
        // factor really changes.
        var healthBefore = GetStatImprovement(ShopBonusType.Health);
        ComputeStats();

        // The hero caches his total health.
        var hasChanged = GetStatImprovement(ShopBonusType.Health) != healthBefore;
        if (hasChanged && PlayerHealth.instance is { HasStarted: true } hero) hero.OnGearChanged();
    }

    public Sprite? GetShardTypeIcon(Type kind) => Config.GearConfigurations.GetValueOrDefault(kind)?.ShardIcon;

    public Sprite? GetGearTypeIcon(Type kind) => Config.GearConfigurations.GetValueOrDefault(kind)?.TypeIcon;

    public GearGenericConfig? GetGearConfig(string id) => Config.AllConfigsDic.GetValueOrDefault(id);

    /// <summary>Null for a piece that is not owned, or whose design has left the catalogue.</summary>
    public GearInstance? GetGearInstance(string? id) =>
        id is not null && Save.GearsDic.TryGetValue(id, out var gear) && GetGearConfig(gear.ConfigID) is { } design
            ? new GearInstance(design, gear, this)
            : null;

    /// <summary>
    /// Pieces whose design has left the catalogue are dropped, so the list can be shorter than
    /// Save.Gears.
    /// </summary>
    public List<GearInstance> GetAllGearInstances() =>
        [.. Save.Gears.Select(gear => GetGearInstance(gear.ID)).OfType<GearInstance>()];

    public List<GearInstance> GetAllInstancesOfType(Type kind) =>
        GetAllGearInstances().FindAll(piece => piece.Kind == kind);

    /// <summary>
    /// A copy, so edits to it don't reach the save; a kind without slots gives an empty list and a
    /// logged error.
    /// </summary>
    public List<string?> GetSelectedIDsOfType(Type kind) => [.. SlotsOf(kind) ?? []];

    /// <summary>One entry for each slot; null for an empty one.</summary>
    public List<GearInstance?> GetSelectedInstancesOfType(Type kind) =>
        GetSelectedIDsOfType(kind).ConvertAll(GetGearInstance);

    /// <summary>
    /// A null id empties the slot. An unknown kind, or a slot outside 0 to Count - 1, is logged and
    /// changes nothing.
    /// </summary>
    public void SetSelectedGearOfType(Type kind, string? id, int slot)
    {
        if (SlotsOf(kind) is not { } slots) return;
        if (slot < 0 || slot >= slots.Count)
        {
            Log.Error($"Type {kind.Name} doesn't have {slot} room for selection");
            return;
        }

        slots[slot] = id;
        Save.Save();
        RefreshStatsImprovement();
        GearEvents.SelectionChanged(kind, slot);
    }

    /// <summary>
    /// Each piece gets its own GUID and its own save, while the collection is saved and the event
    /// raised once for the whole batch, even when the amount is 0.
    /// </summary>
    public void CollectGear(string configID, Rarity rarity, int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            var gear = new SingleGearSave { ID = Guid.NewGuid().ToString(), ConfigID = configID, Rarity = rarity };
            Save.Add(gear);
            gear.Save();
        }

        Save.Save();
        GearEvents.GearCollected();
    }

    /// <summary>Whether an empty slot can be filled, or a worn piece upgraded.</summary>
    public bool HasUpgradeToDo()
    {
        foreach (var (kind, slots) in Save.SelectedElementsDic)
        {
            foreach (var id in slots)
            {
                if (string.IsNullOrEmpty(id) ? OwnsAny(kind) : GetGearInstance(id)?.CanUpgrade() == true) return true;
            }
        }

        return false;
    }

    public bool HasStuffToMerge()
    {
        _equalPieces.Clear();
        foreach (var gear in Save.Gears)
        {
            // CanBeMerged refuses Ultimate pieces, and a piece without a design has no
            // GearInstance to merge.
            if (gear.Rarity == Rarity.Ultimate || GetGearConfig(gear.ConfigID) is null) continue;

            // Level is left out of the key because Merge accepts pieces of different levels. With
            // 3 needed, the third equal piece ends the search.
            var key = (gear.ConfigID, gear.Rarity);
            if ((_equalPieces[key] = _equalPieces.GetValueOrDefault(key) + 1) >= Config.MergeItemNeeded) return true;
        }

        return false;
    }

    public bool ShouldShowNotif() => HasUpgradeToDo() || HasStuffToMerge();

    public void CHEAT_UnlockAll()
    {
        const int plenty = 100000;

        foreach (var id in Config.AllConfigsDic.Keys)
        {
            foreach (var rarity in Enum.GetValues<Rarity>()) CollectGear(id, rarity, 1);
        }

        foreach (var kind in Config.GearConfigurations.Keys) AddShards(kind, plenty);
    }

    protected override void Init()
    {
        // The order matters: this builds the tables of the catalogue that GearsSave.Load is
        // handed, and ComputeStats looks up the worn pieces in both.
        Config.Load();
        Save = GearsSave.Load(Config);
        ComputeStats();
    }

    private void ComputeStats()
    {
        // Empty slots, and ids without a piece or a design, resolve to null and are dropped here.
        var worn = Save.SelectedElementsDic.Values.SelectMany(slots => slots).Select(GetGearInstance)
            .OfType<GearInstance>().ToList();
        // Each stat is written, even with nothing worn, so that one whose gear was taken off
        // returns to 1.
        foreach (var stat in Enum.GetValues<ShopBonusType>())
        {
            // Summed exactly and rounded once: a factor just under 1.15 would count as 1.14 when it is truncated.
            var sum = 1 + worn.Sum(piece => (decimal)piece.GetStatImprovement(stat));
            // Shares of 0.05 and 0.10 sum to 1.15, whose nearest float is about 1.14999998; being
            // below the sum, it is raised to the next float, about 1.1500001.
            _totalStatsImprovement[stat] = (float)sum < (double)sum ? MathF.BitIncrement((float)sum) : (float)sum;
        }
    }

    private bool OwnsAny(Type kind)
    {
        foreach (var gear in Save.Gears)
        {
            if (GetGearConfig(gear.ConfigID)?.GetType() == kind) return true;
        }

        return false;
    }

    private List<string?>? SlotsOf(Type kind)
    {
        if (!Save.SelectedElementsDic.TryGetValue(kind, out var slots))
            Log.Error($"Type {kind.Name} is not recognized by Gear system.");
        return slots;
    }
}
