/*
 * Builds a line of version, cohorts and user id, writes it to a label on waking, and copies that
 * label's text to the clipboard on a press, confirmed by a one-second toast.
 */
namespace Util;

/// <summary>Shows what a bug report should mention, and copies it at a press.</summary>
public sealed class UserInfoView : SceneComponent
{
    [Authored] public Label infoText = null!;
    [Authored] public Button infoCopyButton = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    public static string GetBuildInfo()
    {
        var cohorts = ZentarKit.GetPlayerCohorts();
        // Cohorts "a" and "b" give " - a + b"; without any, nothing follows the version.
        var group = cohorts.Length > 0 ? $" - {string.Join(" + ", cohorts)}" : "";
        return $"{App.Version}{group} // {AnalyticsUserIdHelper.GetUserId()}";
    }

    public void UpdateBuildInfo()
    {
        infoText.SetPlain(GetBuildInfo());
        // Clearing first keeps repeated updates from stacking handlers, which would copy and show
        // the toast several times per press.
        infoCopyButton.OnClick.RemoveAll();
        infoCopyButton.OnClick.Add(InfoCopyClicked);
    }

    public void InfoCopyClicked()
    {
        App.Clipboard = infoText.Text;
        _uiManager.ShowToast(LocaHelper.GetText("settings_info_copied"), 1);
    }

    protected override void OnWake() => UpdateBuildInfo();
}
