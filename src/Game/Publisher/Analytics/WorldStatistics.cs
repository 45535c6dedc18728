namespace Grimhold.Publisher;

/// <summary>
/// Remembers the running totals as they stood when the world began and when its last room opened, so that a report can
/// tell what has happened since. They are kept in the preferences and survive a restart.
/// </summary>
internal static class WorldStatistics
{
    private const string PpOpenRoomPrestigeNumber = "Stats_OpenRoom_PrestigeNumber";
    private const string PpOpenRoomWorldNumber = "Stats_OpenRoom_WorldNumber";
    private const string PpOpenRoomRoomNumber = "Stats_OpenRoom_RoomNumber";
    private const string PpOpenRoomGravesClaimed = "Stats_OpenRoom_GravesClaimed";

    /// <summary>The totals that are reported for the room and for the world, with their two event keys.</summary>
    public static readonly (Counter Counter, string RoomKey, string WorldKey)[] RoomCounters =
    [
        (new("TimeElapsed", () => GameController.instance?.classicModeGameTime ?? 0),
            "time_to_unlock", "time_to_unlock_total_world"),
        (new("CoinEarned", GameEvent.Collect_Coin1), "coin_earned", "coin_earned_total_world"),
        (new("EnemyKilled", GameEvent.EnemyKill), "nb_enemies_killed", "nb_enemies_killed_total_world"),
        (new("EnemyKilled_Fever", GameEvent.EnemyKillOnFever),
            "nb_enemies_killed_on_fever", "nb_enemies_killed_total_world_fever"),
        (new("PlayerDeath", GameEvent.PlayerDeath), "nb_death", "nb_death_total_world"),
        (new("WeaponsBought", () => Total(GameEvent.Weapon_Unlock) + Total(GameEvent.Weapon_Upgrade)),
            "nb_weapons_purchased", "nb_weapons_purchased_total_world"),
        (new("HatsBought", GameEvent.Hat_Buy), "nb_hats_purchased", "nb_hats_purchased_total_world"),
    ];

    /// <summary>The totals that are reported for the world alone.</summary>
    public static readonly (Counter Counter, string WorldKey)[] WorldCounters =
    [
        (new("TotalBoosterUseCount", GameEvent.Booster_Use), "boosters_used"),
        (new("DeathByRangedUnit", GameEvent.Death_By_Ranged_Unit), "deaths_by_ranged_unit"),
        (new("RangedUnitKilled", GameEvent.Ranged_Unit_Killed), "ranged_unit_killed"),
    ];

    public static readonly (Counter Counter, string Booster)[] BoosterKills =
    [
        (new("EnemyKilled_Adrenaline", GameEvent.EnemyKill_Adrenaline), "adrenaline"),
        (new("EnemyKilled_Magneto", GameEvent.EnemyKill_Magneto), "magneto"),
        (new("EnemyKilled_Fire", GameEvent.EnemyKill_Fire), "fire"),
    ];

    public static int Prestige => Prefs.GetInt(PpOpenRoomPrestigeNumber);

    public static int World => Prefs.GetInt(PpOpenRoomWorldNumber);

    public static int RoomsOpened => Prefs.GetInt(PpOpenRoomRoomNumber);

    public static int GravesClaimed => Prefs.GetInt(PpOpenRoomGravesClaimed);

    public static void CountRoom() => Prefs.SetInt(PpOpenRoomRoomNumber, RoomsOpened + 1);

    public static void CountGrave() => Prefs.SetInt(PpOpenRoomGravesClaimed, GravesClaimed + 1);

    public static void ForgetGraves() => Prefs.Delete(PpOpenRoomGravesClaimed);

    /// <summary>Takes a new snapshot if the stored one belongs to another world or prestige level.</summary>
    public static void CheckInitNewWorldData(bool ignorePrestigeUpdate)
    {
        var progress = DataManager.Instance.Get<ProgressData>();
        var (prestige, world) = (progress.PrestigeLevel, progress.StoryWorldIndex);
        if (prestige == Prefs.GetInt(PpOpenRoomPrestigeNumber, -1) && world == Prefs.GetInt(PpOpenRoomWorldNumber, -1))
            return;

        if (!ignorePrestigeUpdate) Prefs.SetInt(PpOpenRoomPrestigeNumber, prestige);
        Prefs.SetInt(PpOpenRoomWorldNumber, world);
        Prefs.SetInt(PpOpenRoomRoomNumber, 0);
        foreach (var (counter, _) in WorldCounters.Concat(BoosterKills)) counter.BeginWorld();
        foreach (var (counter, _, _) in RoomCounters)
        {
            counter.BeginWorld();
            counter.EndRoom();
        }
    }

    private static float Total(GameEvent gameEvent) => GameEventController.instance.GetValue(gameEvent);

    /// <summary>One running total, truncated to a whole number.</summary>
    public sealed class Counter(string name, Func<float> total)
    {
        private readonly string _roomKey = "Stats_OpenRoom_" + name;
        private readonly string _worldKey = "Stats_World_" + name;

        public Counter(string name, GameEvent gameEvent) : this(name, () => Total(gameEvent))
        {
        }

        public int SinceWorldBegan => (int)total() - Prefs.GetInt(_worldKey);

        public void BeginWorld() => Prefs.SetInt(_worldKey, (int)total());

        /// <summary>Returns how much it has grown since the room before.</summary>
        public int EndRoom()
        {
            var (now, before) = ((int)total(), Prefs.GetInt(_roomKey));
            Prefs.SetInt(_roomKey, now);
            return now - before;
        }
    }
}
