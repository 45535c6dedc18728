/*
 * Builds the blocks of keys that the event methods chain onto a context before sending it. The
 * values come from the save, the configuration, the live controllers, the WorldStatistics snapshot
 * and, for the last damage, the preferences. Most readers fall back to a default when their source
 * is missing, so that an early event can still go out. The blocks write into the context they are
 * given, so a key set twice keeps the later value. SetLastDamageDefinition has to run before
 * AddPlayer for the damage keys to describe the latest hit.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Meta.Leagues.Data;

namespace Grimhold.Publisher;

// The blocks of context that events share. Each sets its keys and returns the same context, so that they chain.
public static partial class ZKAnalytics
{
    /// <summary>
    /// Stands for damage without a known reason: it is stored when the definition or its reason is
    /// null, and read back when nothing has been stored.
    /// </summary>
    public const string OtherDamage = "OtherDamage";
    public const string PpLastTakeDamageReason = "Stats_Last_Take_Damage_Reason";
    public const string PpIsLastDamageRangedEnemyDamage = "Stats_Is_Last_Damage_Ranged_Enemy_Damage";

    /// <summary>Extra capacity for the keys of the room, base and league blocks.</summary>
    private const int TransactionKeys = 9;

    private static int StoryLevel => Saved<ProgressData>()?.StoryLevel ?? 0;

    public static void AddCurrentRoomProperties(EventContext properties) => properties.AddRoom();

    public static void AddLeagueContext(EventContext context) => context.AddLeague();

    /// <summary>
    /// Both preferences are written on each call, so a later hit that is not ranged, or a null
    /// definition, clears the ranged flag of the one before.
    /// </summary>
    public static void SetLastDamageDefinition(DamageDefinition? damageDefinition)
    {
        PlayerPrefsHelper.SetStringDirect(PpLastTakeDamageReason, damageDefinition?.DamageReason ?? OtherDamage);
        PlayerPrefsHelper.SetBoolDirect(PpIsLastDamageRangedEnemyDamage, damageDefinition is { IsRanged: true });
    }

    public static bool IsLastDamageRangedEnemyDamage() =>
        PlayerPrefsHelper.GetBoolDirect(PpIsLastDamageRangedEnemyDamage);

    /// <summary>Null before the save is loaded: a report must not fail for coming early.</summary>
    private static T? Saved<T>() where T : DataContainer => DataManager.Instance?.Get<T>();

    /// <summary>
    /// Null until the configuration is loaded. Callers test for an explicit false, so a
    /// configuration that is not there yet counts as enabled.
    /// </summary>
    private static T? Configured<T>() where T : class, new() =>
        ConfigManager.Instance is { InitFinished: true } configs ? configs.Get<T>() : null;

    /// <summary>
    /// Prestige and world come from the stored snapshot and not from the current progress. Call
    /// CheckInitNewWorldData first where the world may have changed.
    /// </summary>
    private static EventContext AddRoom(this EventContext context)
    {
        context["prestige"] = WorldStatistics.Prestige;
        context["world"] = WorldStatistics.World;
        context["nb_room_opened"] = WorldStatistics.RoomsOpened;
        context["purchaser"] = IapPurchaseManager.HasSpendMoney;
        return context;
    }

    private static EventContext AddRoomWithId(this EventContext context)
    {
        // Without a WorldsController, as opposed to one without a current world, none of the room
        // keys are set, not even prestige and world.
        if (WorldsController.instance is not { } worlds) return context;

        var rooms = worlds.currentWorld?.rooms?.roomsArray;
        var room = PlayerController.instance?.roomChecker.currentRoom;
        // The id is the room's index in the world's array. It is -1 when the world or the room is
        // missing, and also when the room is not in that array.
        context["room_id"] = rooms is null || room is null ? -1 : Array.IndexOf(rooms, room);
        context["nb_room_level"] = rooms?.Length;
        return context.AddRoom();
    }

    private static EventContext AddBase(this EventContext context)
    {
        (context["brain_power"], context["base_level"]) = (BaseScore, BaseLevel);
        return context;
    }

    private static uint BaseScore => Saved<PlayerBaseDataContainer>()?.Score ?? 0;

    private static uint BaseLevel => Saved<PlayerBaseDataContainer>()?.BaseLevel.CurrentValue ?? 0;

    private static EventContext AddLeague(this EventContext context)
    {
        // The key is left out only when a loaded configuration disables the league. With the
        // league on but no save, it is 0.
        if (Configured<ChampionsLeagueConfig>() is not { Enabled: false })
            context["league_id"] = Saved<LeagueDataContainer>()?.LeaderboardData.BoardIndex ?? 0;

        return context;
    }

    private static EventContext AddRoguelite(this EventContext context)
    {
        // Perks are left out when the mode is disabled or the save has no run data.
        if (Configured<RogueliteConfig>() is { IsEnabled: false } || Saved<RogueliteData>() is not { } run)
            return context;

        var perks = Enum.GetValues<RogueliteBuffType>();
        // The first list holds flags and the second levels: a perk at level 3 appears as 1 here
        // and as 3 below.
        context["perks_unlocked"] = perks.ToAnalyticsArray(perk => perk, perk => run.GetBuffLevel(perk) > 0 ? 1 : 0);
        context["perks_unlocked_level"] = perks.ToAnalyticsArray(perk => perk, run.GetBuffLevel);
        return context;
    }

    private static EventContext AddEquipment(this EventContext context)
    {
        // Without a controller this is the enum's zero value, and the level is then looked up for
        // that weapon.
        var weapon = WeaponsController.instance?.currWeaponType ?? default;
        context["WeaponEquipped"] = weapon;
        context["WeaponEquippedLevel"] = Saved<CoreWeaponProgressData>()?.GetWeaponLevel(weapon) ?? 0;
        context["SkinEquipped"] = ShopSkinsController.instance?.currShopSkin?.key;
        context["HatEquipped"] = HatsController.instance?.currSkinData?.skinID;
        return context;
    }

    private static EventContext AddPlayer(this EventContext context)
    {
        var reason = PlayerPrefsHelper.GetStringDirect(PpLastTakeDamageReason, OtherDamage);
        context.AddRoom().AddBase().AddLeague();
        // The stored flag is not enough: the reason must also be the exact name of an EnemieType.
        // A ranged hit with any other reason gives false.
        context["killed_by_ranged_unit"] =
            IsLastDamageRangedEnemyDamage() && Enum.IsDefined(typeof(EnemieType), reason);
        context["damage_reason"] = reason;
        return context;
    }

    private static EventContext AddGameMode(this EventContext context)
    {
        context["game_mode"] = GameModeController.currentGameMode.ToString();
        return context;
    }
}
