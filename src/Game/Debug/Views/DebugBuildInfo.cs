namespace Zentar.BuildInfo;

/// <summary>What tells one build of a version from the next.</summary>
public sealed class MobileBuildDetails : DataAsset
{
    public string buildVersion = "";
}

/// <summary>A line that names build and device, so that a tester's screenshot says where it was taken.</summary>
public sealed class DebugBuildInfo : SceneComponent
{
    private const int LongestModel = 20;

    [Authored] public SceneObject debugInfo = null!;
    [Authored] public Label label = null!;
    [Authored] public MobileBuildDetails buildInfo = null!;

    public string Describe(string model) =>
        $"Grimhold {ZentarKit.GetPlayerCohortName()} V:{App.Version}({buildInfo.buildVersion}) "
        + $"{(model.Length > LongestModel ? model[..LongestModel] + "..." : model)} "
        + $"{Time.Device.GetLocalNow():MM/dd hh:mm}";

    protected override void OnStarted()
    {
        Object.KeepAcrossScenes();
        debugInfo.SetActive(false);
        ZentarKit.SubscribeOnInitFinishedEvent(OnSdkStarted);
    }

    protected override void OnGone() => ZentarKit.UnSubscribeOnInitFinishedEvent(OnSdkStarted);

    private void OnSdkStarted(bool succeeded) => AppInfo.GetAppUpdateStatus(status =>
    {
        label.SetPlain(Describe(DeviceUtils.Model));
        debugInfo.SetActive(
            status == AppUpdateStatus.TEST_MODE && ZentarKit.GetItemOrDefault<KillSwitches>().DebugInfoEnabled);
    });
}
