/*
 * Checks the values that analytics events carry, by causing game events and reading the latest
 * event of a name from ZKAnalytics. Each test starts in a fresh world on its own scratch folder.
 * Counters run on between reports, so within a test the order of kills, world changes and reports
 * decides the expected numbers.
 */
namespace Grimhold.Tests;

public sealed class WorldEventTests : IDisposable
{
    private readonly ScratchFolder _folder = new();
    /// <summary>
    /// Not readonly, because one test closes the game and starts another on the same folder;
    /// Dispose then ends the newer one.
    /// </summary>
    private Stage _stage;

    public WorldEventTests() => _stage = WorldPlay.Enter(userFolder: _folder.Path);

    public void Dispose()
    {
        // The game is closed before the folder it uses is removed.
        _stage.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_room_reports_what_happened_since_the_last_room_and_since_the_world_began()
    {
        Kill(5);
        Assert.Equal("5 5 1", OpenRoom());
        Kill(3);
        Assert.Equal("3 8 2", OpenRoom());

        // The first report to see a new world takes the snapshot: nothing for the room, the old world's total.
        Kill(2);
        DataManager.Instance.Get<ProgressData>().SetWorldIndex(GameMode.Story, 2);
        // The total is 5 + 3 + 2 = 10 although the world has changed, while the room count
        // restarts at 1. The next report counts from this snapshot, so one kill gives 1 and 1.
        Assert.Equal("0 10 1", OpenRoom());
        Kill(1);
        Assert.Equal("1 1 2", OpenRoom());

        static void Kill(int enemies) => GameEventController.instance.SendEvent(GameEvent.EnemyKill, enemies);

        static string OpenRoom()
        {
            ZKAnalytics.SendRoomOpen<int>(1, [], "Hall", isSafeRoom: false, ignorePrestigeUpdate: false);
            var room = Last("RoomOpen");
            return $"{room["nb_enemies_killed"]} {room["nb_enemies_killed_total_world"]} {room["nb_room_opened"]}";
        }
    }

    [Fact]
    public void A_game_starts_once_until_it_is_finished_and_its_end_clears_the_graves()
    {
        ZKAnalytics.SendStartWorld();
        ZKAnalytics.TrackReviveLootClaimed();
        ZKAnalytics.SendFinishWorld();
        // No room is opened here by hand; the RoomOpen event comes from the calls above. The
        // second game must report 0 again.
        Assert.Equal(1, Last("RoomOpen")["nb_revives_used"]);
        ZKAnalytics.SendStartWorld();
        ZKAnalytics.SendFinishWorld();

        Assert.Equal(0, Last("RoomOpen")["nb_revives_used"]);
        Assert.Equal(
            ["game_start", "game_finish", "game_start", "game_finish"],
            ZKAnalytics.Events.Select(sent => sent.Name).Where(name => name.StartsWith("game_")));
    }

    [Fact]
    public void A_raid_reports_the_rating_at_its_start_and_the_score_at_its_end()
    {
        var opponent = new RaidOpponent("u", Stolen: 7, [("Cannon", 2), ("Cannon", 5)], Rating: 3, Score: 900, 4);
        ZKAnalytics.TrackInvasionStart(opponent, isRevenge: false);
        ZKAnalytics.TrackInvasionEnd(12, new Dictionary<string, int> { ["Cannon"] = 1 }, opponent, isRevenge: true);

        // The 7 stolen is reported as a negative bet at the start, and the same brain power key
        // holds the rating 3 here but the score 900 at the end.
        Assert.Equal("-7 3 [Cannon: 2] direct_attack", Shared(Last("game_start")));
        Assert.Equal("12 900 [Cannon: 2] revenge", Shared(Last("game_finish")));
        Assert.Equal([3L, true], [Last("game_finish")["attack_outcome"], Last("game_finish")["status"]]);

        static string Shared(IReadOnlyDictionary<string, object?> raid) =>
            $"{raid["player_bet"]} {raid["base_defend_brain_power"]} {raid["defender_units"]} {raid["attack_type"]}";
    }

    [Fact]
    public void Performance_events_know_whether_the_shop_is_open()
    {
        var shop = UI.Legacy.UIManager.shop!;
        shop.OpenUI(isOver: false);
        Assert.Equal("shop", Sent("performance_metrics")["location"]);
        shop.CloseUI();
        Assert.Equal("core_level", Sent("performance_metrics")["location"]);
    }

    [Fact]
    public void Purchase_events_know_world_and_level_from_the_start_of_each_world()
    {
        _stage.GoToWorld(3);
        Assert.Equal("3 3 False", Purchase());

        _stage.CloseWindow();
        _stage.Dispose();
        // The new game gets no GoToWorld call, so world and level must come from what the folder
        // kept.
        _stage = WorldPlay.Enter(userFolder: _folder.Path);
        Assert.Equal("3 3 False", Purchase());

        static string Purchase()
        {
            var values = Sent("iap_started");
            // A missing level gives an empty text and a readable mismatch instead of an exception.
            return $"{values["world"]} {values.GetValueOrDefault("level")} {values["purchaser"]}";
        }
    }

    private static IReadOnlyDictionary<string, object?> Sent(string name)
    {
        // The event is sent without values of its own, so whatever the test reads was added by the
        // analytics code.
        ZKAnalytics.TrackCustomEvent(name);
        return Last(name);
    }

    /// <summary>
    /// Takes the most recent event, since earlier ones of the same name may exist, and throws if
    /// there is none.
    /// </summary>
    private static IReadOnlyDictionary<string, object?> Last(string name) =>
        ZKAnalytics.Events.Last(sent => sent.Name == name).Values;
}
