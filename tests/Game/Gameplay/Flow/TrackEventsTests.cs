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

        TrackEventsController.TrackLevelEnd(3, "Lab", lvlCount: 14, lvlLoop: 2, "win", progress: 100, secs: 75);
        TrackEventsController.TrackBuildingUpgrade("Farm", 4);
        TrackEventsController.Track_video_ads_watch("rewarded", "chest", "watched", connection: true);

        Assert.Equal(
            [
                "TRACK EVENT - level_finish\nlevel_number 3\nlevel_name Lab\nlevel_count 14\nlevel_diff simple"
                + "\nlevel_loop 2\nlevel_random 0\nlevel_type normal\nresult win\ntime 75\nprogress 100\ncontinue 0",
                "TRACK EVENT - building_upgrade\nbuilding_name Farm\nlvl 4",
            ],
            lines);
    }
}
