/*
 * Measures the two ends of a league separately. MeasureList plays the game against its local
 * server, opens the panel and drives the list up and down by hand, one position per frame.
 * MeasureSync needs no game: it starts a server in a scratch folder, adds a far larger crowd and
 * times one player's request. The list's stage is closed before the second server starts.
 */
using Grimhold.Content;
using Grimhold.GameServer;
using Grimhold.Protocol;
using Grimhold.Tests;
using NakamaHttp;

namespace Grimhold.Bench;

/// <summary>
/// The longest list of a league while it scrolls, and the server's work for a sync in a crowded league.
/// </summary>
public sealed class LeaguesBenchmark : IBenchmark
{
    private const int Players = 100_000;
    private const int FramesOfAScroll = 240;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure() => [.. MeasureList(), MeasureSync()];

    private static Figure[] MeasureList()
    {
        using var stage = WorldPlay.Enter(LeaguePlay.SwitchLeaguesOn, save: LeaguePlay.SkipIntroduction);
        LeaguePlay.AddPlayers(LocalServer.Current.Server, 200, league: 0, fewestPoints: 1, mostPoints: 49);
        // 25 lies in the middle of the 1 to 49 points that the others get.
        LeaguePlay.AddStars(25);
        stage.Run(4);
        var panel = (LeaguesPanel)TestGame.Service<UIManager>().Open<ILeaguesPanel>()!;
        stage.Run(7);
        var list = panel.FindBelow<PlayersScrollView>()!;

        var (frame, step) = (new Frame(), 0);
        void ScrollOn()
        {
            // A triangle wave: step 0 gives 1, step 120 gives 0.5, step 240 gives 0 and step 480
            // gives 1 again. The counter runs on between passes, so each pass of 240 steps starts
            // where the last one ended, without a jump.
            list.rows.Scroll.VerticalPosition = MathF.Abs(1 - step++ % (2 * FramesOfAScroll) / (float)FramesOfAScroll);
            stage.Step();
            frame.Gather(QualityLevel.High);
        }

        void ScrollThrough()
        {
            for (var i = 0; i < FramesOfAScroll; i++) ScrollOn();
        }

        // The screen itself is painted while the list stands at its top.
        list.rows.ScrollTo(0);
        for (var i = 0; i < 30; i++)
        {
            stage.Step();
            frame.Gather(QualityLevel.High);
        }

        // The first pass paints each portrait when it comes into view.
        var first = Enumerable.Range(0, FramesOfAScroll).Select(_ => Meter.MillisecondsOf(ScrollOn)).Order().ToArray();

        var garbage = Meter.LeastGarbageOf(ScrollThrough);
        return
        [
            new($"a frame of the first scroll through a league of {list.Data.Count} rows, 99th percentile",
                first[FramesOfAScroll * 99 / 100], "ms", 8),
            new("garbage of a whole scroll through it, once the portraits are painted", garbage, "B", 0),
        ];
    }

    private static Figure MeasureSync()
    {
        const string Key = "bench";
        using var folder = new ScratchFolder();
        // Declared after the folder and so disposed before it.
        using var server =
            new Server(new ServerSettings { Folder = folder.Path, ServerKey = Key }, TimeProvider.System);
        LeaguePlay.AddPlayers(server, Players, league: 0, fewestPoints: 1, mostPoints: 49);

        var session = server.Ask(Endpoints.AuthenticateDevice, new(Key), Authorization.Basic(Key));
        var bearer = Authorization.Bearer(session.Token!);
        var sync = new ChampionsLeagueSyncReq(new(25, 0, 100, 100));
        // Signing in and filling the league lie outside; the same request is repeated, so the cost
        // is that of a sync alone.
        var cost = Meter.Measure(() => server.Ask(Endpoints.ChampionsLeagueSync, sync, bearer), 60);
        return new($"a league sync among {Players:N0} players of one league, on the server", cost.Milliseconds,
            "ms", 20);
    }
}
