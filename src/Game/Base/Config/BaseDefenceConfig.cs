using Gameplay.GridSystemAdapter.Save.Data.Base;

namespace ZentarKitIntegration.Load;

/// <summary>The base that the player builds up and other players attack: its switch, prices and timers.</summary>
public sealed class BaseDefenceConfig : DeserializedConfiguration<BaseDefenceConfigDeserialized>
{
    /// <summary>The size of the grid in each layout.</summary>
    public static readonly int[] LayoutGridSizes = [102, 152, 192, 248, 325];

    public bool IsEnabled;

    /// <summary>The total level that unlocks the base.</summary>
    public int UnlockLevel = 3;

    /// <summary>The price of finishing an upgrade at once, for each second of it; the sum is rounded up.</summary>
    public float InstantPricePerSecond = 1f / 60;

    /// <summary>What upgrades are paid in.</summary>
    public LootType PriceLoot = LootType.BaseComponent1;

    /// <summary>What finishing at once is paid in.</summary>
    public LootType PriceInstantLoot = LootType.Gem_1;

    /// <summary>Factor on the loot of each world while the base is active; the last serves all further ones.</summary>
    public float[] LevelLootModifiers = [1, 1, 0.82f, 0.7f, 0.6f, 0.53f, 0.48f, 0.43f, 0.4f, 0.33f];

    /// <summary>Gems for a new list of bases to attack.</summary>
    public int RefreshUsersToAttackPrice = 10;

    /// <summary>Minutes until a new list is free again.</summary>
    public int RefreshUsersToAttackCooldownMinutes = 1440;

    /// <summary>The target's rating from which an attack has a price.</summary>
    public int MinRatingToPrice = 50;

    /// <summary>The smallest first milestone of an attack.</summary>
    public int MinBetCalc = 4;

    /// <summary>The price of an attack as a share of the target's rating, rounded down.</summary>
    public float AttackPricePercentage = 0.05f;

    /// <summary>How much of an upgrade's price one gem pays for when it is bought at once.</summary>
    public int InstantConvertRate = 200;

    /// <summary>The length of an attack.</summary>
    public int InvasionDurationSeconds = 90;

    /// <summary>The least and the most minutes between two simulated attacks on the player.</summary>
    public int RevengeMinInterval = 20, RevengeMaxInterval = 40;

    /// <summary>Minutes for which an attack can be avenged.</summary>
    public int RevengeDuration = 720;

    /// <summary>The base level at which each layout begins.</summary>
    public int[] LayoutLevels = [0, 10, 20, 30, 40];

    /// <summary>The most that an attack costs; 0 or less sets no limit.</summary>
    public int MaxAttackPrice = 300;

    /// <summary>A coffee break may follow an attack.</summary>
    public bool AfterAttackCoffeeTimeEnabled = true;

    /// <summary>Seconds that must have passed for it.</summary>
    public float AfterAttackCoffeeTimeCooldown = 120;

    /// <summary>Matchmaking and revenge may take bots in place of players.</summary>
    public bool AllowReplacingUsersWithBots;

    /// <summary>How much more often a base is attacked while it is too weak for its band of bots.</summary>
    public float RevengeOutOfRangeFrequencyMultiplier = 2;

    /// <summary>Hours between two warnings of that.</summary>
    public float BaseOutOfRangePopupCooldownHours = 24;

    /// <summary>The grid opens in its unified editing mode.</summary>
    public bool UnifiedGridMode;

    /// <summary>Offers the button that skips upgrade time.</summary>
    public bool UseSkipUpgradeTimeOption = true;

    /// <summary>Hours between two free skips of a VIP.</summary>
    public float SkipUpgradeTimeVIPCooldownHours = 24;

    /// <summary>Resources granted at the end of the tutorial.</summary>
    public int ResourcesAmountOnStart;

    /// <summary>Shows the base's loot pallet.</summary>
    public bool LootPalletEnabled;

    public bool IsUnlocked => DataManager.Instance.CurrentLevel >= UnlockLevel || Tutorial.IsTutorialComplete;

    public bool IsActive => IsEnabled && IsUnlocked;

    /// <summary>Outside the base, its items show only once the tutorial has introduced them.</summary>
    public bool ShouldDisplayBaseItems =>
        IsActive
        && (Tutorial.IsTutorialComplete
            || Tutorial.LastTutorialStep > 0
            || DataManager.Instance.Get<CoreGameplayDataContainer>().CurrentGameMode == GameMode.Base);

    public bool IsLegacyMatchmaking => GetDeserialized().MatchmakingReplace is not { Count: > 0 };

    private static BaseTutorialData Tutorial => DataManager.Instance.Get<BaseTutorialData>();
}
