namespace Grimhold.Publisher;

/// <summary>Stand-in for the ads controller: it knows who is a VIP or free of ads, and shows none.</summary>
public sealed class AdsController
{
    static AdsController() => Statics.OnReset(() => onVIPEnabled = onVIPDisabled = null);

    public static event Action? onVIPEnabled;

    public static event Action? onVIPDisabled;

    public static AdsController instance { get; } = new();

    public bool isVIP => isVIPActive;

    public bool isAdsEnabled => !ZentarKit.IsPremium() && !isVIPActive;

    public bool isVIPActive
    {
        get => DataManager.Instance.Get<AdDataContainer>().IsVip;
        set
        {
            if (value == isVIPActive) return;

            DataManager.Instance.Get<AdDataContainer>().IsVip = value;
            (value ? onVIPEnabled : onVIPDisabled)?.Invoke();
        }
    }

    /// <summary>Features tell this when they show the button of a rewarded video.</summary>
    public void OnRewardedOpportunity(string placementName) => ZentarKit.OnRewardedVideoButtonShown(placementName);
}
