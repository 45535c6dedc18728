/*
 * Fades the Group on its object out and in as the signal bus reports upgrade screens opening and
 * closing. OnWake finds or adds the Group before subscribing, since both handlers end in Fade,
 * which uses it. OnGone removes the same two subscriptions.
 */
namespace UI.Menu;

/// <summary>Fades a part of the heads-up display out while the screen of an upgrade station is open.</summary>
public sealed class HideAtUpgradeStationsUI : SceneComponent
{
    private const float FadeSeconds = 0.25f;

    [Inject] private readonly SignalBus _signalBus = null!;

    private Group _canvasGroup = null!;

    public void HandleUpgradesOpened() => Fade(isShown: false);

    public void HandleUpgradesClosed() => Fade(isShown: true);

    protected override void OnWake()
    {
        _canvasGroup = Object.GetOrAdd<Group>();
        _signalBus.Subscribe<GameplaySignals.UpgradesUIOpenedSignal>(HandleUpgradesOpened);
        _signalBus.Subscribe<GameplaySignals.UpgradesUIClosedSignal>(HandleUpgradesClosed);
    }

    protected override void OnGone()
    {
        _signalBus.Unsubscribe<GameplaySignals.UpgradesUIOpenedSignal>(HandleUpgradesOpened);
        _signalBus.Unsubscribe<GameplaySignals.UpgradesUIClosedSignal>(HandleUpgradesClosed);
    }

    private void Fade(bool isShown)
    {
        // Input switches at once, so the group takes no clicks while still fading out.
        _canvasGroup.Interactable = _canvasGroup.CatchesInput = isShown;
        // Ends a fade still running, so closing within 0.25 seconds of opening does not leave two
        // tweens driving one alpha.
        Tween.Stop(_canvasGroup);
        _canvasGroup.TweenAlpha(isShown ? 1 : 0, FadeSeconds).InRealTime();
    }
}
