/*
 * Plays what a player can do with an account: signing in and out, fetching a save back from the
 * cloud, deleting the account, and being held up by a forced update. SignIn goes through the
 * settings, while ConfirmAndReload answers the popup and waits until the game has restarted.
 */
using NakamaHttp;

namespace Grimhold.Tour;

internal static class AccountTour
{
    private static bool IsLoggedIn => Service<CloudSaveManager>().LoginHandler.IsLoggedIn();

    [Step]
    public static void SignOutAndGetTheSaveBack(Tourist tour)
    {
        // Level 2 marks the save. Signing out leaves a game at level 1, so the 2 at the end can
        // only come from the cloud.
        tour.Start(level: 2);
        SignIn(tour);
        tour.WaitFor<ToastPopup>();
        tour.Expect(IsLoggedIn);

        tour.Press("Sign out");
        ConfirmAndReload(tour);
        tour.ExpectEqual(1, DataManager.Instance.CurrentLevel);

        SignIn(tour);
        tour.Press("Keep Cloud", within: tour.WaitFor<DataConflictScreen>());
        WaitForReload(tour);
        tour.ExpectEqual(2, DataManager.Instance.CurrentLevel);
    }

    [Step]
    public static void DeleteTheAccount(Tourist tour)
    {
        tour.Start(level: 2);
        SignIn(tour);

        tour.Press("Delete account");
        ConfirmAndReload(tour);
        tour.ExpectEqual((1, false), (DataManager.Instance.CurrentLevel, IsLoggedIn));
    }

    [Step]
    public static void BeSentToTheStoreForAnUpdate(Tourist tour)
    {
        tour.Launch(_ => LocalServer.Current.Server.Settings.UpdateAction = UpdateCheckAction.FORCE);
        var popup = tour.WaitFor<TwoButtonPopup>();
        tour.Press("forced_update_action");

        tour.ExpectEqual(1, ((HeadlessDesktop)App.Desktop).OpenedAddresses.Count);
        // A forced update offers no way past it: the popup stays after the press, and the game
        // remains in the loader scene.
        tour.Expect(popup.IsStaying && Scenes.Active.Name == SceneNames.Loader);
    }

    private static void SignIn(Tourist tour)
    {
        tour.Press("Settings");
        tour.Press("Sign in");
        var dialog = tour.WaitFor<TestAccountScreen>();
        tour.Press("Name", within: dialog);
        tour.Stage.Type("Mira");
        tour.Press("Confirm", within: dialog);
    }

    private static void ConfirmAndReload(Tourist tour)
    {
        tour.Press("Primary", within: tour.WaitFor<TwoButtonPopup>());
        WaitForReload(tour);
    }

    private static void WaitForReload(Tourist tour)
    {
        tour.WaitUntil(() => ApplicationState.IsReloading);
        tour.WaitForRestart();
    }
}
