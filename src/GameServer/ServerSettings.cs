namespace Grimhold.GameServer;

/// <summary>The settings of whoever runs the server.</summary>
public sealed class ServerSettings
{
    /// <summary>Where the database lies. Null keeps it in memory.</summary>
    public string? Folder { get; init; }

    /// <summary>What a client must know in order to sign in.</summary>
    public required string ServerKey { get; set; }

    public TimeSpan SessionLifetime { get; set; } = TimeSpan.FromDays(1);

    /// <summary>What the update check tells every client.</summary>
    public UpdateCheckAction UpdateAction { get; set; } = UpdateCheckAction.NONE;

    /// <summary>Whether players may add bots to the defence league and remove them again.</summary>
    public bool AllowsBotUploads { get; set; }

    /// <summary>The bots that fill the defence league. Asked for once, at the league's first call.</summary>
    public Func<IEnumerable<AttackDefendPlayerBaseData>> Rivals { get; set; } = () => RivalTable.Read().Rivals();

    /// <summary>Whether a write waits for the disk. If not, it survives a killed process but not a power cut.</summary>
    public bool WaitsForDisk { get; init; } = true;

    /// <summary>Makes the ids and random draws of a new database repeatable. The token key never is.</summary>
    public int? Seed { get; init; }

    public Action<string> Warn { get; init; } = WriteToErrorLog;

    private static void WriteToErrorLog(string warning)
    {
        try
        {
            Console.Error.WriteLine(warning);
        }
        catch (IOException)
        {
            // The log may be a file on a full disk. The caller of the server still gets his response.
        }
    }
}
