using Meta.LootBox;
using UI;

namespace Grimhold.Meta;

/// <summary>Offers one box: for free or for a video when their time has come, otherwise for a price.</summary>
public sealed class ShopLootBoxCard : Element
{
    [Authored] public LootBoxRewardable _lootBoxRewardable = null!;
    [Authored] public LootboxVariantUi _picture = null!;
    [Authored] public Button _freeButton = null!;
    [Authored] public PurchaseButtonRewardedVideo rvButton = null!;
    [Authored] public CountdownView _countdownView = null!;
    [Authored] public PurchaseOptionsHandler _purchaseOptionsHandler = null!;
    [Authored] public Placement purchasePlacementType = Placement.shop;
    [Authored] public AdsPlacementType adsPlacementType = AdsPlacementType.ShopShardLootbox;

    [Inject] private readonly RewardPresenter _presenter = null!;
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;
    [Inject] private readonly LootboxNotificationHandler _notifications = null!;

    private List<PurchaseOption>? _options;
    private DateTimeOffset? _freeAt;
    private bool _showsFree;
    private bool _areButtonsOff;

    /// <summary>Which prices the card shows.</summary>
    public enum PurchaseState : byte
    {
        Keys = 0,
        Currencies = 1,
        Gems = 2,
    }

    public LootBoxConfigData? Config => field ??= Boxes.GetConfigFor(_lootBoxRewardable.Identifier);

    public ItemPurchaseConfigurationData? PurchaseConfig => Boxes.GetPurchaseConfigFor(_lootBoxRewardable.Identifier);

    public Rect FreeButtonRect => _freeButton.Rect;

    /// <summary>Like <see cref="CanGetForFree"/>, but cheap enough to ask in every frame.</summary>
    public bool IsFreeBoxDue => Config is { CanGetFree: true } config
        && (_freeAt ??= _timeProvider.Instant + LootBoxUtil.GetRemainingTimeFree(config, _timeProvider))
        <= _timeProvider.Instant;

    private static LootBoxConfiguration Boxes => ConfigManager.Instance.Get<LootBoxConfiguration>();

    public bool CanGetForFree() => Config is { } config && LootBoxUtil.CanGetForFree(config, _timeProvider);

    public bool CanGetForRv() => Config is { } config && LootBoxUtil.CanGetForRv(config, _timeProvider);

    /// <summary>Opens the box whether or not a free one is due, which lets the tutorial give one away.</summary>
    public void FreeButtonClicked()
    {
        Claim("Shop-free", LootBoxUtil.LastFreeKey(Config!.Identifier));
        _notifications.FreeLootBoxClaimed(Config);
    }

    /// <summary>Off hides every button and the countdown; on shows what applies.</summary>
    public void SetPurchaseButtonsState(bool isActive)
    {
        _areButtonsOff = !isActive;
        if (isActive)
        {
            UpdateState();
            return;
        }

        _purchaseOptionsHandler.SetOptionActivationState(false);
        ShowClaims(isFree: false, isForVideo: false, TimeSpan.Zero);
    }

    public void UpdateState()
    {
        _freeAt = null;
        if (!IsActiveAndEnabled || _options is null || _areButtonsOff) return;

        _showsFree = CanGetForFree();
        ShowClaims(_showsFree, CanGetForRv(), LootBoxUtil.GetTimeToNextClaim(Config!, _timeProvider));
        HandlePurchaseOptionsState(_options);
    }

    protected override void OnEnabled()
    {
        if (Config is null) Object.SetActive(false);
        else UpdateState();
    }

    // Not on waking: the buttons below must be awake before they are priced.
    protected override void OnStarted()
    {
        _picture.Initialize(new LootboxVariantData(_lootBoxRewardable.RewardIdentifier));
        _freeButton.OnClick.Add(FreeButtonClicked);
        rvButton.OnPurchaseComplete += () => Claim($"{adsPlacementType}", LootBoxUtil.LastRvKey(Config!.Identifier));
        rvButton.SetAnalyticsPlacement(new(Placement.shop, $"{adsPlacementType}"));

        _options = PurchaseConfig?.PurchaseOptions ?? [];
        _purchaseOptionsHandler.Initialize(_options.Select(option => new PurchaseOptionRequest(
            option, new(purchasePlacementType, _lootBoxRewardable.IdentifierString),
            () => OpenBox(_lootBoxRewardable.IdentifierString),
            DisableWhenNotEnough: !IsGems(option), ShouldShowRewardCards: false)));
        _purchaseOptionsHandler.OnOptionAvailabilityChanged += (_, _) => UpdateState();
        _purchaseOptionsHandler.OnPurchaseConcluded += (_, _) => UpdateState();
        UpdateState();
    }

    // No countdown runs while the video is on offer, so nothing else would notice the free box.
    protected override void OnUpdate()
    {
        if (!_showsFree && !_areButtonsOff && IsFreeBoxDue) UpdateState();
    }

    private static bool IsGems(PurchaseOption option) =>
        option is { PurchaseType: PurchaseType.Loot, Identifier: nameof(LootType.Gem_1) };

    private static bool IsKey(PurchaseOption option) => option.PurchaseType == PurchaseType.Currency
        && Enum.TryParse(option.Identifier, out CurrencyType type) && type.IsKey();

    private void ShowClaims(bool isFree, bool isForVideo, TimeSpan wait)
    {
        _freeButton.Object.SetActive(isFree);
        rvButton.Object.SetActive(isForVideo);
        if (wait > TimeSpan.Zero) _countdownView.StartCountdown(wait, UpdateState);
        else _countdownView.Object.SetActive(false);
    }

    private void HandlePurchaseOptionsState(List<PurchaseOption> options)
    {
        // A box has one key price. Further keys are shown beside the other currencies.
        var keyPrice = options.Find(IsKey);
        PurchaseState? state =
            IsKey(keyPrice) && CanAfford(keyPrice) ? PurchaseState.Keys
            : options.Exists(IsGems) ? PurchaseState.Gems
            : options.Exists(it => StateOf(it) == PurchaseState.Currencies && !IsKey(it) && CanAfford(it))
                ? PurchaseState.Currencies
            : null;

        foreach (var option in options)
        {
            var isShown = !_showsFree && (StateOf(option) is not { } own || own == state);
            _purchaseOptionsHandler.SetOptionActivationState(option, isShown);
        }

        // Null for shards and store products, which are shown in every state.
        PurchaseState? StateOf(PurchaseOption option) =>
            option == keyPrice ? PurchaseState.Keys
            : IsGems(option) ? PurchaseState.Gems
            : option.PurchaseType is PurchaseType.Currency or PurchaseType.Loot ? PurchaseState.Currencies
            : null;
    }

    private bool CanAfford(PurchaseOption option) => option.PurchaseType == PurchaseType.Currency
        ? Enum.TryParse(option.Identifier, out CurrencyType currency)
            && _dataManager.Get<CurrencyData>().CanSpend(currency, option.Cost)
        : Enum.TryParse(option.Identifier, out LootType loot)
            && _dataManager.Get<LootDataContainer>().GetLoot(loot) >= option.Cost;

    private void Claim(string subPlacement, string timeKey)
    {
        OpenBox(subPlacement);
        PlayerPrefsHelper.SetDateDirect(timeKey, _timeProvider.UtcNow);
        UpdateState();
    }

    // In its turn: another box may have arrived while the video ran.
    private void OpenBox(string subPlacement) => _presenter.OpenLootBox(
        new LootBoxReward(_lootBoxRewardable.RewardIdentifier, 1), new(purchasePlacementType, subPlacement)).Forget();
}

/// <summary>Hides the shop's boxes until the base has been introduced.</summary>
public sealed class ShopLootboxesCategory : SceneComponent
{
    protected override void OnEnabled()
    {
        if (!ConfigManager.Instance.Get<BaseDefenceConfig>().ShouldDisplayBaseItems) Object.SetActive(false);
    }
}
