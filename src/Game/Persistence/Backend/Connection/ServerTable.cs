namespace Zentar.Nakama.Server;

public enum NakamaEnvironmentType
{
    Local,
    Dev,
    Staging,
    Prod,
}

/// <summary>Where one environment's server is, and the key with which clients sign in there.</summary>
public sealed record NakamaEnvironmentDefinition(
    NakamaEnvironmentType type, string scheme, string host, int port, string serverKey)
{
    public override string ToString() => "Environment type: " + type;
}

/// <summary>The file <c>data/server.json</c>.</summary>
/// <param name="Environments">The first entry of a type counts.</param>
/// <param name="Timeout">The timeout of each request, in seconds.</param>
/// <param name="StoreUrl">The page to which a forced update leads.</param>
/// <param name="DebugPassword">Sent with every e-mail sign-in. Without it that sign-in refuses.</param>
public sealed record ServerTable(
    List<NakamaEnvironmentDefinition> Environments, NakamaLog.LogLevel LogLevel, int Timeout, string StoreUrl,
    string? DebugPassword)
{
    private const string FileName = "server.json";

    public static ServerTable Read()
    {
        var table = DataFiles.Read<ServerTable>(FileName);
        if (table.Timeout < 1) throw DataFiles.Fault(FileName, "timeout", "at least 1 second");
        if (table.Environments?.TrueForAll(IsSound) != true)
            throw DataFiles.Fault(FileName, "environments", "a server key and an https or loopback address in each");

        return table;
    }

    private static bool IsSound(NakamaEnvironmentDefinition? entry) =>
        !string.IsNullOrEmpty(entry?.serverKey)
        && Uri.TryCreate($"{entry.scheme}://{entry.host}:{entry.port}", UriKind.Absolute, out var address)
        && Web.IsAllowed(address);
}
