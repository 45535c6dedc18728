/*
 * Reports the player's device, app and play statistics to the server after the cloud save has been
 * initialized. SendZDParams waits for the server to be online, builds the request and sends it; a
 * failure leads through OnFail and SendAgain back to SendZDParams. The circle ends with the first
 * success or when Dispose cancels the token that its waits share.
 */
using System.Globalization;
using NakamaHttp;
using Zentar.Nakama.Server;

namespace HelperSystems.FeatureServerOperations;

/// <summary>Tells the server once what kind of player this is, and tries again until that has worked.</summary>
public sealed class FeatureInstanceUpdateHandler(NakamaServer nakamaServer)
    : IInitializableAfter<CloudSaveManager>, IDisposable
{
    private const string BundleId = "game.grimhold";
    private const double RetrySeconds = 10;

    private readonly CancellationTokenSource _lifeTimeCts = new();

    /// <summary>Returns null if the wait for the advertising id is cancelled.</summary>
    public static async Task<FeatureInstanceListReq?> ToNakamaRequest(CancellationToken token)
    {
        var privacy = ZentarKitCore.GetPrivacy();
        // Null means that the id is not known yet, which is what the wait below checks.
        string? adId = null;
        // Where attribution is enforced and consent is missing, the id is never asked for, and the
        // fixed NoId lets the wait end at once.
        if (privacy is { IsAttributionEnforced: true, HasAdsConsent: false }) adId = Attribution.NoId;
        else Attribution.GetAdid(id => adId = id);

        // The id comes through a callback, possibly later, so it is polled. Cancelling ends the
        // wait without an exception, hence the check that follows.
        await Wait.Until(() => adId is not null || token.IsCancellationRequested);
        if (token.IsCancellationRequested) return null;

        var (counts, session) = (AnalyticsStorageHelper.Instance, AnalyticsSessionManager.Instance);
        // A missing best score is sent as 0, and halves round to the even number: 12.5 becomes 12.
        // The win rate has at most two decimals and a point in every locale, so 0.333 becomes
        // "0.33", while a missing one stays null. The advertising id is held back if the player
        // limits ad tracking.
        return new FeatureInstanceListReq(new ZDParams
        {
            AppOpenCount = counts.LaunchCount,
            AppVersion = App.Version,
            BundleId = BundleId,
            DeviceManufacturer = DeviceUtils.Manufacturer,
            DeviceModel = DeviceUtils.Model,
            GamesCount = counts.GameCount,
            Platform = "android",
            SessionsCount = session.Count,
            UserId = AnalyticsUserIdHelper.GetUserId(),
            ZkVersion = ZentarKit.Version(),
            AdvertisingId = privacy.LimitAdTracking ? null : privacy.AdvertisingId,
            BestScore = (int)MathF.Round(counts.BestScore ?? 0, MidpointRounding.ToEven),
            DeveloperDeviceId = privacy.VendorId,
            Level = counts.Level,
            WinRate = counts.WinRate?.ToString("0.##", CultureInfo.InvariantCulture),
            AdjustAdId = adId,
            Locale = DeviceUtils.GetLocale(),
            SessionId = session.Id,
        });
    }

    public void OnInitFinishedFor(CloudSaveManager source) => SendZDParams().Forget();

    public void Dispose() => _lifeTimeCts.Cancel();

    private async Task SendZDParams()
    {
        // Without a session the call could only fail, and would fill the log of an offline game.
        await Wait.Until(() => nakamaServer.IsOnline, _lifeTimeCts.Token);
        // The request is built anew for each attempt, so a retry carries the current counts.
        // Success needs no handling, as simply nothing more is scheduled.
        if (await ToNakamaRequest(_lifeTimeCts.Token) is { } request)
            nakamaServer.Client?.FeatureInstanceList(request, static _ => { }, OnFail, OnFail);
    }

    /// <summary>
    /// Takes both kinds of failure, so a refusal by the server is retried just like a broken
    /// connection.
    /// </summary>
    private void OnFail(Exception error)
    {
        Log.Exception(error, nameof(FeatureInstanceUpdateHandler));
        SendAgain().Forget();
    }

    /// <summary>
    /// The pause stays the same after each failure and the number of tries has no limit. Going
    /// through SendZDParams again also waits until the server is back online.
    /// </summary>
    private async Task SendAgain()
    {
        await Wait.Seconds(RetrySeconds, _lifeTimeCts.Token);
        await SendZDParams();
    }
}
