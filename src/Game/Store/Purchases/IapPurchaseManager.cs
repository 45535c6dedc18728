using HelperSystems.IapSystem.Configuration;

namespace Grimhold.Store;

/// <summary>
/// The one service through which the game buys and restores store products. Its events are for screens and effects:
/// they come after the reward cards, when the program may be gone. Goods are paid by <see cref="PurchasePayer"/>.
/// </summary>
public sealed class IapPurchaseManager : IInitializableAfterData, IDisposable
{
    private const string LegacySpendingKey = "IAP_Total_Spending";

    [Inject] private readonly PurchaseHandlerProvider _purchaseHandlerProvider = null!;
    [Inject] private readonly PurchasePayer _payer = null!;
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private readonly CancellationTokenSource _lifeTimeCts = new();

    private int _runningPurchases;
    private int _waitingForStore;

    /// <summary>A purchase starts; <see cref="WaitingForPurchase"/> holds from now on.</summary>
    public event Action<string>? OnPurchaseBegin;

    public event Action<string>? OnPurchaseComplete;

    public event Action<string>? OnPurchaseFailed;

    public event Action<string>? OnRestored;

    public event Action<bool>? OnRestorationComplete;

    public static bool HasSpendMoney =>
        Prefs.GetBool(LegacySpendingKey) || DataManager.Instance?.Get<PurchaseData>().AnyProductPurchased() == true;

    /// <summary>True from the start of a purchase until its cards or its failure popup have been dismissed.</summary>
    public bool WaitingForPurchase => _runningPurchases > 0;

    public PurchaseConfigDeserialized DeserializedConfig =>
        ConfigManager.Instance.Get<PurchaseConfiguration>().GetDeserialized();

    private IPurchaseHandler? Handler => field ??= _purchaseHandlerProvider.GetHandler();

    private bool IsDisposed => _lifeTimeCts.IsCancellationRequested;

    public bool CanPurchase(string bundleId) => Handler?.CanPurchase(bundleId) ?? false;

    public string GetProductPriceText(string bundleId) =>
        Handler?.GetProductPriceText(bundleId) is { Length: > 0 } price ? price : LocaHelper.GetText("shop_buy");

    public void Purchase(string bundleId, AnalyticsPlacement placement = default, bool showRewardCards = true) =>
        PurchaseAsync(bundleId, placement, showRewardCards).Forget();

    public void Purchase(IAPProductConfig? config, AnalyticsPlacement placement) =>
        PurchaseAsync(config, placement).Forget();

    public Task<PurchaseResultData> PurchaseAsync(
        IAPProductConfig? config, AnalyticsPlacement placement, bool showRewardCards = true)
    {
        if (config is not null) return PurchaseAsync(config.BundleId, placement, showRewardCards);

        Log.Error("Passed config is null!");
        return Task.FromResult(new PurchaseResultData("", IsSuccessful: false));
    }

    /// <summary>
    /// Completes when the player has dismissed the reward cards, or the popup that reports a failure.
    /// </summary>
    public async Task<PurchaseResultData> PurchaseAsync(
        string bundleId, AnalyticsPlacement placement = default, bool showRewardCards = true)
    {
        _runningPurchases++;
        try
        {
            Log.GuardEach(OnPurchaseBegin, bundleId);
            if (DeserializedConfig.GetByBundleId(bundleId) is null) Log.Error("Product " + bundleId);

            // While the player decides, so that he need not wait for the server afterwards.
            var settling = _dataManager.SettleConflicts();
            var failure = new PurchaseResultData(bundleId, IsSuccessful: false);
            var result = await AskStore(store => store.PurchaseAsync(bundleId, placement), failure);
            if (result.IsSuccessful) await settling;

            // Should a reload or the end of the program come first, the store delivers the purchase again.
            await Wait.Until(() => IsDisposed || CanPay());
            if (IsDisposed) return failure;

            await (result.IsSuccessful ? Complete(result, showRewardCards) : Fail(result));
            return result;
        }
        finally
        {
            _runningPurchases--;
        }
    }

    public void RestorePurchases(Action<bool>? onComplete)
    {
        Restore().Forget();

        async Task Restore()
        {
            var success = await RestorePurchasesAsync();
            onComplete?.Invoke(success);
        }
    }

    /// <summary>Gives back what the store knows to be owned and the save lacks. Repeating it adds nothing.</summary>
    public async Task<bool> RestorePurchasesAsync()
    {
        var (success, bundleIds) = await AskStore(store => store.RestorePurchasesAsync(), (false, null));
        if (IsDisposed) return false;

        foreach (var bundleId in success ? bundleIds ?? [] : [])
        {
            _payer.Restore(bundleId);
            Log.GuardEach(OnRestored, bundleId);
        }

        _dataManager.SaveNextFrame();
        Log.GuardEach(OnRestorationComplete, success);
        return success;
    }

    public void OnInitFinishedFor(DataManager source) => Handler?.TakeUnawaitedPurchase = TakeUnawaitedPurchase;

    public void Dispose() => _lifeTimeCts.Cancel();

    /// <summary>
    /// Payouts may need the world. A save that the player is about to give up must not get any, nor one that a closing
    /// window has sent already: they would be missing at his other device.
    /// </summary>
    private bool CanPay() => Scenes.Progress >= 1 && GameController.instance is not { loaded: false }
        && !_uiManager.IsOpen<IDataConflictScreen>() && !App.IsClosing;

    /// <summary>Shows the loading popup meanwhile. A store that throws counts as having failed.</summary>
    private async Task<T> AskStore<T>(Func<IPurchaseHandler, Task<T>> request, T failure)
    {
        if (Handler is null || IsDisposed) return failure;

        _waitingForStore++;
        try
        {
            _uiManager.TryOpen<ILoadingPopup>();
            return await request(Handler);
        }
        catch (Exception error)
        {
            if (!IsDisposed) Log.Exception(error, nameof(IapPurchaseManager));
            return failure;
        }
        finally
        {
            if (--_waitingForStore == 0 && !IsDisposed) _uiManager.TryClose<ILoadingPopup>();
        }
    }

    private async Task Complete(PurchaseResultData result, bool showRewardCards)
    {
        var isNew = !result.IsRestoration && !_payer.IsPaid(result);
        await _payer.Pay(result, showRewardCards, () =>
        {
            Handler!.FinishPurchase(result);

            // Another device may save before the next regular upload, and take the place of this one with its goods.
            _dataManager.SaveToCloudAsync().Forget();
        });
        if (IsDisposed) return;

        if (result.IsRestoration) Log.GuardEach(OnRestored, result.BundleId);
        else if (isNew) Log.GuardEach(OnPurchaseComplete, result.BundleId);

        _dataManager.SaveNextFrame();
    }

    private async Task Fail(PurchaseResultData result)
    {
        Log.GuardEach(OnPurchaseFailed, result.BundleId);
        if (_uiManager.IsOpen<IOneButtonPopup>()) return;

        var (title, body) = LocaHelper.GetPurchaseFailureTexts();
        _uiManager.TryOpen<IOneButtonPopup>(new OneButtonPopupProperties(title, body));
        await Wait.Until(() => IsDisposed || !_uiManager.IsOpen<IOneButtonPopup>());
    }

    private bool TakeUnawaitedPurchase(PurchaseResultData result)
    {
        if (GameController.instance is null || !CanPay() || WaitingForPurchase) return false;

        CompleteUnawaited(result).Forget();
        return true;
    }

    /// <summary>Most come at a start, when nobody may have noticed yet that another device has saved.</summary>
    private async Task CompleteUnawaited(PurchaseResultData result)
    {
        await _dataManager.SettleConflicts();
        await Wait.Until(() => IsDisposed || (CanPay() && !WaitingForPurchase));
        if (!IsDisposed) await Complete(result, showRewardCards: true);
    }
}
