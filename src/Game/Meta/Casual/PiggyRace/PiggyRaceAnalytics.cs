/*
 * Reports the steps of the race to one analytics funnel. Each public method passes its step's name
 * and fixed position to Track, which builds a fresh context and sends it. Progression and finish
 * also carry the score, the place and the counters, which are read from the race data at the
 * moment of the call, so call these before that data is reset.
 */
using Meta.PiggyRace;

namespace Grimhold.Meta;

/// <summary>The funnel of the piggy race, which analytics knows as the room challenge.</summary>
public sealed class PiggyRaceAnalytics(DataManager dataManager)
{
    public void TrackImpression() => Track("Impression", 0);

    public void TrackStart() => Track("Start", 1);

    public void TrackProgression(int score, int leaderboardPosition) =>
        Track("Progression", 2, [.. Counters(), ("room_challenge_score", score), ("position", leaderboardPosition)]);

    /// <summary>
    /// The score and place use other keys than in the progression step, which keeps final values
    /// apart from interim ones.
    /// </summary>
    public void TrackFinish(int score, int leaderboardPosition) => Track(
        "Finish", 3, [.. Counters(), ("final_room_challenge_score", score), ("final_position", leaderboardPosition)]);

    public void TrackScreenShown() => Track("Screen_Shown", 4);

    private static void Track(string step, int position, params (string Key, int Value)[] values)
    {
        var context = new EventContext { ["event_type"] = "Room Challenge" };
        foreach (var (key, value) in values) context[key] = value;
        ZKAnalytics.TrackFunnel("LiveOps_Event", step, position, context);
    }

    private (string, int)[] Counters()
    {
        var data = dataManager.Get<PiggyRaceDataContainer>();
        return
        [
            ("n_rooms_opened", data.TrackingRoomsOpened),
            ("n_quests_completed", data.TrackingQuestsCompleted),
            ("n_worlds_completed", data.TrackingWorldsCompleted),
        ];
    }
}
