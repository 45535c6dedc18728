/*
 * Takes one chest at a time from the offer to the payout. OnChestOpen rolls the amounts and starts
 * ShowMenu, which waits for the menu to become active before it offers the options. A concluded
 * payment or the free button leads to Collect, which accepts the first choice, has the chest pay
 * and closes the menu. The target chest, the rolled counts and isCollected describe the current
 * chest and are replaced at the next opening. Saved data tells whether a first chest has been
 * opened, and that decides which options appear.
 */
using Gameplay.Core.Chests;
using static Grimhold.Gameplay.Pallet;

namespace Grimhold.Gameplay;

/// <summary>The menu of a chest: all of it for gems or a video, or a part for free. The first chest is free.</summary>
public sealed class ChestsCollectController : SceneService<ChestsCollectController>
{
    private const float FreeButtonDelay = 1;
    private const float SkipItLinger = 1.5f;

    private static readonly PurchaseOption Gems = new(PurchaseType.Loot, nameof(LootType.Gem_1));
    private static readonly PurchaseOption Free = new(PurchaseType.Free);
    private static readonly PurchaseOption Video = new(PurchaseType.RewardedVideo);

    /// <summary>The shares of the coins that the free option gives, and that a VIP gets.</summary>
    [Authored] public float freeCollectPerc = 0.33f, noAdsVIPCollectPerc = 0.65f;

    [Authored] public int gemsCollectPrice = 20;
    [Authored] public UIMenu menu = null!;
    [Authored] public PurchaseOptionsHandler PurchaseOptionsHandler = null!;

    /// <summary>Takes the smaller share.</summary>
    [Authored] public FreePurchaseButton FreePurchaseButton = null!;

    [Authored] public Label rewardText = null!;

    private Chest targetChest = null!;
    private bool _isListening;

    /// <summary>The last chest was collected in full.</summary>
    public bool fullCollect { get; private set; }

    public int fullCount { get; private set; }

    public BigInteger fullAmount { get; private set; }

    public int freeCount { get; private set; }

    /// <summary>
    /// The free option cuts the number of coins, not the worth of each.
    /// </summary>
    public BigInteger freeAmount => fullAmount;

    public BigInteger fullRewardValue => fullCount * fullAmount;

    public BigInteger freeRewardValue => freeCount * freeAmount;

    /// <summary>How many coins the player has chosen to take, and what each is worth.</summary>
    public (int Count, BigInteger Worth) Chosen =>
        fullCollect ? (fullCount, fullAmount) : (freeCount, freeAmount);

    /// <summary>An option has been chosen for the current chest.</summary>
    public bool isCollected { get; private set; }

    private static CoreGameChestDataContainer Saved => DataManager.Instance.Get<CoreGameChestDataContainer>();

    private static bool IsVip => AdsController.instance.isVIP;

    public void OnChestOpen(Chest chest)
    {
        // A second chest is refused while the menu is up, since it would replace targetChest and
        // the rolled amounts under a choice that is being made.
        if (menu.state == UIMenu.State.Open || menu.isActive) return;

        (targetChest, isCollected) = (chest, false);
        Roll(chest.dropLootDatas[0]);

        menu.Build();
        rewardText.Text = $"<sprite=0>{StringFormats.FormatBigInt(fullRewardValue)}";
        FreePurchaseButton.SetText(
            $"{LocaHelper.GetText("l_only")} <sprite=0>{StringFormats.FormatBigInt(freeRewardValue)}");
        FreePurchaseButton.Object.SetActive(false);
        // After Leave, the last ShowMenu may still be in its delay and would show the free button
        // too early for this chest.
        StopRoutines();
        Run(ShowMenu());
    }

    /// <summary>Leaves the chest where it is, unless a payment for it is under way.</summary>
    public void Leave()
    {
        if (!isCollected && !PurchaseOptionsHandler.IsPurchaseInProgress) menu.Close();
    }

    protected override void OnStarted()
    {
        AdsController.onVIPEnabled += OnVipChanged;
        AdsController.onVIPDisabled += OnVipChanged;
    }

    protected override void OnGone()
    {
        // The events are static and outlive this menu, so they would go on calling it.
        AdsController.onVIPEnabled -= OnVipChanged;
        AdsController.onVIPDisabled -= OnVipChanged;
        base.OnGone();
    }

    // The shares are taken in single precision: 0.65 of 30 is 19.5, which rounds to 20.
    private void Roll(in DropLootData row)
    {
        var big = row.amountRangeBigInt;
        fullCount = row.dropCountRange.GetRandomValue();
        // A big range of zero to zero counts as not set, and the plain range is used instead.
        fullAmount = big.minVal.Value.IsZero && big.maxVal.Value.IsZero
            ? row.amountRange.GetRandomValue()
            : big.GetRandomValue();

        // A VIP's first chest keeps its full count unless the skip configuration is active.
        if (IsVip && (Saved.IsFirstChestOpened || ConfigManager.Instance.Get<SkipItsConfiguration>().IsActive))
            fullCount = Mathf.RoundToInt(noAdsVIPCollectPerc * fullCount);
        // Taken from the count as it is after any VIP cut: 30 coins give 10, but a VIP's 20 give
        // 7.
        freeCount = Mathf.RoundToInt(freeCollectPerc * fullCount);
    }

    private IEnumerator<Wait> ShowMenu()
    {
        menu.Open();
        while (!menu.isActive) yield return Wait.NextFrame();

        SetUpOptions();
        // For a first chest the free option of the handler is enough, and the separate free button
        // stays hidden.
        if (!Saved.IsFirstChestOpened) yield break;

        AdsController.instance.OnRewardedOpportunity(AdsPlaces.takeFullChest);
        yield return Wait.RealSeconds(FreeButtonDelay);
        // Tested after the wait, because the player may have chosen or become a VIP meanwhile.
        FreePurchaseButton.Object.SetActive(!IsVip && !isCollected);
    }

    private void SetUpOptions()
    {
        // This runs at each opening, but the handlers must be added once, or one payment would
        // call them several times.
        if (!_isListening)
        {
            _isListening = true;
            PurchaseOptionsHandler.OnOptionAvailabilityChanged += (_, _) => ShowOptions();
            PurchaseOptionsHandler.OnPurchaseStart += _ => FreePurchaseButton.IsInteractable = false;
            PurchaseOptionsHandler.OnPurchaseConcluded += OnPurchaseConcluded;
            FreePurchaseButton.OnPurchaseComplete += CollectFree;
        }

        SetButtonsUsable(true);
        ShowOptions();
    }

    private void ShowOptions()
    {
        // Availability can still change after a choice, and must not bring the options back.
        if (isCollected) return;

        var isFirst = !Saved.IsFirstChestOpened;
        var useVideo = ConfigManager.Instance.Get<GemsRVConfig>().UseChestCollectRV();
        // A first chest offers only the free option. Later ones offer gems, except to a VIP, and a
        // video if the configuration allows it.
        PurchaseOptionsHandler.SetOptionActivationState(Free, isFirst);
        PurchaseOptionsHandler.SetOptionActivationState(Gems, !isFirst && !IsVip);
        PurchaseOptionsHandler.SetOptionActivationState(Video, !isFirst && useVideo);
    }

    private void OnVipChanged()
    {
        if (!menu.isActive || isCollected || !Saved.IsFirstChestOpened) return;

        ShowOptions();
        FreePurchaseButton.Object.SetActive(!IsVip);
    }

    private void OnPurchaseConcluded(PurchaseOption option, bool isPaid)
    {
        // The start of a purchase locked the free button. If the payment fails it is unlocked
        // here, so the player can still choose.
        FreePurchaseButton.IsInteractable = !isCollected;
        if (!isPaid || isCollected) return;

        PurchaseOptionsHandler.TryGetPurchaseButton(option, out var button);
        // The video button can conclude in several ways, so its last purchase type is part of the
        // choice. What is neither free nor a skip counts as a watched video.
        switch (option.PurchaseType, MethodOf((button as PurchaseButtonRewardedVideo)?.LastPurchaseType))
        {
            case (PurchaseType.Free, _) or (PurchaseType.RewardedVideo, OpenMethod.Free):
                CollectFree();
                break;
            case (PurchaseType.RewardedVideo, OpenMethod.SkipIt):
                Collect(GameEvent.OpenChest_SkipIt, OpenMethod.SkipIt, linger: SkipItLinger);
                break;
            case (PurchaseType.RewardedVideo, _):
                Collect(GameEvent.OpenChest_Ads, OpenMethod.Ads);
                break;
            case (PurchaseType.Loot, _):
                Collect(GameEvent.OpenChest_Gems, OpenMethod.Gems, gemsCollectPrice);
                break;
            default:
                Log.Error($"Option type {option.PurchaseType} is not expected to be in level chest collect!");
                break;
        }
    }

    private void CollectFree()
    {
        // Has to be read before Collect, where the payment marks the first chest as opened. A
        // whole collection by this way passes no method, so it sends no chest report.
        var isWhole = !Saved.IsFirstChestOpened || IsVip;
        Collect(GameEvent.OpenChest_Free, isWhole ? null : OpenMethod.Free, isWhole: isWhole);
    }

    /// <summary>Only the first option that is chosen counts.</summary>
    /// <param name="method">How it was opened, if that is reported.</param>
    private void Collect(GameEvent way, OpenMethod? method, int price = 0, bool isWhole = true, float linger = 0)
    {
        if (isCollected) return;

        (isCollected, fullCollect) = (true, isWhole);
        SetButtonsUsable(false);
        // Pay reads Chosen, which depends on fullCollect, so the choice has to be recorded before
        // this call.
        targetChest.Pay();
        Run(CloseAndSpill(linger));

        GameEventController.instance.SendEvent(GameEvent.OpenChest, 1);
        GameEventController.instance.SendEvent(way, 1);
        if (method is null) return;

        var gems = PlayerLootCollector.instance.lootContainer.GetContainerLootData(LootType.Gem_1).amount;
        ZKAnalytics.SendWorldChestCollect(
            $"{(isWhole ? fullRewardValue : freeRewardValue)}", $"{method}", $"{price}", $"{gems}");
    }

    private IEnumerator<Wait> CloseAndSpill(float linger)
    {
        if (linger > 0) yield return Wait.RealSeconds(linger);
        menu.Close();
        while (menu.isActive) yield return Wait.NextFrame();

        // The chest is still the one that was paid for, because OnChestOpen accepts no other while
        // the menu is active.
        targetChest.OnCollectFromMenu();
    }

    private void SetButtonsUsable(bool value)
    {
        PurchaseOptionsHandler.SetInteractionStates(value);
        PurchaseOptionsHandler.SetOptionEnableStates(value);
        FreePurchaseButton.IsInteractable = value;
    }
}
