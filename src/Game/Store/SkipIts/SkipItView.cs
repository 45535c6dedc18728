using Meta.SkipIts.Data;
using R3;

namespace Grimhold.Store;

/// <summary>Sits under a video button: shows the player's skip-its there, and spends one for it.</summary>
[HookOrder(20)]
public sealed class SkipItView : SceneComponent
{
    private static ReactiveProperty<bool>? _isUsable;

    [Authored] public Label? countTmp;

    /// <summary>Shows the count as the button's text, and hides this object.</summary>
    [Authored] public bool updateButtonText = true;

    [Authored] public readonly WiredEvent onSkipItCountIncreased = new();
    [Authored] public readonly WiredEvent onSkipItSpent = new();

    [Inject] private readonly UIManager _uiManager = null!;

    private PurchaseButtonRewardedVideo? _rvButton;
    private IDisposable? _skipItChangeHandle;
    private long? _shownCount;

    static SkipItView() => Statics.OnReset(() => _isUsable = null);

    /// <summary>Whether a ticket can be spent now. Ask once the save is loaded, and again after a reload.</summary>
    public static ReadOnlyReactiveProperty<bool> IsUsableReactive => _isUsable ??= WatchUsability();

    private static CurrencyData Wallet => DataManager.Instance.Get<CurrencyData>();

    private static bool CanBeUsed => ConfigManager.Instance.Get<SkipItsConfiguration>().IsActive;

    private static bool IsUsableInternal => CanBeUsed && Wallet.Skipits > 0;

    /// <summary>Returns whether a ticket was spent. The first one brings the introduction.</summary>
    public bool TryUseSkipIt(AnalyticsPlacement placement, EventContext? context)
    {
        if (!IsUsableInternal || !Wallet.Spend(CurrencyType.SkipIts, 1, placement, context)) return false;

        onSkipItSpent.Invoke();
        ZKAdsManager.Instance.SetSkipitToInterstitialCooldown();
        var introduction = DataManager.Instance.Get<SkipItsIntroductionDataContainer>();
        if (!introduction.IsSkipItsIntroduced && _uiManager.TryOpen<ISkipItIntroductionScreen>() is not null)
            introduction.IsSkipItsIntroduced = true;

        return true;
    }

    public void OnSkipItCountIncreased() => onSkipItCountIncreased.Invoke();

    // The view goes on listening while it is hidden, since it is mostly the one that hides itself.
    protected override void OnEnabled()
    {
        if (_skipItChangeHandle is not null)
        {
            Refresh();
            return;
        }

        _rvButton = Object.FindAbove<PurchaseButtonRewardedVideo>(includeInactive: true);
        AdsController.onVIPEnabled += Refresh;
        AdsController.onVIPDisabled += Refresh;
        _skipItChangeHandle = Wallet.GetReactiveAmount(CurrencyType.SkipIts).Subscribe(OnCountChanged);
    }

    protected override void OnGone()
    {
        _skipItChangeHandle?.Dispose();
        AdsController.onVIPEnabled -= Refresh;
        AdsController.onVIPDisabled -= Refresh;
    }

    // The wallet and the VIP events are discarded at a reload, and these listeners with them.
    private static ReactiveProperty<bool> WatchUsability()
    {
        var isUsable = new ReactiveProperty<bool>();
        Wallet.GetReactiveAmount(CurrencyType.SkipIts).Subscribe(_ => Update());
        AdsController.onVIPEnabled += Update;
        AdsController.onVIPDisabled += Update;
        return isUsable;

        void Update() => isUsable.Value = IsUsableInternal;
    }

    private void OnCountChanged(long count)
    {
        if (count > _shownCount) OnSkipItCountIncreased();
        _shownCount = count;
        Refresh();
    }

    private void Refresh()
    {
        countTmp?.Text = $"{Wallet.Skipits}";
        Object.SetActive(IsUsableInternal && !updateButtonText);
        if (!updateButtonText || _rvButton is null) return;

        if (IsUsableInternal) _rvButton.SetText($"{TextHelper.GetSprite(CurrencyType.SkipIts)} {Wallet.Skipits}/1");
        else _rvButton.ResetCustomText();
    }
}
