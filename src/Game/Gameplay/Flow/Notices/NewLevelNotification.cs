using System.Globalization;

namespace Grimhold.Gameplay;

/// <summary>
/// Tells a player who has been through all worlds before that a new one was added: a few times, once a day at most.
/// </summary>
public sealed class NewLevelNotification : SceneComponent
{
    // The number in the keys is the version of the content: raise it to announce the next world.
    private const string IsOnKey = "onNewLevelNotific_9";
    private const string ShowsKey = "showsCountNewLevelNotific_9";
    private const string LastShowKey = "ldtNewLevelNotific_9";

    private const float Delay = 0.25f;

    [Authored] public int showsCount = 2;

    public bool needToShow { get; private set; }

    public int currShowsCount { get; private set; }

    private static DateTimeOffset Now => Time.Device.GetLocalNow();

    private static bool WasShownToday =>
        DateTimeOffset.TryParseExact(Prefs.GetString(LastShowKey), "O", null, DateTimeStyles.None, out var last)
        && Now.Date == last.ToOffset(Now.Offset).Date;

    public void UpdateNeedToShow()
    {
        currShowsCount = Prefs.GetInt(ShowsKey);
        var levels = LevelController.instance;
        var isNewsToHim = levels.worldNum != levels.worldsCount && PrestigeController.instance.currPrestiegeLvl >= 2;
        if (!isNewsToHim || currShowsCount >= showsCount) Prefs.SetBool(IsOnKey, false);

        needToShow = Prefs.GetBool(IsOnKey, true) && !WasShownToday;
    }

    public void UpdateShowPopup()
    {
        if (!needToShow) return;

        var popup = GameNotificPopupController.instance;
        popup.SetData(LocaHelper.GetText("new_level_header"), LocaHelper.GetText("new_level_body"));
        popup.EnablePopup();
        Prefs.SetInt(ShowsKey, ++currShowsCount);
        Prefs.SetString(LastShowKey, Now.ToString("O"));
    }

    protected override void OnStarted() => Run(Check());

    private IEnumerator<Wait> Check()
    {
        yield return Wait.RealSeconds(Delay);
        UpdateNeedToShow();

        // The announcement of the last world goes first.
        yield return Wait.While(static () => GameController.isOnLoading);
        yield return Wait.RealSeconds(Delay);
        yield return ScreenOwner.Turn();
        UpdateShowPopup();
    }
}
