/*
 * Checks the analytics controller by its log text and by the parameters it returns. The test
 * collects log lines from its subscription on, fires the level, building and ad calls, then
 * compares the complete list, so an extra line from the ad call or a changed order fails it. The
 * ad and rating methods are judged by the key and value pairs they hand back.
 */
using R3;

namespace Grimhold.Tests;

public sealed class TrackEventsTests
{
    [Fact]
    public void Levels_and_buildings_are_traced_with_a_line_for_each_parameter_and_ads_are_not()
    {
        using var stage = Stage.Start();
        var lines = new List<string>();
        using var listening = Log.Lines.Subscribe(line => lines.Add(line.Text));

        // The seconds come out under "time" and ahead of progress, against the order of the
        // arguments. Difficulty, random, type and continue are not passed, so the controller has
        // to fill them in.
        TrackEventsController.TrackLevelEnd(3, "Lab", lvlCount: 14, lvlLoop: 2, "win", progress: 100, secs: 75);
        TrackEventsController.TrackBuildingUpgrade("Farm", 4);
        TrackEventsController.Track_video_ads_watch("rewarded", "chest", "watched", connection: true);

        TrackEventsController.TrackLevelStart(3, "Lab", lvlCount: 14, lvlLoop: 2);

        Assert.Equal(
            [
                "TRACK EVENT - level_finish\nlevel_number 3\nlevel_name Lab\nlevel_count 14\nlevel_diff simple"
                + "\nlevel_loop 2\nlevel_random 0\nlevel_type normal\nresult win\ntime 75\nprogress 100\ncontinue 0",
                "TRACK EVENT - building_upgrade\nbuilding_name Farm\nlvl 4",
                "TRACK EVENT - level_start\nlevel_number 3\nlevel_name Lab\nlevel_count 14\nlevel_diff simple"
                + "\nlevel_loop 2\nlevel_random 0\nlevel_type normal",
            ],
            lines);

        var offered = TrackEventsController.Track_video_ads_available("banner", "shop", "ok", connection: false);
        Assert.Equal("ad_type banner, placement shop, result ok, connection False",
            string.Join(", ", offered.Select(pair => $"{pair.Key} {pair.Value}")));
        Assert.Equal(
            TrackEventsController.Track_video_ads_started("banner", "shop", "ok", true),
            TrackEventsController.Track_video_ads_watch("banner", "shop", "ok", true));
        Assert.Equal(4, TrackEventsController.Track_rate_us(4)["rate_result"]);
    }
}
