namespace Grimhold.Protocol;

/// <summary>The address of the server inside the game's process. The name is reserved and resolves nowhere.</summary>
public static class ServerAddress
{
    public const string Host = "server.grimhold.invalid";
    public const int Port = 7350;

    public static readonly string Origin = $"https://{Host}:{Port}";
}
