namespace Zentar.Tessik.Internal;

/// <summary>What a platform's bridge to the ad network can do.</summary>
internal interface ITessikSdk
{
    void Initialize();

    bool IsInitialized();

    void SetHasUserConsent(bool hasUserConsent);

    void SetDoNotSell(bool doNotSell);

    void SetDebugModeEnabled(bool enabled);

    void SetExtraParameter(string key, string value);

    void SetExtraParameters(string json);

    void SetTestAdsEnabled(bool enabled);

    string? LogSdkDebugInfo();
}
