/*
 * Reports the start and finish of missions as custom events, and the steps players take through
 * them as a funnel. The funnel methods pass their keys to SendStep, which adds the mission and
 * sends the step to the funnel shared by the missions. Positions run from 0 for the impression,
 * through 1 for the start and 2 for Protector's progress, to 3 for the finish.
 */
namespace Grimhold.Publisher;

// The events of the mission modes, and their funnel.
public static partial class ZKAnalytics
{
    private static readonly MissionMode[] ActivatedMissions = [MissionMode.DM, MissionMode.Protector];

    /// <summary>
    /// A mode that GetTrackingIdForMission does not know logs an error there, but the event is
    /// still sent, as Mission_Unidentified.
    /// </summary>
    public static void SendMissionStarted(MissionMode missionMode) =>
        With(("mission_name", GetTrackingIdForMission(missionMode))).AddRoom().Send("MissionStarted");

    public static void SendMissionFinished(MissionMode missionMode, float progress, string gemCollected) =>
        With(("mission_name", GetTrackingIdForMission(missionMode)), ("progress", progress),
            ("gem_collected", gemCollected)).AddRoom().Send("MissionFinished");

    public static void TrackMissionImpression()
    {
        // Each mission needs a fresh context, because SendStep writes the mission into the one it
        // gets.
        foreach (var mission in ActivatedMissions) With().SendStep(mission, "Impression", 0);
    }

    public static void TrackMissionStartFunnel(MissionMode missionMode) => With().SendStep(missionMode, "Start", 1);

    /// <summary>
    /// Shares the step name Start with the step before, so the position, 2 and not 1, tells them
    /// apart.
    /// </summary>
    public static void TrackProtectorProgressFunnel(int milestone, int activeTurrets) =>
        With(("protector_milestone", milestone), ("tesla_coils_built", activeTurrets))
            .SendStep(MissionMode.Protector, "Start", 2);

    /// <param name="timeAlive">The countdown's current time minus its start time.</param>
    public static void TrackStayAliveFinishFunnel(float progress, float timeAlive, uint enemiesKilled) =>
        With(("time_alive", $"{timeAlive}"), ("progress", $"{progress}"), ("enemies_killed", enemiesKilled))
            .SendStep(MissionMode.DM, "Finish", 3);

    public static void TrackProtectorFinishFunnel(int ladderLevel) =>
        With(("protector_level", ladderLevel)).SendStep(MissionMode.Protector, "Finish", 3);

    /// <summary>
    /// The funnel name is the same for each mission, so event_type separates them. It holds the
    /// plain enum name, without the Mission_ prefix of the custom events.
    /// </summary>
    private static void SendStep(this EventContext context, MissionMode mission, string stepName, int stepPosition)
    {
        context["event_type"] = mission.ToString();
        TrackFunnel(LiveOpsFunnel, stepName, stepPosition, context);
    }
}
