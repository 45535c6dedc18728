namespace Grimhold.Publisher;

using Context = Dictionary<string, object?>;

/// <summary>
/// Stand-in for the analytics layer: each report becomes an event with its own keys, without the shared context, and
/// goes no further than <see cref="Events"/>.
/// </summary>
public static class ZKAnalytics
{
    public const string OtherDamage = "OtherDamage";
    public const string PpLastTakeDamageReason = "Stats_Last_Take_Damage_Reason";
    public const string PpIsLastDamageRangedEnemyDamage = "Stats_Is_Last_Damage_Ranged_Enemy_Damage";

    private const string CustomFamily = "custom";

    private static readonly AnalyticsProvider[] Providers = [AnalyticsProvider.ZentarAnalytics];

    /// <summary>The last thousand events, the oldest first.</summary>
    public static IReadOnlyCollection<AnalyticsEvent> Events => ZentarKit.Events;

    private static CoreGameplayDataContainer Modes => DataManager.Instance.Get<CoreGameplayDataContainer>();

    public static void TrackCustomEvent(string eventName, Context? context = null, string? family = CustomFamily) =>
        ZentarKit.TrackCustomEvent(eventName, null, family, Providers, context);

    public static void TrackFunnel(string funnelName, string stepName, int stepPosition, Context? context = null)
    {
        Context step = new()
        {
            ["funnel_name"] = funnelName,
            ["step_name"] = stepName,
            ["step_position"] = stepPosition,
        };
        ZentarKit.TrackCustomEvent(nameof(ZanEventName.funnel), step, null, Providers, context);
    }

    /// <summary>Reports that something was gained or spent. A lazy report is kept at once, like any other.</summary>
    public static void TrackItemTransactionEvent(
        Enum item, TransactionType transactionType, AnalyticsPlacement placement, BigInteger nbUnits,
        BigInteger balance, ItemType itemType, Context? context = null, bool isLazy = false)
    {
        if (placement.PlacementType == Placement.debug) return;

        TrackCustomEvent(nameof(ZanEventName.item_transaction), new Context(context ?? [])
        {
            ["item"] = item.ToString(),
            ["item_type"] = itemType,
            ["transaction_type"] = transactionType,
            ["amount"] = (int)BigInteger.Min(BigInteger.Abs(nbUnits), int.MaxValue),
            ["balance"] = MathF.Min((float)BigInteger.Abs(balance), float.MaxValue),
            ["placement"] = placement.PlacementType.ToString(),
            ["sub_placement"] = placement.SubPlacement,
        });
    }

    public static string GetLevelForCurrentMode() =>
        Modes is { CurrentGameMode: GameMode.Mission, CurrentMission: not MissionMode.None and var mission }
            ? GetTrackingIdForMission(mission)
            : $"TotalLevel_{DataManager.Instance.CurrentLevel}";

    public static string GetTrackingIdForMission(MissionMode missionMode)
    {
        if (missionMode is MissionMode.DM or MissionMode.Protector or MissionMode.BossAttack)
            return "Mission_" + missionMode.ToString().ToUpperInvariant();

        Log.Error("Unidentified mission mode for tracking!");
        return "Mission_Unidentified";
    }

    public static void SetLastDamageDefinition(DamageDefinition? damageDefinition)
    {
        PlayerPrefsHelper.SetStringDirect(PpLastTakeDamageReason, damageDefinition?.DamageReason ?? OtherDamage);
        PlayerPrefsHelper.SetBoolDirect(PpIsLastDamageRangedEnemyDamage, damageDefinition is { IsRanged: true });
    }

    public static bool IsLastDamageRangedEnemyDamage() =>
        PlayerPrefsHelper.GetBoolDirect(PpIsLastDamageRangedEnemyDamage);

    public static void SendStartWorld()
    {
        GameEventController.instance.SendEvent(GameEvent.LevelStart, 1);
        ZentarKit.OnGameStarted(DataManager.Instance.CurrentLevel);
    }

    public static void SendFinishWorld()
    {
        var roomName = $"World_{DataManager.Instance.Get<ProgressData>().StoryWorldIndex}_EndLevel";
        SendRoomOpen<int>(-1, [], roomName, isSafeRoom: false, PrestigeController.IsPrestigePlacement());
        GameEventController.instance.SendEvent(GameEvent.LevelFinish, 1);
        Send(nameof(ZanEventName.game_finish), ("level", DataManager.Instance.CurrentLevel));
    }

    public static void SendRoomOpen<TAmount>(
        int roomId, IEnumerable<KeyValuePair<LootType, TAmount>> lootUsed, string roomName, bool isSafeRoom,
        bool ignorePrestigeUpdate) =>
        Send("RoomOpen", ("room_id", roomId), ("room_name", roomName), ("is_safe_room", isSafeRoom),
            ("currency_to_open", $"[{string.Join(',', lootUsed.Select(loot => $"{loot.Key}: {loot.Value}"))}]"));

    public static void SendPlayerDied() =>
        Send("PlayerDied", ("damage_reason", PlayerPrefsHelper.GetStringDirect(PpLastTakeDamageReason, OtherDamage)));

    public static void SendBossDefeated(float duration, int playerDeaths, int minionsKilled) =>
        Send("BossDefeated", ("time_boss_fight_duration", duration), ("num_times_killed", playerDeaths),
            ("minions_killed", minionsKilled));

    public static void SendWeaponEquipped(string weaponType, int weaponLevel) =>
        Send("WeaponEquipped", ("weapon_type", weaponType), ("weapon_level", weaponLevel));

    public static void SendWeaponPurchase(
        bool isBase, string weaponType, int upgradeLevel, bool isUnlock, string currencyType, string price,
        string balance, int duration = 0, bool isSkipped = false, int skipPrice = 0) =>
        Send("WeaponPurchased", ("weapons_progression", isBase ? "base" : "world"),
            ("expansion_type", isUnlock ? "unlock" : "upgrade"), ("weapon_type", weaponType),
            ("upgrade_level", upgradeLevel), ("duration", Math.Abs(duration)), ("isSkipped", isSkipped),
            ("skip_price", skipPrice), ("currency_type", currencyType), ("price", price), ("coin_balance", balance));

    public static void SendNewUpgradePurchase(
        string upgradeType, int upgradeLevel, string price, string coinBalance, string currencyType) =>
        Send("newUpgradePurchased", ("upgrade_type", upgradeType), ("upgrade_level", upgradeLevel), ("price", price),
            ("currency_balance", coinBalance), ("currency_type", currencyType));

    private static void Send(string eventName, params (string Key, object? Value)[] values) =>
        TrackCustomEvent(eventName, values.ToDictionary());
}
