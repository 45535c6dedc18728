/*
 * Listens for placement results and, for each refusal, plays a sound and starts a task that waits
 * frame by frame until no text popup is open before it shows the message.
 */
namespace Grimhold.Base;

/// <summary>Tells the player why an object was refused, one message at a time.</summary>
public sealed class BaseDefenceGridFeedbacksHandler(SignalBus signalBus, UIManager uiManager)
    : IInitializableAfterAll, IDisposable
{
    private const float Seconds = 1;

    private readonly CancellationTokenSource _lifeTimeCts = new();
    private IDisposable? _subscription;

    public void OnAllInitFinished() => _subscription = signalBus.Subscribe<GridObjectPlacementResultSignal>(result =>
    {
        if (!result.IsSuccessful) Show(result.ErrorMessage ?? "").Forget();
    });

    public void Dispose()
    {
        // Cancels the token that waiting messages poll with, so that none opens a popup after
        // disposal.
        _lifeTimeCts.Cancel();
        _subscription?.Dispose();
    }

    private async Task Show(string message)
    {
        Sound.Play(SoundKeys.Denied);
        while (uiManager.IsOpen<ITextPopup>()) await Wait.NextFrame(_lifeTimeCts.Token);
        uiManager.TryOpen<ITextPopup>(new TextPopupProperties(message, Seconds, TextPopupType.Error));
    }
}
