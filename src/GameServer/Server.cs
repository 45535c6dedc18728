using Grimhold.Protocol;
using Newtonsoft.Json;

namespace Grimhold.GameServer;

/// <summary>A request as the server sees it, however it arrived.</summary>
public sealed record Request(string Method, Uri Address, IReadOnlyDictionary<string, string> Headers, string? Body);

/// <summary>An HTTP status with a JSON body.</summary>
public sealed record Response(int Status, string Body)
{
    public static Response Ok(object body) => new(200, JsonConvert.SerializeObject(body));

    public static Response Refusal(int status, string message) =>
        new(status, JsonConvert.SerializeObject(new { message }));
}

/// <summary>The other end of the wire: finds the route of a request. It may be asked from several threads.</summary>
public sealed class Server(TimeProvider clock)
{
    public Response Answer(Request request) => (request.Method, request.Address.AbsolutePath) switch
    {
        ("GET", TimeResponse.Path) => Response.Ok(new TimeResponse(clock.GetUtcNow().ToUnixTimeSeconds())),
        (_, TimeResponse.Path) => Response.Refusal(405, "Method not allowed"),
        _ => Response.Refusal(404, "Not found"),
    };
}
