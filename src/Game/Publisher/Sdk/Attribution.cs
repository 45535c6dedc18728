namespace Grimhold.Publisher;

/// <summary>The service that would tell which advert brought a player. A desktop has no advertising id.</summary>
public static class Attribution
{
    public const string NoId = "00000000-0000-0000-0000-000000000000";

    /// <summary>Calls back on the next frame.</summary>
    public static void GetAdid(Action<string> callback) => MainThread.Post(() => callback(NoId));
}
