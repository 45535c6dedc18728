using System.Net;
using Newtonsoft.Json.Linq;

namespace NakamaHttp;

/// <summary>The server has refused a call. A call that got no response fails with another type.</summary>
public sealed class ApiResponseException(int httpStatusCode, string message, GrpcStatusCode grpcStatusCode)
    : Exception(message)
{
    /// <summary>The code of an error whose body is not the server's own, such as a proxy's page.</summary>
    private const GrpcStatusCode NoCode = (GrpcStatusCode)(-1);

    public int HttpStatusCode => httpStatusCode;

    public GrpcStatusCode GrpcStatusCode => grpcStatusCode;

    public static ApiResponseException FromResponse(int status, string body)
    {
        if (!Json.TryRead<JObject>(body, out var error)) return new(status, body, NoCode);

        var code = error["code"] is JValue { Value: long number } ? (GrpcStatusCode)number : GrpcStatusCode.OK;
        var exception = new ApiResponseException(status, $"{error["message"]}", code);
        if (error["error"] is JObject details)
        {
            foreach (var (key, value) in details) exception.Data[key] = $"{value}";
        }
        else if (error["error"] is { } detail)
        {
            exception.Data["error"] = $"{detail}";
        }

        return exception;
    }

    public bool IsUnAuthenticated() => grpcStatusCode == GrpcStatusCode.UNAUTHENTICATED || httpStatusCode == 401;

    public override string ToString() =>
        $"ApiResponseException(HttpStatusCode={(HttpStatusCode)httpStatusCode}, Message='{Message}', "
        + $"GrpcStatusCode={grpcStatusCode})";
}
