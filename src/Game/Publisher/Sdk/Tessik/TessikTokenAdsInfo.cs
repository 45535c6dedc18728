/*
 * Follows each ad from its request to its closing and turns what it has seen into the ad part of
 * the token. Record takes the events and updates the counters of the ad's format, and Merge keeps
 * one entry per impression id in two lists, this run's and the first ones ever. Lists, revenue and
 * click counts are written to the preferences as they change or when an ad closes, and are read
 * back when the object is made. AddTo only reads this state, so an event must be recorded before
 * the token that should show it is built.
 */
namespace Zentar.Tessik.Internal;

/// <summary>The token's facts about ads, and the history of those loaded and shown, which spans runs.</summary>
internal sealed class TessikTokenAdsInfo
{
    private const string FirstAdsKey = "first_ad_sessions_key";
    private const string SessionAdsKey = "prev_ad_session_key";
    private const string TotalRevenueKey = "total_ads_revenue_key";

    private readonly Kind _fs = new("fs");
    private readonly Kind _rv = new("rv");
    private readonly List<TessikAdData> _sessionAds = [];
    /// <summary>
    /// Read when the object is made, because the first Merge of this run overwrites the same key
    /// with this run's list.
    /// </summary>
    private readonly List<TessikAdData> _previousAds = TessikTokenHelper.GetAdsSession(SessionAdsKey);
    private readonly List<TessikAdData> _firstAds = TessikTokenHelper.GetAdsSession(FirstAdsKey);
    private readonly TessikAdsAmount _totalRevenue = TessikTokenHelper.GetAdsRevenue(TotalRevenueKey);

    private int _loadRequestCount;
    /// <summary>
    /// The id of the ad requested last, whichever its format; each Kind also keeps the last id of
    /// its own format.
    /// </summary>
    private string? _currentAdId;
    private bool _isRvSkipped;
    private bool _isPremiumUser;
    private TokenObject[]? _userPurchases;

    public TessikTokenAdsInfo() => RefreshPurchases();

    public void Record(AdEvent ad)
    {
        // Every format other than an interstitial is counted as a rewarded video.
        var kind = ad.Format == AdFormat.Interstitial ? _fs : _rv;
        switch (ad.Step)
        {
            case AdStep.LoadRequest:
                _loadRequestCount++;
                _currentAdId = kind.ImpressionId = ad.ImpressionId;
                break;
            case AdStep.Loaded:
                // The index starts at 1 and grows with each finished load, so it is 3 after two
                // loads.
                kind.LoadIndex++;
                Merge(Sighting(ad, kind, ad.Amount));
                break;
            case AdStep.Shown:
                (kind.IsClicked, kind.ReviewCreativeId) = (false, null);
                // A new video starts as not skipped; the answer is set again when an ad closes.
                if (kind == _rv) _isRvSkipped = false;
                break;
            case AdStep.Review:
                kind.ReviewCreativeId = ad.CreativeId;
                break;
            case AdStep.Impression:
                // An impression without an amount leaves the format's earlier value in place,
                // which is 0 before the first one.
                kind.LastCpm = ad.Amount ?? kind.LastCpm;
                break;
            case AdStep.Clicked:
                kind.IsClicked = true;
                kind.ClickCount++;
                break;
            case AdStep.Closed:
                RecordClosed(ad, kind);
                break;
        }
    }

    /// <summary>
    /// The token already holds the app's facts when this is called by the generator. Adding a key
    /// twice throws, so the names here must differ from each other and from those of
    /// TessikTokenAppInfo.
    /// </summary>
    public void AddTo(TokenObject token)
    {
        var (storage, privacy) = (AnalyticsStorageHelper.Instance, ZentarKitCore.GetPrivacy());
        token.Add("fs_load_index", _fs.LoadIndex);
        token.Add("rv_load_index", _rv.LoadIndex);
        token.Add("fs_count_since_install", storage.InterstitialCount);
        token.Add("rv_count_since_install", storage.RewardedVideoCount);
        token.Add("fs_click_count_since_install", _fs.ClickCount);
        token.Add("rv_click_count_since_install", _rv.ClickCount);
        token.Add("rev_gen", Pair(_fs.SessionRevenue, _rv.SessionRevenue));
        token.Add("rev_gen_since_install", Pair(_totalRevenue.FsAmount, _totalRevenue.RvAmount));
        token.Add("zan_impression_id", _currentAdId);
        token.Add("zan_fs_impression_id", _fs.ImpressionId);
        token.Add("zan_rv_impression_id", _rv.ImpressionId);
        token.Add("count_req", _loadRequestCount);
        token.Add("has_last_click", Pair(_fs.IsClicked, _rv.IsClicked));
        token.Add("last_x_session_desc", TessikTokenHelper.ToDictionaryList(_sessionAds));
        token.Add("prev_x_session_desc", TessikTokenHelper.ToDictionaryList(_previousAds));
        token.Add("first_x_session_desc", TessikTokenHelper.ToDictionaryList(_firstAds));
        token.Add("has_skip_prior_rv", _isRvSkipped);
        token.Add("ads_consent_given", privacy.HasAdsConsent);
        token.Add("idfa_authorization_status", privacy.Authorization.ToString());
        // Null until the posted refresh has run, and then the key is left out of the token.
        token.Add("purchase_since_install", _userPurchases);
        token.Add("is_premium", _isPremiumUser);
    }

    /// <summary>
    /// The values are boxed, so flags in a pair also reach TokenObject.Add as bool and become 0 or
    /// 1.
    /// </summary>
    private static TokenObject Pair(object fs, object rv) => new() { { "fs", fs }, { "rv", rv } };

    private static TessikAdData Sighting(AdEvent ad, Kind kind, double? cpm) => new()
    {
        Id = ad.ImpressionId,
        Placement = kind.Name,
        AdNetwork = ad.AdNetwork,
        CreativeId = ad.CreativeId,
        Cpm = cpm,
        Date = TessikTokenHelper.DateText(Time.Device.GetUtcNow()),
    };

    private void RecordClosed(AdEvent ad, Kind kind)
    {
        _isRvSkipped = ad.IsRewardGranted != true;
        // Uses the amount of the impression, not that of the closing event. The duration below is
        // cut to whole seconds, so 2999 ms gives 2.
        var closed = Sighting(ad, kind, kind.LastCpm);
        (closed.IsShown, closed.IsClicked, closed.IsSkipped) = (true, kind.IsClicked, kind == _rv && _isRvSkipped);
        (closed.Duration, closed.ReviewCreativeId) = (ad.DurationMs / 1000, kind.ReviewCreativeId);
        // If the ad was merged when it loaded, that entry is completed: click, skip and duration
        // were still null there and are filled in, while an amount known from the load stays.
        Merge(closed);

        kind.SessionRevenue += kind.LastCpm;
        if (kind == _fs) _totalRevenue.FsAmount += kind.LastCpm;
        else _totalRevenue.RvAmount += kind.LastCpm;

        TessikTokenHelper.SaveAdsRevenue(TotalRevenueKey, _totalRevenue);
        // A click raises the count in memory at once, but it is stored only here, when the ad
        // closes.
        TessikTokenHelper.SaveAdsCount(kind.ClickCountKey, kind.ClickCount);
        RefreshPurchases();
    }

    /// <summary>This run's list drops its oldest ad when it is full; the list of the first ads takes no more.</summary>
    private void Merge(TessikAdData ad)
    {
        if (!TryUpdate(_sessionAds, ad))
        {
            // With a capacity of 20, the 21st ad pushes out the first.
            if (_sessionAds.Count == TessikTokenHelper.ListCapacity) _sessionAds.RemoveAt(0);
            _sessionAds.Add(ad);
        }

        // The next run reads this as its previous session. A run that merges no ad writes nothing,
        // so the older list then stays.
        TessikTokenHelper.SaveAdsSession(SessionAdsKey, _sessionAds);
        // A new ad is put into both lists as the same object, so a later update may reach it
        // twice. That is harmless, because the second pass assigns the same values again.
        if (!TryUpdate(_firstAds, ad))
        {
            // Nothing in the first ads has changed here, so there is nothing to save either.
            if (_firstAds.Count >= TessikTokenHelper.ListCapacity) return;

            _firstAds.Add(ad);
        }

        TessikTokenHelper.SaveAdsSession(FirstAdsKey, _firstAds);
    }

    private static bool TryUpdate(List<TessikAdData> ads, TessikAdData newer)
    {
        var known = ads.Find(ad => ad.Id == newer.Id);
        known?.Update(newer);
        return known is not null;
    }

    /// <summary>
    /// Asks for the purchases on the main thread and stores both answers together. A token built
    /// before the posted work has run still carries the earlier values.
    /// </summary>
    private void RefreshPurchases() => ZentarMainThread.Post(() =>
        (_isPremiumUser, _userPurchases) = (ZentarKit.IsPremium(), TessikTokenHelper.GetUserPurchases()));

    /// <summary>What is counted for one format of ad.</summary>
    private sealed class Kind(string name)
    {
        public int LoadIndex = 1;
        public int ClickCount = TessikTokenHelper.GetAdsCount(name + "_click_count_key");
        public string? ImpressionId;
        public string? ReviewCreativeId;
        public bool IsClicked;
        public double LastCpm;
        public double SessionRevenue;

        public string Name => name;

        public string ClickCountKey => name + "_click_count_key";
    }
}
