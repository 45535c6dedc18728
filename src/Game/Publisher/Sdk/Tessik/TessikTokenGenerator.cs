namespace Zentar.Tessik.Internal;

/// <summary>
/// Keeps the ad network supplied with its targeting token: one JSON document about the session, the player's games
/// and his recent ads. It is sent at the start, and whenever an ad is requested or has been loaded.
/// </summary>
internal sealed class TessikTokenGenerator
{
    private TessikTokenAppInfo _appInfo = null!;
    private TessikTokenAdsInfo _adsInfo = null!;

    public void Start() => Guard("initialization", () =>
    {
        (_appInfo, _adsInfo) = (new TessikTokenAppInfo(), new TessikTokenAdsInfo());
        SdkEvents.Instance.Raised += OnSdkEvent;
        SendSdkExtrasParameters();
    });

    private void OnSdkEvent(SdkEvent sdkEvent)
    {
        if (sdkEvent is AdEvent ad) _adsInfo.Record(ad);
        else _appInfo.Record(sdkEvent);

        if (sdkEvent is AdEvent { Step: AdStep.LoadRequest or AdStep.Loaded }) SendSdkExtrasParameters();
    }

    private void SendSdkExtrasParameters() => Guard("SetExtrasParameters", () =>
    {
        var token = new TokenObject();
        _appInfo.AddTo(token);
        _adsInfo.AddTo(token);
        TessikSdk.SetExtraParameters(Json.Write(token));
    });

    /// <summary>The ad network must never be the reason that the game fails.</summary>
    private static void Guard(string operation, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            var text = $"TessikAnalyticsProvider {operation} error: {error.Message}";
            ZentarLog.LogError(SdkModule.ADS, nameof(TessikTokenGenerator), text);
            ZentarKit.LogException(error);
        }
    }
}
