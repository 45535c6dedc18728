/*
 * Shows the account buttons that fit the current login state and runs the flows behind them.
 * OnWake injects the dependencies and wires the clicks, and OnEnabled calls UpdateState to choose
 * which buttons are visible. Each click goes through RunFlow, which disables the buttons, awaits
 * the LoginFlowHandler and then refreshes the view.
 */
namespace UI.Settings;

/// <summary>The account part of the settings: a way to sign in, or the ways to sign out and to delete.</summary>
public sealed class SettingsLoginView : SceneComponent
{
    [Authored] internal List<LoginButton> _loginButtons = [];
    [Authored] internal Button _signOutButton = null!;
    [Authored] internal Button _deleteAccountButton = null!;

    [Inject] private readonly CloudSaveManager _cloudSaveManager = null!;
    [Inject] private readonly LoginFlowHandler _loginFlowHandler = null!;

    public void UpdateState()
    {
        var handler = _cloudSaveManager.LoginHandler;
        var isLoggedIn = handler.IsLoggedIn();
        // The switch hides the view only from a player who is logged out; one who is logged in can
        // still sign out or delete the account.
        if (!isLoggedIn && !ZentarKit.GetItemOrDefault<CustomKillSwitches>().LoginActive)
        {
            Object.SetActive(false);
            return;
        }

        foreach (var entry in _loginButtons) entry.Button.Object.SetActive(handler.CanLogin(entry.LoginType));
        _signOutButton.Object.SetActive(isLoggedIn);
        _deleteAccountButton.Object.SetActive(isLoggedIn);
    }

    public void SetButtonsActive(bool active)
    {
        _signOutButton.Enabled = _deleteAccountButton.Enabled = active;
        foreach (var entry in _loginButtons) entry.Button.Enabled = active;
    }

    protected override void OnWake()
    {
        Project.Container.Inject(this);
        _signOutButton.OnClick.Add(OnSignOutButtonClicked);
        _deleteAccountButton.OnClick.Add(OnDeleteAccountButtonClicked);
        foreach (var entry in _loginButtons) entry.Button.OnClick.Add(() => OnLoginButtonClicked(entry));
    }

    protected override void OnEnabled() => UpdateState();

    private void OnLoginButtonClicked(LoginButton button) =>
        RunFlow(() => _loginFlowHandler.StartLoginFlow(button.LoginType)).Forget(this);

    private void OnSignOutButtonClicked() => RunFlow(_loginFlowHandler.StartLogoutFlow).Forget(this);

    private void OnDeleteAccountButtonClicked() => RunFlow(_loginFlowHandler.StartDeleteAccountFlow).Forget(this);

    private async Task RunFlow(Func<Task<bool>> flow)
    {
        SetButtonsActive(false);
        try
        {
            await flow();
        }
        finally
        {
            // The flow may have destroyed this view or begun a reload, so the buttons are touched
            // only if neither has happened. Being in finally, this also frees them after a flow
            // that throws; the flow's bool result is not used.
            if (this.IsAlive() && !ApplicationState.IsReloading)
            {
                UpdateState();
                SetButtonsActive(true);
            }
        }
    }

    /// <summary>The button of one provider.</summary>
    public sealed record LoginButton(LoginType LoginType, Button Button);
}
