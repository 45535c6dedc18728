/*
 * Listens to the purchase manager and the restore controller from OnStarted until OnGone. Either
 * kind of beginning shows the bar and starts a routine that hides it once neither is running. The
 * end of a restore only opens the result popup; the bar is left to the routine.
 */
namespace Grimhold.Store;

/// <summary>Shows a small bar while a restore or a purchase runs, and tells how a restore has ended.</summary>
public sealed class IAPLoading : SceneComponent
{
    [Authored] public SceneObject loadingBar = null!;
    [Authored] public SceneObject restorePurchasesPopupObj = null!;
    [Authored] public SceneObject successRestorePurchasesTextObj = null!;
    [Authored] public SceneObject failedRestorePurchasesTextObj = null!;

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    private RestorePurchasesController? _restorer;

    public void OnPurchaseBegin(string productID) => OnRestoreBegin();

    public void OnRestoreBegin()
    {
        loadingBar.SetActive(true);
        // Stops the routine of an earlier beginning, so that a single one watches the bar.
        StopRoutines();
        Run(PurchaseRoutine());
    }

    public void OnRestoreComplete(bool success)
    {
        successRestorePurchasesTextObj.SetActive(success);
        failedRestorePurchasesTextObj.SetActive(!success);
        // Switching it off first makes a popup that is still open go through enabling again.
        restorePurchasesPopupObj.SetActive(false);
        restorePurchasesPopupObj.SetActive(true);
    }

    protected override void OnStarted()
    {
        _iapPurchaseManager.OnPurchaseBegin += OnPurchaseBegin;
        // Kept so that OnGone unsubscribes from this same instance; it stays null if OnStarted
        // never ran.
        _restorer = RestorePurchasesController.instance;
        _restorer.onRestoreBegin += OnRestoreBegin;
        _restorer.onRestoreComplete += OnRestoreComplete;
    }

    protected override void OnGone()
    {
        _iapPurchaseManager.OnPurchaseBegin -= OnPurchaseBegin;
        _restorer?.onRestoreBegin -= OnRestoreBegin;
        _restorer?.onRestoreComplete -= OnRestoreComplete;
    }

    private IEnumerator<Wait> PurchaseRoutine()
    {
        // WaitingForPurchase is already true when OnPurchaseBegin is raised, and lasts until the
        // reward cards or failure popup are dismissed.
        yield return Wait.While(() => _iapPurchaseManager.WaitingForPurchase || _restorer is { restoring: true });
        loadingBar.SetActive(false);
    }
}
