/*
 * Runs a real server in a scratch folder, signs one player in and writes a crowd straight into its
 * database. That player syncs once to take his place, and the run stops if he does not rank behind
 * the whole crowd. Only then are a repeated sync and a search for opponents timed, both as calls
 * to the server in this process.
 */
using Grimhold.GameServer;
using Grimhold.Protocol;
using Grimhold.Tests;
using NakamaHttp;

namespace Grimhold.Bench;

/// <summary>The server's time for the calls of a crowded defence league, with its database on disk.</summary>
public sealed class DefenseLeagueBenchmark : IBenchmark
{
    private const string Key = "bench";
    private const int Players = 100_000;
    private const int Calls = 60;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var folder = new ScratchFolder();
        // Disposed in reverse order: the server goes first, while its folder still exists.
        using var server =
            new Server(new ServerSettings { Folder = folder.Path, ServerKey = Key }, TimeProvider.System);
        var table = RivalTable.Read();
        var session = server.Ask(Endpoints.AuthenticateDevice, new("bench-device"), Authorization.Basic(Key));
        var header = Authorization.Bearer(session.Token!);
        // The layout is written out once, and all 100,000 rows share that text.
        Populate(server, Wire.Write(table.ToBase(table.Layouts[0])));

        // The worst case: he has the fullest base and is last, so that everybody is counted for his rank.
        var fullest = table.ToBase(table.Layouts[^1]);
        var sync = new AttackDefendDefenseLeagueSyncReq(
            new(new(fullest.ObjectData, fullest.UnitData, 0, "Last"), 10, 5, 10));
        // Behind the whole crowd his rank is at least 100,001. A better one would mean that the
        // figures describe an easier case than their names say.
        if (server.Ask(Endpoints.DefenseLeagueSync, sync, header).Data!.Player!.Rank <= Players)
            throw new InvalidOperationException("The league is not as crowded as it should be.");

        var windows = new AttackDefendDefenseLeagueOpponentsGetReq(
            [new(0, 500, 3), new(500, 1000, 6), new(1000, 5000, 6)]);
        var round = 0;
        return
        [
            new($"a league sync among {Players} players: the server's time", Meter.MedianTimeOf(() =>
            {
                // Each call sends a new name, Last 0, Last 1 and so on, so that no two metered
                // syncs are alike.
                var renamed =
                    sync.Data! with { PlayerData = sync.Data.PlayerData! with { PlayerBaseName = $"Last {round++}" } };
                server.Ask(Endpoints.DefenseLeagueSync, new(renamed), header);
            }, Calls), "ms", 20),
            new("  a search for opponents",
                Meter.MedianTimeOf(() => server.Ask(Endpoints.DefenseLeagueOpponentsGet, windows, header), Calls),
                "ms", 20),
        ];
    }

    // Bypasses the routes, since signing them all in would take a minute.
    private static void Populate(Server server, string layout) => server.Transact(call =>
    {
        for (var player = 0; player < Players; player++)
        {
            // The multiplier is odd, so the products stay distinct even where they wrap around 32
            // bits: player 60,000 gives 2,430,180,000, which becomes -1,864,787,296. The ids are
            // therefore unique and scattered instead of rising in order.
            var id = $"{new Guid(player * 40_503, 0, 0, new byte[8])}";
            call.Db.Execute($"INSERT INTO accounts VALUES ({id}, {call.Now})");
            // The third value runs from 1 to 5,000 and starts again, so 20 bases share each
            // number.
            call.Db.Execute(
                $"INSERT INTO bases VALUES ({id}, {id}, {1 + player % 5000}, 'Base', 1, 0, 5, '', {layout})");
        }

        return true;
    });
}
