namespace Grimhold.Publisher;

/// <summary>How this build compares with the one in the store.</summary>
public enum AppUpdateStatus
{
    SAME_VERSION,
    TEST_MODE,
    NEED_UPDATE,
    UNKNOWN,
}

/// <summary>What the store knows about the program. The test store always has this very version.</summary>
public static class AppInfo
{
    /// <summary>Calls back on the next frame.</summary>
    public static void GetAppUpdateStatus(Action<AppUpdateStatus> callback) =>
        ZentarMainThread.Post(() => callback(AppUpdateStatus.SAME_VERSION));
}
