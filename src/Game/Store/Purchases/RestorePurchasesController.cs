namespace Grimhold.Store;

/// <summary>Runs one restore at a time for the settings screen, and remembers that one has succeeded.</summary>
public sealed class RestorePurchasesController : KeptService<RestorePurchasesController>
{
    private const string RestoredKey = "restoredPurchases";

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    public event Action? onRestoreBegin;

    /// <summary>Carries whether the restore has succeeded.</summary>
    public event Action<bool>? onRestoreComplete;

    public bool restored => PlayerPrefsHelper.GetBoolDirect(RestoredKey);

    public bool restoring { get; private set; }

    public void UpdateRestore()
    {
        if (!restoring) Restore().Forget();
    }

    private async Task Restore()
    {
        bool success;
        restoring = true;
        try
        {
            Log.GuardEach(onRestoreBegin);
            success = await _iapPurchaseManager.RestorePurchasesAsync();
        }
        finally
        {
            restoring = false;
        }

        if (!this.IsAlive()) return;
        if (success) PlayerPrefsHelper.SetBoolDirect(RestoredKey, true);
        Log.GuardEach(onRestoreComplete, success);
    }
}
