/*
 * Matches a request's method and path to a mapped handler, and converts JSON to typed messages and
 * back around it. The areas fill the table while the server is constructed, and Server.Answer then
 * looks routes up without a lock.
 */
using System.Text.Json;

namespace Grimhold.GameServer;

/// <summary>The route table: which handler serves which endpoint.</summary>
public sealed class Routes
{
    private readonly Dictionary<(string Method, string Path), Route> _routes = [];

    /// <summary>A handler gets an authorised call and a parsed body. It refuses by throwing a refusal.</summary>
    public void Map<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, Func<Call, TRequest, TResponse> handle)
    {
        // Throws if the method and path are already taken, so two areas cannot serve one endpoint.
        _routes.Add((endpoint.Method, endpoint.Path), new Route(endpoint.Access, Handle));

        string Handle(Call call) =>
            Wire.Write(handle(call, Parse<TRequest>(endpoint.Method == "GET" ? "{}" : call.Request!.Body)));
    }

    internal Route Find(Request request)
    {
        if (_routes.TryGetValue((request.Method, request.Path), out var route)) return route;

        // Server.Answer serves the time before this lookup, so its path is named here: a POST to
        // it gets 405, not 404.
        var isKnown = request.Path == Endpoints.ServerTime.Path || _routes.Keys.Any(key => key.Path == request.Path);
        throw isKnown ? Refusal.WrongMethod() : Refusal.NotFound("Not found");
    }

    private static T Parse<T>(string? body)
    {
        try
        {
            return Wire.Read<T>(body ?? "");
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            throw Refusal.Invalid($"The body is not a valid {typeof(T).Name}.");
        }
    }

    internal sealed record Route(Access Access, Func<Call, string> Handle);
}
