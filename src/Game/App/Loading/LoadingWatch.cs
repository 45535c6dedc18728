using Zentar.Nakama.Storage;

namespace HelperSystems.InitializationSystem;

/// <summary>
/// The last resort for a saved game that loads without errors but keeps the world from being built: after a long wait
/// the player may set it aside and start a new game.
/// </summary>
public sealed class LoadingWatch(InitializablesManager start, UIManager uiManager, LoginFlowHandler loginFlow)
    : ITickable
{
    /// <summary>Real seconds. A world is built in about one.</summary>
    public const float Patience = 30;

    private float _waited;
    private TwoButtonPopupProperties? _offer;

    public void Tick()
    {
        var isWaiting = GameController.isOnLoading && (start.HasFailed || Scenes.Active.Name == SceneNames.Core);
        if (!isWaiting) WithdrawOffer();

        _waited = isWaiting ? _waited + Time.RealDelta : 0;
        if (_waited < Patience) return;

        _waited = 0;
        if (!uiManager.IsOpen<ITwoButtonPopup>()) OfferNewGame();
    }

    private void OfferNewGame()
    {
        var question = new TwoButtonPopupProperties
        {
            Title = LocaHelper.GetText("save_stuck_title"),
            Message = LocaHelper.GetText("save_stuck_message"),
            PrimaryActionText = LocaHelper.GetText("save_stuck_confirm"),
            SecondaryActionText = LocaHelper.GetText("save_stuck_cancel"),
            Sentiment = TwoButtonPopup.Sentiment.Negative,

            // Who waits for so long taps on the screen, and must not give his game away.
            ReadingTime = 1,
        };
        question.PrimaryButtonClicked += () =>
        {
            LocalSaveFolder.CopyAside($"stuck-{Time.Device.GetUtcNow():yyyyMMdd-HHmmss}");
            loginFlow.WipeDeviceAndReload();
        };
        uiManager.Open<ITwoButtonPopup>(_offer = question);
    }

    /// <summary>The game has loaded after all, and a yes would throw it away.</summary>
    private void WithdrawOffer()
    {
        if (_offer is null) return;

        if (uiManager.TryGetScreen<ITwoButtonPopup>(out var shown) && shown.PropertiesBase == _offer)
            uiManager.TryClose<ITwoButtonPopup>();
        _offer = null;
    }
}
