using Microsoft.Data.Sqlite;

namespace Grimhold.GameServer;

/// <summary>
/// The game server. It may be called from several threads. Requests that need the database take turns, each with a
/// transaction of its own, and hold no thread while they wait. The first of them opens it.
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
    private readonly SemaphoreSlim _turn = new(1);

    /// <summary>Leaves half of the processor to the other requests.</summary>
    private readonly SemaphoreSlim _hashing = new(Math.Max(Environment.ProcessorCount / 2, 1));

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
    public async Task<Response> Answer(Request request)
    {
        try
        {
            // The clock needs no database, so it is still served when that is locked or cannot be opened.
            if (request.Method == Endpoints.ServerTime.Method && request.Path == Endpoints.ServerTime.Path)
                return new Response(200, Wire.Write(new TimeResponse(_clock.GetUtcNow().ToUnixTimeSeconds())));

            var route = _routes.Find(request);
            if (request.Body?.Length > LargestBody) throw Refusal.TooLarge();

            return new Response(200, await Handle(route, request));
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
        var request = new Request(endpoint.Method, endpoint.Path, "", header, Wire.Write(body));
        var response = Answer(request).GetAwaiter().GetResult();
        return response.Status == 200
            ? Wire.Read<TResponse>(response.Body)
            : throw new InvalidOperationException($"{endpoint.Path} was refused: {response.Body}");
    }

    /// <summary>Runs work as one transaction. Tools and tests use it to reach the tables without a request.</summary>
    public T Transact<T>(Func<Call, T> work)
    {
        _turn.Wait();
        try
        {
            return TransactInTurn(work);
        }
        finally
        {
            _turn.Release();
        }
    }

    public void Dispose()
    {
        _turn.Wait();
        _isDisposed = true;
        Close();
        _turn.Release();
    }

    private async Task<string> Handle(Routes.Route route, Request request)
    {
        var password = new PasswordHash();
        while (true)
        {
            await _turn.WaitAsync();
            try
            {
                return TransactInTurn(call =>
                {
                    (call.Request, call.Password) = (request, password);
                    Authentication.Check(call, route.Access);
                    return route.Handle(call);
                });
            }
            catch (PasswordHash.MissingException)
            {
                // It is worked out below, while others have their turn.
            }
            finally
            {
                _turn.Release();
            }

            await _hashing.WaitAsync();
            try
            {
                password.Compute();
            }
            finally
            {
                _hashing.Release();
            }
        }
    }

    private T TransactInTurn<T>(Func<Call, T> work)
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
