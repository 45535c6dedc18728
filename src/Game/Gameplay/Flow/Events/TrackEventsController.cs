/*
 * Builds ordered key-value sets for tracking events and hands each one back to its caller. The
 * level and building methods pass their set through Trace, which logs it and returns the same
 * object. The ad and rating methods return theirs directly, so they leave no log line. No state is
 * kept between calls.
 */
namespace Grimhold.Gameplay;

using Parameters = OrderedDictionary<string, object>;

/// <summary>
/// Puts together the parameters of the usual tracking events, and writes those of levels and buildings to the log.
/// It sends nothing: the game reports through <see cref="ZKAnalytics"/>.
/// </summary>
public static class TrackEventsController
{
    public static Parameters TrackLevelStart(int lvl, string name, int lvlCount, int lvlLoop) =>
        Trace("level_start", Level(lvl, name, lvlCount, lvlLoop));

    /// <summary>
    /// Starts from a copy of the set that level_start uses and appends four keys. Both events thus
    /// describe a level with the same keys in the same order, and a key added in Level reaches
    /// both.
    /// </summary>
    public static Parameters TrackLevelEnd(
        int lvl, string name, int lvlCount, int lvlLoop, string results, int progress, int secs) =>
        Trace("level_finish", new(Level(lvl, name, lvlCount, lvlLoop))
        {
            ["result"] = results,
            ["time"] = secs,
            ["progress"] = progress,
            ["continue"] = 0,
        });

    public static Parameters TrackBuildingUpgrade(string building_name, int lvl) =>
        Trace("building_upgrade", new() { ["building_name"] = building_name, ["lvl"] = lvl });

    public static Parameters Track_video_ads_available(
        string ad_type, string placement, string result, bool connection) => Ad(ad_type, placement, result, connection);

    public static Parameters Track_video_ads_started(
        string ad_type, string placement, string result, bool connection) => Ad(ad_type, placement, result, connection);

    public static Parameters Track_video_ads_watch(
        string ad_type, string placement, string result, bool connection) => Ad(ad_type, placement, result, connection);

    public static Parameters Track_rate_us(int stars) =>
        new() { ["show_reason"] = "new_player", ["rate_result"] = stars };

    private static Parameters Level(int number, string name, int count, int loop) => new()
    {
        ["level_number"] = number,
        ["level_name"] = name,
        ["level_count"] = count,
        ["level_diff"] = "simple",
        ["level_loop"] = loop,
        ["level_random"] = 0,
        ["level_type"] = "normal",
    };

    /// <summary>
    /// The event's name is not in the set: equal arguments give equal sets for available, started
    /// and watch, so the caller must keep them apart.
    /// </summary>
    private static Parameters Ad(string type, string placement, string result, bool connection) =>
        new() { ["ad_type"] = type, ["placement"] = placement, ["result"] = result, ["connection"] = connection };

    private static Parameters Trace(string eventName, Parameters parameters)
    {
        Log.Info($"TRACK EVENT - {eventName}{string.Concat(parameters.Select(pair => $"\n{pair.Key} {pair.Value}"))}");
        return parameters;
    }
}
