/*
 * Blocks the game with a popup and a pause when EnsureIsOnline finds no connection, the config
 * enables it and the player is not premium. The popup stays until a retry finds the connection
 * back or OnUpdate sees that the player has become premium; a returning connection alone does not
 * close it. One instance survives scene changes, and it destroys itself once the player is known
 * to be premium, so callers must expect Instance to be null.
 */
namespace Zentar.Distribution;

/// <summary>
/// Stops play behind a popup while there is no connection, except for players who paid to remove ads.
/// </summary>
public sealed class PlaneModeController : SceneComponent
{
    private const float ShakeSeconds = 0.5f;
    private const float ShakePeriodSeconds = 0.15f;
    private const float ShakeWidth = 40;

    /// <summary>The popup with the backdrop behind it.</summary>
    [Authored] internal SceneObject _popUpBlocker = null!;

    [Authored] internal Rect _popupTryAgainButton = null!;
    [Authored] internal SceneObject _popupNoAdsButton = null!;

    /// <summary>The notice that the shop cannot be reached either.</summary>
    [Authored] internal SceneObject _noAdsPurchaseNotAvailable = null!;

    private Vector2 _popupTryAgainButtonAnchoredPos;

    /// <summary>Null for a premium player.</summary>
    public static PlaneModeController? Instance { get; private set; }

    public bool IsPopupOpen => _popUpBlocker.IsActiveSelf;

    /// <summary>Called each time a room opens.</summary>
    public void EnsureIsOnline()
    {
        if (RemoteConfigLoader.PlaneModeConfig.PlaneModeEnabled && !App.IsOnline && !ZentarKit.IsPremium()) ShowPopup();
    }

    public void ManualRetryConnection()
    {
        // A shake stopped halfway leaves the button off its place, so the position is restored
        // before a new shake starts.
        StopRoutines();
        _popupTryAgainButton.Position = _popupTryAgainButtonAnchoredPos;
        if (App.IsOnline) HideInGamePopup();
        else Run(Shake());
    }

    public void NoAdsPurchaseTry()
    {
        _noAdsPurchaseNotAvailable.SetActive(!App.IsOnline);
        if (App.IsOnline) Project.Container.Resolve<IapPurchaseManager>().Purchase(ZentarSettings.NoAdsBundleId);
    }

    protected override void OnWake()
    {
        if (Instance.IsAlive())
        {
            Log.Warning("Two Plane Mode Controllers present in scene.");
            Object.Destroy();
            return;
        }

        Instance = this;
        Object.KeepAcrossScenes();
        _popupTryAgainButtonAnchoredPos = _popupTryAgainButton.Position;
        _noAdsPurchaseNotAvailable.SetActive(false);
        // Unlike HideInGamePopup, this sends no analytics event, as no popup was shown yet.
        HidePopup();
        ZentarKit.SubscribeOnInitFinishedEvent(OnSdkStarted);
    }

    protected override void OnUpdate()
    {
        if (!IsPopupOpen) return;

        Time.KeepPaused(this);
        if (!ZentarKit.IsPremium()) return;

        // Hiding comes before leaving because it also releases the pause that this object holds.
        HideInGamePopup();
        Leave();
    }

    protected override void OnGone()
    {
        ZentarKit.UnSubscribeOnInitFinishedEvent(OnSdkStarted);
        // A duplicate destroyed in OnWake also ends here and must not clear the reference to the
        // first controller.
        if (Instance == this) Instance = null;
    }

    private void OnSdkStarted(bool succeeded)
    {
        if (ZentarKit.IsPremium()) Leave();
    }

    private void ShowPopup()
    {
        // A repeated call while the popup is open would otherwise track the event and pause again.
        if (IsPopupOpen) return;

        Track("offline_mode_popup");
        _popupNoAdsButton.SetActive(RemoteConfigLoader.PlaneModeConfig.ShowNoAdsButton && ZentarKit.IsIAPEnabled());
        _popUpBlocker.SetActive(true);
        Time.Pause(this);
    }

    private void HideInGamePopup()
    {
        Track("offline_mode_ingame_popup_off");
        HidePopup();
    }

    private void HidePopup()
    {
        _popUpBlocker.SetActive(false);
        Time.Release(this);
    }

    private void Leave()
    {
        Instance = null;
        Object.Destroy();
    }

    private static void Track(string eventName) =>
        ZKAnalytics.TrackCustomEvent(eventName, new() { ["Game_count"] = $"{ZentarKit.GameCount}" });

    private IEnumerator<Wait> Shake()
    {
        for (var t = 0f; t < ShakeSeconds; t += Time.RealDelta)
        {
            // A cosine whose swing shrinks linearly to zero: the offset is 40 at the start, -34
            // after 0.075 s and 28 after 0.15 s, one full period. Real time drives it, since the
            // game is paused meanwhile.
            var offset = ShakeWidth * MathF.Cos(MathF.Tau * t / ShakePeriodSeconds) * (1 - t / ShakeSeconds);
            _popupTryAgainButton.Position = _popupTryAgainButtonAnchoredPos + new Vector2(offset, 0);
            yield return Wait.NextFrame();
        }

        _popupTryAgainButton.Position = _popupTryAgainButtonAnchoredPos;
    }
}
