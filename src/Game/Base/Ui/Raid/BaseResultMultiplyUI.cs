/*
 * Offers to multiply a raid's win and pays out the extra. Show keeps the score and starts the
 * cursor; starting a purchase stops the cursor and locks the choices, and a failed one undoes
 * both. A completed purchase applies the multiplier at which the cursor stands, saves the gain and
 * raises the new total. Videos are also counted for VIP players, who have a limited number of them
 * in each period.
 */
namespace Grimhold.Base;

/// <summary>The roulette that multiplies the win of a raid, once, for a video or for gems.</summary>
public sealed class BaseResultMultiplyUI : SceneComponent
{
    private const float StampSeconds = 0.3f;

    [Authored] public RouletteMultiplierComponent _rouletteMultiplier = null!;
    [Authored] public PurchaseButtonRewardedVideo _multiplyRvButton = null!;
    [Authored] public LootPurchaseButton _multiplyPurchaseButton = null!;
    [Authored] public Label _multipliedLabel = null!;
    [Authored] public Group _multipliedLabelCanvasGroup = null!;
    [Authored] public Button _noMultiplyButton = null!;
    [Authored] public Label _noMultiplyLabel = null!;

    /// <summary>Holds the three buttons. It is locked while one of them is being paid.</summary>
    [Authored] public Group _choices = null!;

    [Inject] private readonly ITimeProvider _timeProvider = null!;
    [Inject] private readonly BaseInvasionHandler _invasion = null!;

    private int _score;

    /// <summary>Raised with the new total.</summary>
    public event Action<int>? OnMultiplied;

    public event Action? OnSkip;

    private static BaseMultiplyConfig Config => ConfigManager.Instance.Get<BaseMultiplyConfig>();

    private bool IsInVipWindow => _timeProvider.Instant < BaseDefence.Save.VipMultiplyResetTime;

    /// <summary>
    /// The score must reach the first milestone: with 10 as that milestone, 9 gets no offer and 10
    /// does. The list of milestones must not be empty.
    /// </summary>
    public bool IsAllowed(int score) => Config.IsEnabled && score > 0 && score >= _invasion.Scoring.Milestones[0];

    public void Show(int score)
    {
        _score = score;
        Object.SetActive(true);
        _choices.Object.SetActive(true);
        (_multipliedLabel.Text, _multipliedLabelCanvasGroup.Alpha, _choices.Interactable) = ("", 0, true);
        _multipliedLabel.Transform.LocalScale = new Vector3(3);

        _multiplyPurchaseButton.SetPrice(Config.MultiplyPrice, LootType.Gem_1);
        // Only the video is withheld when a VIP has used up his share. The button for gems stays.
        _multiplyRvButton.Object.SetActive(
            ConfigManager.Instance.Get<GemsRVConfig>().UseBaseAttackRouletteMultiply() && !IsVipLimited());
        _noMultiplyLabel.Text = LocaHelper.GetText("base_multiply_only", $"{score}{BaseInfoUI.BrainOrbTag}");

        _rouletteMultiplier.SetUp(Config.Speed, Config.Multipliers, Config.Weights);
        _rouletteMultiplier.StartCursor();
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnWake()
    {
        _noMultiplyButton.OnClick.Add(() => OnSkip?.Invoke());
        _multiplyRvButton.OnPurchaseComplete += HandleMultiplyRV;
        _multiplyPurchaseButton.OnPurchaseComplete += HandleMultiply;
        foreach (var button in (PurchaseButton[])[_multiplyRvButton, _multiplyPurchaseButton])
        {
            button.OnPurchaseStarted += () => SetSpinning(false);
            button.OnPurchaseFailed += () => SetSpinning(true);
        }
    }

    /// <summary>
    /// Hide switches the object off, so this also stops the cursor after a skip.
    /// </summary>
    protected override void OnDisabled() => _rouletteMultiplier.StopCursor();

    private void SetSpinning(bool isSpinning)
    {
        _choices.Interactable = isSpinning;
        if (isSpinning) _rouletteMultiplier.StartCursor();
        else _rouletteMultiplier.StopCursor();
    }

    /// <summary>
    /// An expired window lifts the limit by itself, although the old count is still in the save.
    /// </summary>
    private bool IsVipLimited() =>
        ZKAdsManager.Instance.IsVip && IsInVipWindow && BaseDefence.Save.VipMultiplyUsedAmount >= Config.VipLimitAmount;

    private void HandleMultiplyRV()
    {
        var save = BaseDefence.Save;
        if (ZKAdsManager.Instance.IsVip)
        {
            // The first video after the window has run out opens a new one and counts as its first
            // use. With a limit of 3, two more may follow before the reset time. The count comes
            // before the payout, which both kinds of purchase share.
            if (IsInVipWindow) save.VipMultiplyUsedAmount++;
            else (save.VipMultiplyResetTime, save.VipMultiplyUsedAmount) = (_timeProvider.Instant + Config.VipPeriod, 1);
        }

        HandleMultiply();
    }

    private void HandleMultiply()
    {
        var multiplier = _rouletteMultiplier.GetMultiplier();
        _multipliedLabel.Text = $"x{multiplier.OnScreen()}";
        _multipliedLabel.Color = _rouletteMultiplier.GetCursorSegment()?.Color ?? Color.White;
        _multipliedLabel.Transform.TweenScale(1, StampSeconds).SetEase(Ease.OutBack).InRealTime();
        _multipliedLabelCanvasGroup.TweenAlpha(1, StampSeconds).InRealTime();
        Sound.Play(SoundKeys.Reward);

        // Rounds halves to the even number, so 5 times 2.5 gives 12, and a result too large for an
        // int becomes its maximum instead of wrapping.
        var newTotal = int.CreateSaturating(MathF.Round(multiplier * _score));
        // Only the difference is added: 40 times 2.5 makes 100 and adds 60. The check also keeps a
        // negative difference, from a multiplier below 1, out of the unsigned cast.
        if (newTotal > _score) BaseDefence.Save.AddScore((uint)(newTotal - _score));

        // With the choices gone, the same win cannot be multiplied twice.
        _choices.Object.SetActive(false);
        OnMultiplied?.Invoke(newTotal);
    }
}
