namespace Grimhold.Store;

/// <summary>Runs one restore at a time for the settings screen, and remembers that one has succeeded.</summary>
public sealed class RestorePurchasesController : SceneComponent
{
    private const string RestoredKey = "restoredPurchases";

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    public event Action? onRestoreBegin;

    /// <summary>Carries whether the restore has succeeded.</summary>
    public event Action<bool>? onRestoreComplete;

    /// <summary>It is made with the first core scene, and outlives scenes.</summary>
    public static RestorePurchasesController instance { get; private set; } = null!;

    public bool restored => PlayerPrefsHelper.GetBoolDirect(RestoredKey);

    public bool restoring { get; private set; }

    public void UpdateRestore()
    {
        if (!restoring) Restore().Forget();
    }

    protected override void OnWake()
    {
        if (instance.IsAlive())
        {
            Object.Destroy();
            return;
        }

        instance = this;
        Object.KeepAcrossScenes();
    }

    protected override void OnGone()
    {
        if (instance == this) instance = null!;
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
