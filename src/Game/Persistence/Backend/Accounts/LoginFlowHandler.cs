using Game.Util.MobileNotification.Interface;
using Zentar.Nakama.Server;

namespace Grimhold.Persistence;

/// <summary>Signing in, signing out and deleting the account, as the player sees them.</summary>
/// <param name="services">Resolved lazily, since the services that this handler uses depend on it in turn.</param>
public sealed class LoginFlowHandler(Container services) : IAccountMergeHandler, IDisposable
{
    private const double ResultDelaySeconds = 0.2;
    private const double ScreenChangeSeconds = 0.3;

    /// <summary>A reload may end it while a response is still due. What would follow is dropped then.</summary>
    private readonly CancellationTokenSource _lifeTimeCts = new();

    private bool _requiresReload;

    private UIManager Ui => services.Resolve<UIManager>();

    private DataManager Data => services.Resolve<DataManager>();

    private ICloudLoginHandler LoginHandler => services.Resolve<CloudSaveManager>().LoginHandler;

    public async Task<bool> StartLoginFlow(LoginType loginType) =>
        LoginHandler.CanLogin(loginType) && await StartLoginFlow(() => LoginHandler.Login(loginType));

    public Task<bool> StartEmailLoginFlow(string email) => StartLoginFlow(() => LoginHandler.LoginWithEmail(email));

    /// <summary>Leaves the account with its save on the server, and begins a new game on this device.</summary>
    public async Task<bool> StartLogoutFlow()
    {
        if (!await Confirm("account_logout", "account_logout_message", "account_logout")) return false;

        // The cloud's copy is about to be the only one, and an account without an identity can't be reached again.
        Ui.TryOpen<ILoadingPopup>();
        var isSafe = await services.Resolve<NakamaGiftingManager>().GrantClaims()
            && await Data.SaveToCloudAsync() && await LoginHandler.ConfirmLogin();
        _lifeTimeCts.Token.ThrowIfCancellationRequested();
        Ui.TryClose<ILoadingPopup>();
        if (!isSafe)
        {
            Toast("account_logout_failed");
            return false;
        }

        Track("user_logout", LoginHandler.CurrentLoginType());
        WipeDeviceAndReload();
        return true;
    }

    public async Task<bool> StartDeleteAccountFlow()
    {
        if (!await Confirm("account_delete_title", "account_delete_message", "account_delete_action")) return false;

        Ui.RequestUIInteractionBlock(this);
        if (!await LoginHandler.DeleteAccount())
        {
            Ui.RequestUIInteractionUnblock(this);
            Toast("account_delete_failed");
            return false;
        }

        Track("user_delete_account", provider: null);
        WipeDeviceAndReload();
        return true;
    }

    /// <summary>
    /// Deletes the local save and all preferences. The old services run on while the screen fades, so everything
    /// through which they could write a file, a key or a new account is closed first.
    /// </summary>
    public void WipeDeviceAndReload()
    {
        services.Resolve<NakamaServer>().StopServer();
        Data.StopSaving();

        // The preferences go first. If the program died with them but without the save, the next start would upload a
        // new game over the account's.
        Prefs.WipeUntilReload();
        Log.Guard(Data.ClearAllData, nameof(LoginFlowHandler));
        INotificationHandler.Instance.ClearAll();
        ApplicationState.ReloadGame();
    }

    public async Task<ConflictResolutionType> GetAccountMergeType(MetaData currentProfile, MetaData otherProfile)
    {
        var current = currentProfile.GetSummaryWithUpdate();
        if (!current.HasProgress)
        {
            await Wait.RealSeconds(ScreenChangeSeconds);
            return ConflictResolutionType.Remote;
        }

        Ui.TryClose<ILoadingPopup>();

        // A regular save may have found a conflict of its own meanwhile, and its answer may be a reload.
        await Wait.Until(() => ApplicationState.IsReloading || !Ui.IsOpen<IDataConflictScreen>());
        if (ApplicationState.IsReloading) return ConflictResolutionType.None;

        var question = new DataConflictScreenProperties(otherProfile.GetSummaryWithUpdate(), current)
        {
            CanCancel = true,
        };
        Ui.Open<IDataConflictScreen>(question);
        var choice = await question.OnSelected.NextAsync();
        if (choice != ConflictResolutionType.None) return choice;

        Ui.TryClose<IDataConflictScreen>();
        await Wait.RealSeconds(ScreenChangeSeconds);
        return choice;
    }

    public void OnAccountMerged(ConflictResolutionType resolutionType)
    {
        _requiresReload = resolutionType == ConflictResolutionType.Remote;

        // Until the reload the old game is in memory, while the client is signed in to the other account.
        if (_requiresReload) Data.GiveWayToCloud();
        else Ui.TryClose<IDataConflictScreen>();
    }

    public void Dispose() => _lifeTimeCts.Cancel();

    private async Task<bool> StartLoginFlow(Func<Task<bool>> login)
    {
        _requiresReload = false;
        Ui.TryOpen<ILoadingPopup>();

        // A merge judges this device by its cloud copy, and drops it without asking if there is none. A first try that
        // finds newer versions only records them.
        var isSaved = await Data.SaveToCloudAsync() || await Data.SaveToCloudAsync();
        var isLoggedIn = isSaved && await login();
        _lifeTimeCts.Token.ThrowIfCancellationRequested();

        Ui.TryClose<ILoadingPopup>();
        if (isSaved && !isLoggedIn) Ui.TryClose<IDataConflictScreen>();
        await Wait.RealSeconds(ResultDelaySeconds, _lifeTimeCts.Token);

        if (isLoggedIn) Track("user_login", LoginHandler.CurrentLoginType());
        if (_requiresReload) ApplicationState.ReloadGame();
        else Toast(isLoggedIn ? "account_signin_success" : "account_signin_failed");
        return isLoggedIn;
    }

    private Task<bool> Confirm(string titleKey, string messageKey, string buttonKeys)
    {
        var question = new TwoButtonPopupProperties
        {
            Title = LocaHelper.GetText(titleKey),
            Message = LocaHelper.GetText(messageKey),
            PrimaryActionText = LocaHelper.GetText(buttonKeys + "_confirm"),
            SecondaryActionText = LocaHelper.GetText(buttonKeys + "_cancel"),
            Sentiment = TwoButtonPopup.Sentiment.Negative,

            // The answers partly lie over the buttons that ask, and a double click must not delete the account.
            ReadingTime = UIScreenBase.TimeToRead,
        };
        Ui.Open<ITwoButtonPopup>(question);
        return question.OnSelection.NextAsync();
    }

    private void Toast(string key) => Ui.ShowToast(LocaHelper.GetText(key), 1);

    private void Track(string eventName, LoginType? provider)
    {
        var context = new EventContext { ["level"] = Data.CurrentLevel };
        if (provider is not null) context["provider"] = provider.ToString();
        ZKAnalytics.TrackCustomEvent(eventName, context, null);
    }
}
