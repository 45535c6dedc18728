namespace Grimhold.Publisher;

/// <summary>How this build compares with the one in the store.</summary>
public enum AppUpdateStatus
{
    SAME_VERSION,
    TEST_MODE,
    NEED_UPDATE,
    UNKNOWN,
}

/// <summary>What the store knows about the program. A development build counts as a test build.</summary>
public static class AppInfo
{
    private static AppUpdateStatus Status =>
        App.IsDevelopment ? AppUpdateStatus.TEST_MODE : AppUpdateStatus.SAME_VERSION;

    /// <summary>Calls back on the next frame.</summary>
    public static void GetAppUpdateStatus(Action<AppUpdateStatus> callback) =>
        ZentarMainThread.Post(() => callback(Status));
}
