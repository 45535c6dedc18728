using Grimhold.Protocol;
using Zentar.Nakama.Server;

namespace Grimhold.Persistence;

/// <summary>Which server this run talks to: that of the shipped table, unless the program names another.</summary>
public static class ServerSetup
{
    private static ServerTable? _table;

    static ServerSetup() => Statics.OnNewRun(() => _table = null);

    public static ServerTable Table
    {
        get => _table ??= ServerTable.Read();
        set => _table = value;
    }

    /// <summary>The environment that the developers' preference chooses; null if the table lacks it.</summary>
    public static NakamaEnvironmentDefinition? Environment
    {
        get
        {
            var type = NakamaCloudProvider.ConvertEnv(CloudSaveManager.GetServerEnvironment());
            return Table.Environments.Find(entry => entry.type == type);
        }
    }

    public static string Origin =>
        Environment is { } entry ? $"{entry.scheme}://{entry.host}:{entry.port}" : ServerAddress.Origin;

    /// <summary>Points every environment at one server. Call it before the first scene.</summary>
    /// <param name="serverKey">Null keeps the shipped key.</param>
    public static void Use(Uri address, string? serverKey = null) => Table = Table with
    {
        Environments = Table.Environments.ConvertAll(entry =>
            new NakamaEnvironmentDefinition(
                entry.type, address.Scheme, address.Host, address.Port, serverKey ?? entry.serverKey)),
    };
}
