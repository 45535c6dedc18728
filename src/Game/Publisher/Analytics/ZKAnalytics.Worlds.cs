/*
 * Reports worlds, rooms, deaths, boss fights and the things collected along the way. A world runs
 * from SendStartWorld through a SendRoomOpen for each room to SendFinishWorld, which itself sends
 * a closing room. WorldStatistics holds the snapshot that turns running totals into figures per
 * room and per world, so the order in which it is read, checked and advanced decides what is sent.
 * The _gameStartSent flag keeps the SDK's start event to one for each finished world, unless it is
 * reset.
 */
using Gameplay.LimitedLivesSystem.Data.Save;

namespace Grimhold.Publisher;

// The events of worlds, rooms and what stands in them.
public static partial class ZKAnalytics
{
    public static void SendStartWorld()
    {
        // Comes first because AddRoom below reads the snapshot, which would otherwise still name
        // the previous world.
        WorldStatistics.CheckInitNewWorldData(ignorePrestigeUpdate: false);
        GameEventController.instance.SendEvent(GameEvent.LevelStart, 1);
        // Only the SDK event is held back. The snapshot check and LevelStart above run on each
        // call.
        if (_gameStartSent) return;

        _gameStartSent = true;
        ZentarKit.OnGameStarted($"{StoryLevel}", null, With().AddRoom().AddGameMode());
    }

    public static void SendFinishWorld()
    {
        var roomName = $"World_{DataManager.Instance.Get<ProgressData>().StoryWorldIndex}_EndLevel";
        // The end counts as a room with id -1 and no loot. The amount type is spelled out because
        // an empty list gives nothing to infer it from.
        SendRoomOpen<int>(-1, [], roomName, isSafeRoom: false, PrestigeController.IsPrestigePlacement());
        // Has to follow the room event, which sends the graves claimed as nb_revives_used.
        WorldStatistics.ForgetGraves();
        GameEventController.instance.SendEvent(GameEvent.LevelFinish, 1);
        ZentarKit.OnGameFinished(true, 0, $"{StoryLevel}", null, With().AddRoom());
        // Lets the next SendStartWorld report a start again.
        _gameStartSent = false;
    }

    /// <summary>
    /// With ignorePrestigeUpdate the stored prestige keeps its old value, and the event carries
    /// that one.
    /// </summary>
    public static void SendRoomOpen<TAmount>(
        int roomId, IEnumerable<KeyValuePair<LootType, TAmount>> lootUsed, string roomName, bool isSafeRoom,
        bool ignorePrestigeUpdate)
    {
        var room = With(
            ("room_id", roomId), ("room_name", roomName), ("is_safe_room", isSafeRoom),
            ("nb_room_level", WorldsController.instance?.currentWorld?.rooms?.normalRoomCount),
            ("hardcore", GameModeController.isInHardcoreMode),
            ("currency_to_open", lootUsed.ToAnalyticsArray(loot => loot.Key, loot => loot.Value)),
            ("nb_revives_used", WorldStatistics.GravesClaimed),
            ("lives_balance",
                Saved<LimitedLivesSystemDataContainer>()?.GetRemainingLife(GameModeController.currentGameMode)),
            ("nb_enemies_killed_on_booster",
                WorldStatistics.BoosterKills.ToAnalyticsArray(row => row.Booster, row => row.Counter.SinceWorldBegan)));

        // The world's figures are read before the check, which may replace the snapshot, and the room's after it.
        foreach (var (counter, key) in WorldStatistics.WorldCounters) room[key] = counter.SinceWorldBegan;
        // With 500 coins earned at the world's start, 650 at the last room and 700 now, the
        // world's figure is 200 and the room's, taken below, is 50.
        foreach (var (counter, _, key) in WorldStatistics.RoomCounters) room[key] = counter.SinceWorldBegan;
        WorldStatistics.CheckInitNewWorldData(ignorePrestigeUpdate);
        // Follows the check, which sets the count to 0 for a new world, so that its first room
        // counts as 1.
        WorldStatistics.CountRoom();
        // EndRoom moves the mark as it reads, so it may run only once per room: a second call
        // would return just the growth since the first.
        foreach (var (counter, key, _) in WorldStatistics.RoomCounters) room[key] = counter.EndRoom();

        // AddRoom comes after CountRoom so that nb_room_opened includes this room.
        room.AddRoom().AddBase().AddLeague().AddRoguelite().Send("RoomOpen");
    }

    /// <summary>
    /// The count lives in the preferences and adds up over the rooms until SendFinishWorld deletes
    /// it.
    /// </summary>
    public static void TrackReviveLootClaimed() => WorldStatistics.CountGrave();

    /// <summary>
    /// The cause of death is the last damage stored by SetLastDamageDefinition, so that must be
    /// called first.
    /// </summary>
    public static void SendPlayerDied() => With().AddPlayer().Send("PlayerDied");

    public static void TrackZeroLives() => With().AddPlayer().Send("Zero_Lives");

    public static void SendBossDefeated(float duration, int playerDeaths, int minionsKilled) =>
        With(("time_boss_fight_duration", duration), ("num_times_killed", playerDeaths),
                ("minions_killed", minionsKilled))
            .AddRoom().AddLeague().AddRoguelite().AddEquipment().Send("BossDefeated");

    public static void SendWorldChestCollect(string coinsValue, string openMethod, string price, string gemBalance) =>
        With(("coins_value", coinsValue), ("open_method", openMethod), ("price", price), ("gem_balance", gemBalance))
            .AddRoom().Send("WorldChestCollect");

    public static void SendWorldHelperCollect(
        string helperType, int helperLevel, string openMethod, string price, string gemBalance) =>
        With(("helper_type", helperType), ("helper_level", helperLevel), ("open_method", openMethod), ("price", price),
            ("gem_balance", gemBalance)).AddRoom().Send("WorldHelperCollect");

    public static void SendLootPalletCollect(string lootType, string lootAmount, string openMethod) =>
        With(("loot_type", lootType), ("loot_amount", lootAmount), ("open_method", openMethod))
            .AddRoom().Send("LootPalletCollect");

    public static void SendRogueliteTrack(AnalyticsPlacement placement) =>
        With().AddPlacement(placement).Send("RogueliteBuffEvent");

    public static void SendBoostersPanelOpened() => TrackCustomEvent("Booster_Panel_Opened");

    /// <summary>
    /// Both keys are always set, and the placement type goes out as its enum name.
    /// </summary>
    private static EventContext AddPlacement(this EventContext context, AnalyticsPlacement placement)
    {
        (context["placement"], context["subPlacement"]) = (placement.PlacementType.ToString(), placement.SubPlacement);
        return context;
    }
}
