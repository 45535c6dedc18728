namespace Grimhold.Progression;

/// <summary>An owned piece of gear, and what can be done with it. What is not allowed does nothing.</summary>
public sealed class GearInstance(GearGenericConfig config, SingleGearSave save, GearsManager manager)
{
    /// <summary>What levels cost, beside shards.</summary>
    public const LootType Currency = LootType.BaseComponent1;

    private const int ResetShardsFactor = 3;

    private static readonly ShopBonusType[] AllStats = Enum.GetValues<ShopBonusType>();

    public GearGenericConfig Config => config;

    public Type Kind => config.GetType();

    public Rarity Rarity => save.Rarity;

    /// <summary>The sum of its stats, by which pieces of a kind are compared.</summary>
    public float Strength
    {
        get
        {
            var sum = 0f;
            foreach (var stat in AllStats) sum += GetStatImprovement(stat);
            return sum;
        }
    }

    private bool IsOwned => manager.Save.GearsDic.ContainsKey(save.ID);

    private List<string?> Slots => manager.Save.SelectedElementsDic.GetValueOrDefault(Kind) ?? [];

    private GearsGlobalConfig.LevelConfig NextStep => manager.Config.Levels[save.Level];

    private IEnumerable<GearsGlobalConfig.LevelConfig> StepsTaken =>
        Enumerable.Range(0, save.Level).Select(manager.Config.Levels.AtOrLast);

    /// <summary>The rarest first, then by kind and design.</summary>
    public static int CompareGears(GearInstance a, GearInstance b) =>
        a.Rarity != b.Rarity ? b.Rarity - a.Rarity
        : a.Kind != b.Kind ? string.CompareOrdinal(a.Kind.Name, b.Kind.Name)
        : string.CompareOrdinal(a.Config.ID, b.Config.ID);

    public string GetID() => save.ID;

    /// <summary>Counted from 0; screens show one more.</summary>
    public int GetLevel() => save.Level;

    public float GetStatImprovement(ShopBonusType type) => config.GetValue(type, save.Level, Rarity);

    public int GetCurrentSelectedIndex() => Slots.IndexOf(save.ID);

    public bool IsSelected() => GetCurrentSelectedIndex() != -1;

    /// <summary>The worn piece that <see cref="Select"/> would replace, if any.</summary>
    public GearInstance? Rival() => manager.GetGearInstance(Slots.ElementAtOrDefault(SlotToTake()));

    public bool IsBetterThanWorn() => !IsSelected() && Strength > (Rival()?.Strength ?? 0);

    public void Select() => manager.SetSelectedGearOfType(Kind, save.ID, SlotToTake());

    public void Unselect()
    {
        if (IsSelected()) manager.SetSelectedGearOfType(Kind, null, GetCurrentSelectedIndex());
    }

    public bool IsLevelMax() => save.Level >= manager.Config.MaxLevelPerRarity[(int)Rarity];

    public int GetShardsAmount() => manager.ShardsAmount(Kind);

    public int UpgradeShardsNeeded() => IsLevelMax() ? 1 : NextStep.ShardsNeeded;

    public BigInteger UpgradePrice() => IsLevelMax() ? 0 : NextStep.Cost;

    public bool HasEnoughShardsToUpgrade() => !IsLevelMax() && GetShardsAmount() >= UpgradeShardsNeeded();

    public bool HasEnoughMoneyToUpgrade() => !IsLevelMax() && ChestsManager.GetCurrency(Currency) >= UpgradePrice();

    public bool CanUpgrade() => HasEnoughShardsToUpgrade() && HasEnoughMoneyToUpgrade();

    public void DoUpgrade()
    {
        if (!IsOwned || !CanUpgrade()) return;

        var step = NextStep;
        manager.AddShards(Kind, -step.ShardsNeeded);
        save.Level++;
        save.Save();
        if (step.Cost != 0) ChestsManager.SpendCurrency(Currency, step.Cost, new(Placement.gear_upgrade));
        Changed();
    }

    /// <summary>The shards that its levels took, and three for each common piece that went into it.</summary>
    public int GetResetShards() =>
        StepsTaken.Sum(step => step.ShardsNeeded) + (int)Math.Pow(ResetShardsFactor, (int)Rarity + 1);

    public BigInteger GetResetSoft() => StepsTaken.Aggregate(BigInteger.Zero, (sum, step) => sum + step.Cost);

    /// <summary>Dismantles the piece for its refund.</summary>
    public void Reset()
    {
        if (!IsOwned) return;

        manager.AddShards(Kind, GetResetShards());
        ChestsManager.EarnCurrency(Currency, GetResetSoft(), new(Placement.gear_reset));
        Unselect();
        Delete();
        Changed();
    }

    public bool CanBeMerged(GearInstance other) =>
        Rarity != Rarity.Ultimate && config == other.Config && Rarity == other.Rarity;

    /// <summary>
    /// Uses up the others to raise its rarity. It takes the highest level among them all, and the slot of one that the
    /// hero wears.
    /// </summary>
    public void Merge(IReadOnlyList<GearInstance> others)
    {
        List<GearInstance> all = [this, .. others];
        var needed = manager.Config.MergeItemNeeded;
        if (all.Count != needed || all.DistinctBy(piece => piece.GetID()).Count() != needed) return;
        if (!all.TrueForAll(piece => piece.IsOwned && piece.CanBeMerged(this))) return;

        save.Rarity++;
        save.Level = all.Max(piece => piece.GetLevel());
        var wornSlot = others.Max(other => other.GetCurrentSelectedIndex());
        if (wornSlot >= 0 && !IsSelected()) Slots[wornSlot] = save.ID;
        foreach (var other in others) other.Delete();
        save.Save();
        Changed();
    }

    /// <summary>A slot that holds the piece is left as it is, and reads as empty.</summary>
    public void Delete()
    {
        manager.Save.Remove(save);
        manager.Save.Save();
        save.Delete();
        GearEvents.GearDestroyed();
    }

    private int SlotToTake() => Math.Max(0, Slots.FindIndex(string.IsNullOrEmpty));

    /// <summary>The preferences and the wallet go to the disk together.</summary>
    private void Changed()
    {
        DataManager.Instance.SaveNextFrame(localOnly: true);
        manager.RefreshStatsImprovement();
        GearEvents.GearUpgraded(this);
    }
}
