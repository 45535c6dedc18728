namespace Grimhold.Persistence;

/// <summary>The events that take pieces of the saved game away, and to whom a piece belongs that they take.</summary>
[Flags]
public enum SaveLoss
{
    /// <summary>Belongs to the device, whatever save that holds. Only a sign-out takes it, which takes all.</summary>
    None = 0,

    /// <summary>Another save takes the place of this one.</summary>
    OtherSave = 1,

    /// <summary>The last world is finished, and the chain begins again.</summary>
    Prestige = 2,

    /// <summary>The world is finished.</summary>
    NextWorld = 4,

    /// <summary>The player has the world begun again.</summary>
    Restart = 8,

    /// <summary>The hero dies and is not revived.</summary>
    Death = 16,

    /// <summary>Follows the player, into his account and to other devices.</summary>
    Account = OtherSave,

    /// <summary>Lasts for one round through the worlds.</summary>
    Round = Account | Prestige,

    ThisWorld = Account | NextWorld | Restart,

    /// <summary>Lasts for one run through a world.</summary>
    Run = ThisWorld | Death,
}

/// <summary>
/// The one place that says what belongs to whom, and so what each event takes. A test names every record, member and
/// preference that is missing here. The kinds of loot have a table of their own: <see cref="LootUtility.LossesOf"/>.
/// </summary>
public static class SaveTable
{
    /// <summary>The saved records, and as "record.member" what differs from the rest of its record.</summary>
    private static readonly Dictionary<string, SaveLoss> Records = ByName(
    [
        // The server confirms a claimed gift to this device alone, which pays it into the save that it has by then.
        (SaveLoss.None, ["LocalGenericDataContainer", "NakamaGiftDataContainer"]),

        // A VIP stays one, and who sees no ads goes on so. The list of purchases gives way to another such list.
        (SaveLoss.None, ["AdDataContainer", "PurchaseData"]),

        // Of these, a prestige only offers the level packs again, whose marks are in the generic record.
        (SaveLoss.Account,
        [
            "BaseAttackDefenceCacheData", "BaseTutorialData", "BattlePassSaveContainer", "CurrencyData",
            "DaisyChainDataContainer", "GenericDataContainer", "GraveStoneSaveDataContainer",
            "InfiniteOfferEventDataContainer", "LeagueDataContainer", "LeagueStateDataContainer",
            "LimitedLivesSystemDataContainer", "LuckyWheelDataContainer", "MetaData", "MissionDataContainer",
            "MissionsAchievementsDataContainer", "MissionsRewardUIUpdateData", "OffersDataContainer",
            "PlayerBaseDataContainer", "PlayerHealthDataContainer", "PowerUpDrinksData", "PreferencesData",
            "ProgressData", "SettingsDataContainer", "ShardsData", "ShopUpgradeProgressData", "SkinProgressData",
            "SkipItsIntroductionDataContainer",
        ]),

        // What was bought with money stays.
        (SaveLoss.Round, ["CoreHatProgressData", "CoreWeaponProgressData"]),
        (SaveLoss.Account, ["CoreHatProgressData.migration_states", "CoreWeaponProgressData.is_migrated"]),

        // Whoever begins a world again also gives up his race and his helpers.
        (SaveLoss.Account | SaveLoss.Restart, ["HelpersDataContainer", "PiggyRaceDataContainer.pending_reward"]),
        (SaveLoss.Account,
        [
            "HelpersDataContainer.helper_time_level", "HelpersDataContainer.is_duration_migrated",
            "PiggyRaceDataContainer",
        ]),

        (SaveLoss.ThisWorld,
        [
            "CoreGameChestDataContainer", "CoreGameplayDataContainer", "LootDataContainer", "ReviveLootData",
            "RoomProgressDataContainer",
        ]),
        (SaveLoss.Account,
        [
            "CoreGameChestDataContainer.first_chest_opened", "CoreGameplayDataContainer.current_mission",
            "CoreGameplayDataContainer.current_mode", "CoreGameplayDataContainer.last_total_level_for_event",
            "CoreGameplayDataContainer.previous_mode", "ReviveLootData.is_tutorial_complete",
            "ReviveLootData.is_tutorial_shown",
        ]),

        // No restart cuts a wait short.
        (SaveLoss.Account | SaveLoss.NextWorld, ["CoreGameChestDataContainer.chest_timers"]),

        // All rounds share the beds.
        (SaveLoss.Account,
        [
            "CoreGameplayDataContainer.growing_loot_count", "CoreGameplayDataContainer.growing_loot_timer",
        ]),

        (SaveLoss.Run, ["RogueliteData"]),
        (SaveLoss.Account, ["RogueliteData.rv_buff_level_counter_before_show"]),
    ]);

    /// <summary>What the keys begin with, or after a star end with. The first that fits holds.</summary>
    private static readonly (SaveLoss Losses, string[] Keys)[] Preferences =
    [
        // The connection and the sign-in.
        (SaveLoss.None, ["nakama", "Nakama", "Environment", "GooglePlay", "Apple", "Facebook", "EmailPassword"]),

        // Purchases, advertising and statistics of the installation.
        (SaveLoss.None,
        [
            "restoredPurchases", "IAP_Total_Spending", "isAdsEnabled", "Zentar", "tessik_", "attribution_data_key",
            "session_start_date_key", "first_ad_", "prev_ad_", "total_ads_", "fs_click_", "rv_click_",
        ]),

        // Settings.
        (SaveLoss.None,
        [
            "Language", "loca_override", "isSoundEnabled", "isVibroEnabled", "AreNotificationsEnabled",
            "loading_background_asset", "DynamicAreaSafeAmount",
        ]),

        // Tools of the developers.
        (SaveLoss.None,
        [
            "DebugTimeType", "ManualOffsetSecs", "SrIncorrectAttempts", "LevelChangeByCM", "is_layout_edit_enabled",
            "base_layout_edit_",
        ]),

        // What the player has done, and what he has been told.
        (SaveLoss.Account | SaveLoss.NextWorld, ["Stats_OpenRoom_RoomNumber"]),
        (SaveLoss.Account,
        [
            "AchievementData_", "GameEvent_", "GameTime_", "Level_11_boss_", "Stats_", "World6Hotfix",
            "base_seen_levels", "is_aghanim_shop_ever_opened", "ldtNewLevelNotific_", "onNewLevelNotific_",
            "showsCountNewLevelNotific_",
        ]),

        // What he owns, beside the records.
        (SaveLoss.Account,
        [
            "Base_Room_", "CurrShopSkinKey_", "PlayerLevel_", "ZT_GearsSave_", "ZT_IAP_GUN_PURCHASED", "ZT_InvSave_",
            "currBonusValue_", "lastLevelBonusValue_", "unopened_loot_box",
        ]),

        // Offers, events and the league.
        (SaveLoss.Account,
        [
            "*_last_free", "*_last_rv", "DAILY_REWARD_", "LevelsCacheKey", "ShopAdGemsCollectsCount", "Shop_",
            "SpecialOffer", "ZT_Base_IAP_Date", "ZT_CHEST_TUTOINDEX", "ZT_DAILY", "ZT_NEXT_SILVER_KEY",
            "ZT_SHOP_CHEST_", "claimedLootTypesToday", "event_ongoing_key", "leagues_", "starting_index_key",
        ]),

        // The upgrades of the hero. Farms and helpers keep theirs.
        (SaveLoss.Round, ["ZT_NewUpgradeConfig_Bench_", "ZT_NewUpgradeConfig_Hats_"]),
        (SaveLoss.Account, ["ZT_FARM_COLLECT_", "ZT_NewUpgradeConfig_"]),

        // The missions. The season's boss begins again with the chain.
        (SaveLoss.Round, ["BossAttackProgress_HP", "BossAttack_CurrBossStatSettingID", "BossAttack_Lvl"]),
        (SaveLoss.Account, ["BossAttack_", "DM_", "Protector_", "bossAttackRewardAmountToReceive"]),

        // No restart cuts a wait short.
        (SaveLoss.Account, ["WorldObjectsTime"]),
        (SaveLoss.Account | SaveLoss.NextWorld, ["Pallete "]),
    ];

    public static IEnumerable<string> ListedRecords => Records.Keys;

    /// <summary>What takes a record. One that is not listed follows the player.</summary>
    public static SaveLoss LossesOfRecord(string record) => Records.GetValueOrDefault(record, SaveLoss.Account);

    public static SaveLoss LossesOfMember(string record, string member) =>
        Records.TryGetValue($"{record}.{member}", out var losses) ? losses : LossesOfRecord(record);

    /// <summary>What takes a preference. One that is not listed follows the player.</summary>
    public static SaveLoss LossesOfPreference(string key) => FindPreference(key) ?? SaveLoss.Account;

    /// <summary>Null for one that is neither listed nor named after a world, to which it would belong.</summary>
    public static SaveLoss? FindPreference(string key)
    {
        foreach (var (losses, keys) in Preferences)
        {
            foreach (var pattern in keys)
            {
                if (Fits(key, pattern)) return losses;
            }
        }

        return key.Contains("World_", StringComparison.Ordinal) ? SaveLoss.ThisWorld : null;
    }

    private static bool Fits(string key, string pattern) => pattern[0] == '*'
        ? key.AsSpan().EndsWith(pattern.AsSpan(1), StringComparison.Ordinal)
        : key.StartsWith(pattern, StringComparison.Ordinal);

    private static Dictionary<string, SaveLoss> ByName((SaveLoss Losses, string[] Names)[] rows) => rows
        .SelectMany(row => row.Names, (row, name) => (name, row.Losses))
        .ToDictionary();
}
