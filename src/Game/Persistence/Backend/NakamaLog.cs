namespace Zentar.Nakama.Server;

/// <summary>The log of everything that faces the game server.</summary>
public static class NakamaLog
{
    private const string Prefix = "[Nakama] ";

    public static void LogInfo(string message) => Log.Info(Prefix + message);

    public static void LogWarning(string message) => Log.Warning(Prefix + message);

    public static void LogError(string message) => Log.Error(Prefix + message);
}
