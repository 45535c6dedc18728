namespace Grimhold.Protocol;

/// <summary>
/// Where the game's server is asked. The name is reserved and resolves nowhere: it is served inside the process.
/// </summary>
public static class ServerAddress
{
    public const string Host = "server.grimhold.invalid";
    public const string Origin = $"https://{Host}:7350";
}
