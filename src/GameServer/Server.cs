using Microsoft.Data.Sqlite;

namespace Grimhold.GameServer;

/// <summary>
/// The game server. It may be called from several threads, and handles one request at a time, each in a
/// transaction of its own. The database is opened by the first request that needs it.
/// </summary>
public sealed class Server : IDisposable
{
    /// <summary>In bytes. A late saved game is about a tenth of it.</summary>
    public const int LargestBody = 2 << 20;

    private readonly IArea[] _areas =
    [
        new AccountsArea(),
        new StorageArea(),
        new ReleaseArea(),
        new DefenseLeagueArea(),
        new ProfilesArea(),
        new LeaguesArea(),
        new GiftsArea(),
    ];

    private readonly Routes _routes = new();
    private readonly Lock _gate = new();
    private readonly TimeProvider _clock;
    private Database? _database;
    private bool _isDisposed;

    public Server(ServerSettings settings, TimeProvider clock)
    {
        (Settings, _clock) = (settings, clock);
        foreach (var area in _areas) area.Map(_routes);
    }

    public ServerSettings Settings { get; }

    /// <summary>Never throws: whatever goes wrong becomes an error body, and changes nothing.</summary>
    public Response Answer(Request request)
    {
        try
        {
            // The clock needs no database, so it is still served when that cannot be opened.
            if (request.Method == Endpoints.ServerTime.Method && request.Path == Endpoints.ServerTime.Path)
                return new Response(200, Wire.Write(new TimeResponse(_clock.GetUtcNow().ToUnixTimeSeconds())));

            var route = _routes.Find(request);
            if (request.Body?.Length > LargestBody) throw Refusal.TooLarge();

            return new Response(200, Transact(call =>
            {
                call.Request = request;
                Authentication.Check(call, route.Access);
                return route.Handle(call);
            }));
        }
        catch (Refusal refusal)
        {
            return refusal.ToResponse();
        }
        catch (Exception error)
        {
            Settings.Warn($"{request.Method} {request.Path} failed: {error}");
            return Refusal.Unavailable().ToResponse();
        }
    }

    /// <summary>A call from within the process, which the server must not refuse.</summary>
    /// <param name="header">The value of <see cref="Authorization.Header"/>.</param>
    public TResponse Ask<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, TRequest body, string header)
    {
        var response = Answer(new Request(endpoint.Method, endpoint.Path, "", header, Wire.Write(body)));
        return response.Status == 200
            ? Wire.Read<TResponse>(response.Body)
            : throw new InvalidOperationException($"{endpoint.Path} was refused: {response.Body}");
    }

    /// <summary>Runs work as one transaction. Tools and tests use it to reach the tables without a request.</summary>
    public T Transact<T>(Func<Call, T> work)
    {
        lock (_gate)
        {
            if (_isDisposed) throw Refusal.Unavailable();

            try
            {
                return Run(work);
            }
            catch (SqliteException error) when (Database.IsDamage(error))
            {
                // Every player still has his local files, and uploads them again.
                Close();
                var keptAs = Database.SetAside(Settings.Folder!);
                Settings.Warn($"The server's database is damaged and is kept as {keptAs}: {error.Message}");
                return Run(work);
            }
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _isDisposed = true;
            Close();
        }
    }

    private T Run<T>(Func<Call, T> work)
    {
        var database = _database ??= Database.Open(Settings, _areas.Select(area => area.Tables));
        return database.InTransaction(() => work(new Call(database, Settings, _clock.GetUtcNow())));
    }

    private void Close()
    {
        _database?.Dispose();
        _database = null;
    }
}
