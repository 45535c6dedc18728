/*
 * Turns a chest config into a granted reward. OpenChest settles which config applies, has a
 * ChestRoller roll it, collects each entry and saves; only then does OpenAndShow hand the result
 * to the opening screen, which replays what the player already owns. Currency calls pass straight
 * to NewUpgradeController, while the tutorial index and the time of the next silver key live in
 * preferences.
 */
namespace Grimhold.Progression;

/// <summary>Opens gear chests. All that a chest holds is granted before anything is shown.</summary>
public sealed class ChestsManager : LazyService<ChestsManager>
{
    private const string TutorialIndexKey = "ZT_CHEST_TUTOINDEX";
    private const string NextSilverKeyKey = "ZT_NEXT_SILVER_KEY";

    [Authored] public ChestsGlobalConfig Config = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    /// <summary>How many of the tutorial chests have been opened.</summary>
    public int TutorialIndex
    {
        // A negative stored value reads as 0, so the index cannot point before the first tutorial
        // chest.
        get => Math.Max(0, Prefs.GetInt(TutorialIndexKey));
        set => Prefs.SetInt(TutorialIndexKey, value);
    }

    public DateTimeOffset NextSilverKey
    {
        get => LocalDay.Read(NextSilverKeyKey, SilverKeyPeriod);
        set => LocalDay.Write(NextSilverKeyKey, value);
    }

    public BigInteger SilverKeys => GetCurrency(LootType.GearSilverKey);

    public BigInteger GoldKeys => GetCurrency(LootType.GearGoldKey);

    private TimeSpan SilverKeyPeriod => TimeSpan.FromHours(Config.SilverKeyHoursDelay);

    public static int GetPlayerLevel() => GetCurrentGameplayLevel();

    /// <summary>The furthest story world that the player has reached.</summary>
    public static int GetCurrentGameplayLevel() => LevelController.instance is { } levels
        ? Math.Min(WorldsController.instance.GetNumberWorld(), levels.totalLvl)
        : 1;

    public static BigInteger GetCurrency(LootType type) => NewUpgradeController.GetCurrency(type);

    public static void EarnCurrency(LootType type, BigInteger amount, AnalyticsPlacement placement) =>
        NewUpgradeController.EarnCurrency(type, amount, placement);

    public static void SpendCurrency(LootType type, BigInteger amount, AnalyticsPlacement placement) =>
        NewUpgradeController.SpendCurrency(type, amount, placement);

    public bool HasTutorialChests() => TutorialIndex < Config.TutorialChests.Count;

    /// <summary>Rolls a chest without granting it.</summary>
    public ChestLoot GenerateChest(ChestConfig config, int level) => new ChestRoller(Config, Rng.Shared)
        .Roll(config, level, GearsManager.Instance?.Config.DesignsUnlockedAt(level) ?? []);

    public ChestLoot OpenChest(ChestConfig config, int level)
    {
        // The lookup also stores the next index: with two tutorial chests, the first call takes
        // entry 0 and stores 1, the second takes entry 1 and stores 2, and after that the default
        // chest itself is rolled.
        if (config == Config.DefaultChest && HasTutorialChests()) config = Config.TutorialChests[TutorialIndex++];

        var chest = GenerateChest(config, level);
        foreach (var (amount, item, rarity) in chest.Loots) item.Collect(amount, rarity);
        DataManager.Instance.SaveNow();
        return chest;
    }

    /// <param name="onShown">Runs when the player has closed the opening screen.</param>
    public void OpenAndShow(ChestConfig config, Action? onShown = null)
    {
        var chest = OpenChest(config, GetPlayerLevel());
        // Without a screen the loot stays granted, but onShown does not run.
        _uiManager.TryOpen<IChestOpeningView>()?.Show([chest], onShown);
    }

    public void OpenDefaultChest(Action? callback)
    {
        GearsManager.OnGearCollectStart(Config.DefaultChest.ID, "gameplay");
        OpenAndShow(Config.DefaultChest, callback);
    }

    /// <summary>Rolls for a silver key. A hit blocks the next rolls for some hours.</summary>
    public bool DropSilverKey()
    {
        if (GetCurrentGameplayLevel() <= 1 || LocalDay.Now < NextSilverKey) return false;
        // At 5 percent, a roll of 4.9 hits and one of 5 misses.
        if (Rng.Shared.Float(0, 100) >= Config.SilverKeyPercent) return false;

        // Only a hit moves the time, so a miss can be rolled again at once. The key is not granted
        // here; the caller learns of it from the result.
        NextSilverKey = LocalDay.Now + SilverKeyPeriod;
        return true;
    }
}
