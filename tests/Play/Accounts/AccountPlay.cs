/*
 * Drives sign-in, sign-out and the conflict screen through their buttons, and reads back what the
 * game shows or stores. The steps build on each other: PressInSettings relies on PressWhenShown,
 * EnterAccountName on both, and SignInAtLevel adds the level before and the toast after. Services
 * are resolved from the project container on each access, so nothing is held here between calls or
 * stages.
 */
using Game.Util.MobileNotification.Android;
using Game.Util.MobileNotification.Interface;
using Zentar.Nakama.Server;

namespace Grimhold.Tests;

/// <summary>The account screens, used as a player uses them.</summary>
internal static class AccountPlay
{
    private const string Reminder = "shown to nobody";

    public static NakamaServer Server => Project.Container.Resolve<NakamaServer>();

    public static UIManager Screens => Project.Container.Resolve<UIManager>();

    public static bool IsLoggedIn => Project.Container.Resolve<CloudSaveManager>().LoginHandler.IsLoggedIn();

    public static bool IsReminderPlanned =>
        Notices.Planned.Any(notice => notice.Id == AndroidNotificationHandler.NumericId(Reminder));

    public static void PlanReminder() =>
        INotificationHandler.Instance.CreateNotification(Reminder, "", "", TimeSpan.FromHours(1));

    /// <summary>Opens the settings if they are closed, and presses one of their buttons.</summary>
    public static void PressInSettings(this Stage stage, string button)
    {
        // Closed settings can be inactive, and a search without includeInactive could then miss
        // them.
        Scenes.Find<CanvasSettings>(includeInactive: true)!.Require<UIMenu>().Open();
        stage.PressWhenShown(button);
    }

    public static void PressWhenShown(this Stage stage, string button)
    {
        stage.RunUntil(() => Find() is not null);
        stage.Run(0.6);
        // Searched again after the pause, so the press goes to the button that is there now. Of
        // several with the same name, the last interactable one counts.
        stage.Press(Find()!);

        Button? Find() => Scenes.FindAll<Button>()
            .FindLast(candidate => candidate.Object.Name == button && candidate.Interactable);
    }

    public static void EnterAccountName(this Stage stage, string name)
    {
        stage.PressInSettings("Sign in");
        stage.RunUntil(() => Scenes.Find<TextField>() is { IsFocused: true });
        stage.Type(name);
        stage.PressWhenShown("Confirm");
    }

    /// <summary>
    /// The level is set first, so that it is already the device's progress when the account is
    /// joined. The settings are opened on the way and not closed here.
    /// </summary>
    public static void SignInAtLevel(this Stage stage, int level)
    {
        SetLevel(level);
        stage.EnterAccountName("G");
        stage.ExpectToast("account_signin_success");
    }

    public static void ConfirmInSettings(this Stage stage, string button)
    {
        stage.PressInSettings(button);
        stage.PressWhenShown("Primary");
    }

    public static void ExpectToast(this Stage stage, string key) =>
        stage.RunUntil(() => Scenes.Find<ToastPopup>()?.descriptionText.Text == LocaHelper.GetText(key));

    /// <summary>
    /// Waiting for the reload to begin comes first; otherwise the later waits could be met by the
    /// scene that is about to go.
    /// </summary>
    public static void RunThroughReload(this Stage stage)
    {
        stage.RunUntil(() => ApplicationState.IsReloading);
        Assert.False(Screens.IsOpen<IToastPopup>());
        stage.RunUntilInCoreScene();
        stage.RunUntilPlayable();
    }

    /// <summary>Waits until the conflict screen can be answered.</summary>
    public static (string Here, string There, bool CanClose) ReadConflict(this Stage stage)
    {
        stage.RunUntil(Screens.IsOpen<IDataConflictScreen>, limit: 20);
        var screen = Scenes.Find<DataConflictScreen>()!;
        // The screen can be open before its buttons react, so a press straight after opening could
        // be lost.
        stage.RunUntil(() => screen._remoteProfile.Button.Interactable);
        return (screen._currentProfile.levelTmp.Text, screen._remoteProfile.levelTmp.Text,
            screen._closeButton.Object.IsActive);
    }

    public static void SetLevel(int level) => DataManager.Instance.Get<ProgressData>().SetLevel(GameMode.Story, level);

    /// <summary>
    /// Asks through the game's own cloud handler, so it needs a running game; a missing document
    /// ends in a null reference.
    /// </summary>
    public static int LevelInCloud(this Stage stage) => stage
        .Await(Project.Container.Resolve<CloudSaveManager>().DataHandler.ReadFromCloud<MetaData>())!
        .GetSummaryWithUpdate().Level;
}
