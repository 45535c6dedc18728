using NakamaHttp;
using Zentar.Nakama.Storage;

namespace HelperSystems.DataSystem.CloudSave.Nakama;

/// <summary>Asks whether this version may still be played.</summary>
public interface IForcedUpdateHandler
{
    /// <summary>Completes when loading may go on, and never if the player must update first.</summary>
    Task CheckVersion();
}

/// <summary>Asks the server. Only a prompt and explicit demand for an update stops the game.</summary>
public sealed class NakamaForcedUpdateHandler(
    DataManager dataManager, NakamaCloudProvider cloudProvider, UIManager uiManager) : IForcedUpdateHandler
{
    private const double DelaySeconds = 0.1;

    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(1);

    public static UpdateCheckPlatform GetPlatform() => UpdateCheckPlatform.ANDROID;

    public string GetUpdateUrl() => cloudProvider.Server.Settings.StoreUrl;

    public async Task CheckVersion()
    {
        await Wait.Until(() => dataManager.InitFinished);
        if (!cloudProvider.Server.IsOnline) return;
        if (!ZentarKit.GetItemOrDefault<CustomKillSwitches>().ForcedUpdateCheck) return;

        await Wait.RealSeconds(DelaySeconds);
        using var limit = new CancellationTokenSource(Limit, Time.Real);
        try
        {
            var response = await cloudProvider.Server.Client
                .UpdateCheckAsync(new UpdateCheckRequest(GetPlatform(), App.Version))
                .WithExternalToken(limit.Token);
            if (response.Action == UpdateCheckAction.FORCE) await ShowUpdatePopup();
        }
        catch (OperationCanceledException) when (limit.IsCancellationRequested)
        {
            // On a slow machine a single frame of the loading screen can use up the limit.
            Log.Warning("Error checking version: no response in time");
        }
        catch (Exception error)
        {
            Log.Error($"Error checking version {error}");
        }
    }

    /// <summary>The task never completes.</summary>
    public async Task ShowUpdatePopup()
    {
        var popup = new TwoButtonPopupProperties
        {
            Title = LocaHelper.GetText("forced_update_title"),
            Message = LocaHelper.GetText("forced_update_message"),
            PrimaryActionText = LocaHelper.GetText("forced_update_action"),
            ShowSecondaryButton = false,
            AutoCloseOnSelection = false,
            Sentiment = TwoButtonPopup.Sentiment.Positive,
        };
        popup.PrimaryButtonClicked += () => App.OpenUrl(GetUpdateUrl());
        uiManager.Open<ITwoButtonPopup>(popup);
        await Wait.Until(static () => false);
    }
}
