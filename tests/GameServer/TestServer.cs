using Grimhold.Engine;

namespace Grimhold.Tests;

/// <summary>A server with a clock that the test sets, called through the real wire format.</summary>
/// <param name="folder">Null keeps the database in memory.</param>
public sealed class TestServer(string? folder = null) : IDisposable
{
    public const string Key = "test-key";

    public ManualClock Clock { get; } = new();

    public List<string> Warnings { get; } = [];

    public Server Server => field ??= new Server(
        new ServerSettings { Folder = folder, ServerKey = Key, Seed = 1, WaitsForDisk = false, Warn = Warnings.Add },
        Clock);

    public Session SignIn(string device) => Call(null, Endpoints.AuthenticateDevice, new AccountDevice(device));

    /// <summary>A call that must succeed. Without a caller it carries the server key.</summary>
    public TResponse Call<TRequest, TResponse>(Session? caller, Endpoint<TRequest, TResponse> endpoint, TRequest body)
    {
        var response = Send(caller, endpoint, body);
        Assert.True(response.Status == 200, response.Body);
        return Wire.Read<TResponse>(response.Body);
    }

    /// <summary>A call that must be refused. Returns its HTTP status and its code.</summary>
    public (int Status, int Code) Refused<TRequest, TResponse>(
        Session? caller, Endpoint<TRequest, TResponse> endpoint, TRequest body, string query = "") =>
        RefusalOf(Send(caller, endpoint, body, query));

    public static (int Status, int Code) RefusalOf(Response response)
    {
        var error = Wire.Read<ErrorResponse>(response.Body);
        Assert.False(string.IsNullOrEmpty(error.Message), response.Body);
        return (response.Status, error.Code);
    }

    public Response Send<TRequest, TResponse>(
        Session? caller, Endpoint<TRequest, TResponse> endpoint, TRequest body, string query = "")
    {
        var header = caller is null ? Authorization.Basic(Key) : Authorization.Bearer(caller.Token!);
        return Answer(new Request(endpoint.Method, endpoint.Path, query, header, Wire.Write(body)));
    }

    public Response Answer(Request request) => Server.Answer(request).GetAwaiter().GetResult();

    /// <summary>Stores a document and returns its version.</summary>
    public string Write(Session caller, string key, string value, string version = "") =>
        Call(caller, Endpoints.WriteStorageObjects, new([new("saves", key, value, version)])).Acks![0].Version!;

    public string? Read(Session caller, string key) =>
        Call(caller, Endpoints.ReadStorageObjects, new([new("saves", key)])).Objects!.SingleOrDefault()?.Value;

    public void Dispose() => Server.Dispose();
}
