using Newtonsoft.Json;

namespace Grimhold.Protocol;

/// <summary>The server's clock, in Unix seconds.</summary>
public sealed record TimeResponse([property: JsonProperty("epoch_seconds")] long EpochSeconds)
{
    public const string Path = "/v2/server_time";
}
