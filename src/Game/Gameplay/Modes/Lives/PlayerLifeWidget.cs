/*
 * Mirrors the current mode's lives from the moment it is enabled until it is disabled. OnEnabled
 * draws the first state and later changes arrive through LifeCountChanged; both go through Show,
 * which sets the number, the "full" label and the countdown together.
 */
using UI;

namespace Grimhold.Gameplay;

/// <summary>Shows the lives, and the time until the next one. In a mode without lives it hides itself.</summary>
[HookOrder(200)]
public sealed class PlayerLifeWidget : Element
{
    [Authored] public Label countTmp = null!;

    /// <summary>Says "full" while no life is on its way.</summary>
    [Authored] public Label timerTmp = null!;

    [Authored] public CountdownView countDownView = null!;
    [Authored] public bool showTimer = true;
    [Authored] public readonly WiredEvent onInitialized = new();
    [Authored] public readonly WiredEvent onLifeCountIncreased = new();
    [Authored] public readonly WiredEvent onLifeCountDecreased = new();

    [Inject] private readonly LimitedLivesSystemController _limitedLivesSystemController = null!;

    /// <summary>
    /// The number shown last, kept to tell a gain from a loss.
    /// </summary>
    private uint _count;

    protected override void OnEnabled()
    {
        if (!_limitedLivesSystemController.IsActiveForCurrentMode())
        {
            Object.SetActive(false);
            return;
        }

        _limitedLivesSystemController.LifeCountChanged += OnLifeCountChanged;
        Show(_limitedLivesSystemController.GetTotalLivesForActiveMode());
        onInitialized.Invoke();
    }

    protected override void OnDisabled() => _limitedLivesSystemController.LifeCountChanged -= OnLifeCountChanged;

    private void OnLifeCountChanged(GameMode mode, uint count)
    {
        if (mode != GameModeController.currentGameMode) return;

        // Must come before Show, which overwrites _count. A repeated count raises neither event.
        if (count != _count) (count > _count ? onLifeCountIncreased : onLifeCountDecreased).Invoke();
        Show(count);
    }

    private void Show(uint count)
    {
        // The call stands before showTimer so that seconds is assigned in either case. After a
        // refill or a death the new window is already stored, so the time read here belongs to the
        // next life. With showTimer off and a life on its way, neither label nor countdown is
        // visible.
        var isCounting =
            _limitedLivesSystemController.TryGetRemainingDurationForActiveGameMode(out var seconds) && showTimer;
        countTmp.SetNumber(_count = count);
        timerTmp.Object.SetActive(!_limitedLivesSystemController.CanRefillForActiveGameMode());
        countDownView.Object.SetActive(isCounting);
        if (isCounting) countDownView.StartCountdown(TimeSpan.FromSeconds(seconds));
    }
}
