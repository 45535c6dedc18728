/*
 * Offers one shop chest for free when a claim is due, and beside that for a key or, without one,
 * for a price. OnEnabled fills in the fixed texts, or hides the card if its index has no chest;
 * OnUpdate then refreshes the offers, so timers and balances need no events. The click handlers
 * check again, settle the cost, and leave granting and showing to ChestsManager.
 */
namespace Grimhold.Progression;

/// <summary>The card of one chest in a shop.</summary>
public sealed class GearChestShopUI : SceneComponent
{
    private static readonly AnalyticsPlacement Purchase = new(Placement.shop, "chest");

    /// <summary>An index into <see cref="ChestsGlobalConfig.ShopChests"/>.</summary>
    [Authored] public int ChestIndex;

    [Authored] public Label Title = null!, Description = null!, TimerText = null!, PriceText = null!, KeyText = null!;
    [Authored] public Image Icon = null!, CurrencyIcon = null!, KeyIcon = null!;
    [Authored] public Button FreeButton = null!, PayButton = null!, KeyButton = null!;

    [Authored] public GearPriceFace PriceFace = null!;

    /// <summary>Holds the free button, which costs a video, and the one that a VIP gets in its place.</summary>
    [Authored] public SceneObject FreeOffer = null!;

    /// <summary>
    /// No real price or key count is -1, so the first refresh writes the label, and later ones do
    /// so only on a change.
    /// </summary>
    private BigInteger _shownPrice = -1;
    private BigInteger _shownKeys = -1;
    private ReadingTime _reading;
    private bool _isWatching;

    private ShopChestConfig? Entry => ChestsManager.Instance?.Config.ShopChests is { } all && ChestIndex < all.Count
        ? all[ChestIndex]
        : null;

    private string VideoPlacement => "GearFree" + Entry!.ChestConfig.ID;

    public void OnFreeClicked()
    {
        if (_isWatching || Entry is not { } entry || !entry.IsFreeAvailable() || SecondTap.Refuse()) return;

        // Kept from before the video to compare with the day on which it ends: from 23:59 to 00:01
        // the chest still opens, but the new day's free count stays untouched.
        var day = LocalDay.Start;
        _isWatching = true;
        ZKAdsManager.Instance.ShowRewarded(OnVideoEnded, AdsPlacementType.None, VideoPlacement);

        void OnVideoEnded(bool isWatched)
        {
            // Cleared before the result is looked at, so that an abandoned video can be started
            // again.
            _isWatching = false;
            if (!isWatched) return;

            // A video that runs over midnight was for yesterday's chest.
            if (day == LocalDay.Start) entry.OnFreeTaken();
            ChestsManager.Instance.OpenAndShow(entry.ChestConfig);
        }
    }

    public void OnPayClicked()
    {
        if (Entry is not { } entry || !_reading.TakesPress()) return;
        // TryPay refuses second taps and answers a shortage itself, so a false result needs
        // nothing more here.
        if (!GearShopping.TryPay(entry.Currency, entry.GemCalculatedPrice(), Purchase)) return;

        // Raises the next price, and so must follow the payment: with a first price of 50 and a
        // factor of 2, the day's purchases cost 50, 100 and 200.
        entry.OnPurchaseTaken();
        ChestsManager.Instance.OpenAndShow(entry.ChestConfig);
    }

    public void OnKeyClicked()
    {
        if (Entry is not { UsableKey: { } key } entry || SecondTap.Refuse()) return;

        ChestsManager.SpendCurrency(key, 1, Purchase);

        // After the last key, a price has taken its place while the chest covered both.
        ChestsManager.Instance.OpenAndShow(entry.ChestConfig, () => _reading.Begin());
    }

    protected override void OnEnabled()
    {
        if (Entry is not { } entry)
        {
            Object.SetActive(false);
            return;
        }

        Title.Text = LocaHelper.GetText(entry.ChestConfig.Name);
        Description.Text = entry.GetLocalizedDescription();
        (Icon.Sprite, CurrencyIcon.Sprite) = (entry.ChestConfig.IconClosed, entry.Currency.Icon());
        // Reported here and not in Refresh, which would repeat it with each update.
        if (entry.IsFreeAvailable() && !ZKAdsManager.Instance.IsVip)
            ZentarKit.OnRewardedVideoButtonShown(VideoPlacement);
        Refresh(entry);
    }

    protected override void OnUpdate()
    {
        if (Entry is { } entry) Refresh(entry);
    }

    private void Refresh(ShopChestConfig entry)
    {
        var isFree = entry.IsFreeAvailable();
        FreeOffer.SetActive(isFree);
        // With no free claims per day, the timer would count down to an offer that never comes.
        if (isFree || entry.FreeDailyCount == 0) TimerText.SetText("");
        else TimerText.SetWait("l_next_free_in", entry.NextFreeChestTimeSpan());

        var key = entry.UsableKey;
        KeyButton.Object.SetActive(key is not null);
        PayButton.Object.SetActive(key is null);
        if (key is { } type) ShowKeys(type);
        else ShowPrice(entry.Currency, entry.GemCalculatedPrice());
    }

    private void ShowKeys(LootType key)
    {
        var (config, owned) = (ChestsManager.Instance.Config, ChestsManager.GetCurrency(key));
        KeyIcon.Sprite = key == LootType.GearSilverKey ? config.SilverKeyIcon : config.GoldKeyIcon;
        if (owned != _shownKeys) KeyText.Text = $"{_shownKeys = owned}/1";
    }

    private void ShowPrice(LootType currency, BigInteger price)
    {
        if (price != _shownPrice) PriceText.Text = StringFormats.FormatBigInt(_shownPrice = price);
        // Outside the check above, because the balance can change while the price stays the same.
        PriceFace.Show(currency, price);

        // Only the hub sells chips. Elsewhere a press would lead nowhere.
        PayButton.Interactable = currency != LootType.BaseComponent3
            || ChestsManager.GetCurrency(currency) >= price || ShopResourcesController.Sells(currency);
    }
}
