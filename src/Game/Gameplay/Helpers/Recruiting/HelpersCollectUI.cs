using static Grimhold.Gameplay.Pallet;

namespace Grimhold.Gameplay;

/// <summary>
/// The menu of a recruit: it pays medals, shows who has come, and lets the player take the helper for a while for
/// free, or for its full time for gems or a video.
/// </summary>
public sealed class HelpersCollectUI : SceneService<HelpersCollectUI>
{
    private const int MedalsPerRecruit = 10;
    private const float SecondsUntilFree = 2;
    private const float SecondsToShowTicket = 1.5f;

    private static readonly PurchaseOption Gems = new(PurchaseType.Loot, nameof(LootType.Gem_1));
    private static readonly PurchaseOption Video = new(PurchaseType.RewardedVideo);

    [Authored] public UIMenu uIMenu = null!;
    [Authored] public HelperReel reel = null!;

    /// <summary>The title, what the helper does, how long, and the medals: hidden until the reel has stopped.</summary>
    [Authored] public SceneObject[] result = [];

    /// <summary>Shown in its place until then.</summary>
    [Authored] public SceneObject suspense = null!;

    [Authored] public Label titleText = null!;
    [Authored] public Label descriptionText = null!;
    [Authored] public Label fullTimeText = null!;
    [Authored] public Label medalsText = null!;
    [Authored] public PurchaseOptionsHandler PurchaseOptionsHandler = null!;
    [Authored] public FreePurchaseButton FreePurchaseButton = null!;

    /// <summary>Gems for the full duration.</summary>
    [Authored] public uint gemsCollectPrice = 20;

    [Authored] public readonly WiredEvent onScrollComplete = new();

    /// <summary>The choices are on screen, and none has been made.</summary>
    public bool open { get; private set; }

    public Helper? targetHelper { get; private set; }

    public static string TimeText(int seconds)
    {
        StringFormats.SecondsToMinSec(seconds, out var minutes, out var rest);
        return $"{Part(minutes, "classic_minutes")} {Part(rest, "classic_seconds")}".Trim();

        static string Part(int count, string key) => count >= 1 ? LocaHelper.GetText(key, count) : "";
    }

    public void OnHelperActivated(Helper helper)
    {
        (open, targetHelper) = (false, helper);
        PlayerLootCollector.instance.lootContainer
            .AddLoot(LootType.HelperMedal_1, MedalsPerRecruit, new(Placement.recruit_helper));

        uIMenu.Build();
        FillTexts(helper.helperData);
        SetUpChoices();
        uIMenu.Open();
        StopRoutines();
        Run(Present(helper.helperData));
    }

    public void TakeFree() => Take(isFull: false, OpenMethod.Free);

    protected override void OnStarted()
    {
        AdsController.onVIPEnabled += ShowOptions;
        AdsController.onVIPDisabled += ShowOptions;
    }

    protected override void OnGone()
    {
        AdsController.onVIPEnabled -= ShowOptions;
        AdsController.onVIPDisabled -= ShowOptions;
        base.OnGone();
    }

    private void FillTexts(HelperData data)
    {
        titleText.Text = data.GetLocalizedDescription();
        descriptionText.Text = $"{titleText.Text} {LocaHelper.GetText("l_for").ToUpperInvariant()}";
        fullTimeText.Text = TimeText(data.duration);
        medalsText.Text = $"+{MedalsPerRecruit}<sprite=0>";

        var freeTime = TimeText(HelpersController.instance.FreeDuration(data));
        FreePurchaseButton.SetText($"{LocaHelper.GetText("l_only").ToUpperInvariant()} {freeTime}");
    }

    private void SetUpChoices()
    {
        var placement = new AnalyticsPlacement(Placement.recruit_helper);
        PurchaseOptionsHandler.Initialize(
            new PurchaseOptionRequest(Gems with { Cost = gemsCollectPrice }, placement, TakeWithGems),
            new PurchaseOptionRequest(Video, placement, TakeAfterVideo, null, AdsPlacementType.TakeFullHelper));
        PurchaseOptionsHandler.SetOptionActivationState(false);
        FreePurchaseButton.IsInteractable = true;
        FreePurchaseButton.Object.SetActive(false);
        ShowResult(false);
    }

    private void ShowResult(bool value)
    {
        foreach (var part in result) part.SetActive(value);
        suspense.SetActive(!value);
    }

    private IEnumerator<Wait> Present(HelperData data)
    {
        // The menu may have to wait for its turn.
        yield return Wait.Until(() => uIMenu.isActive);
        yield return Wait.For(reel.Spin(data));

        open = true;
        ShowResult(true);
        ShowOptions();
        onScrollComplete.Invoke();

        // A tap that was meant to hurry the reel must not pay.
        var choices = PurchaseOptionsHandler.Require<Group>();
        choices.Interactable = false;
        yield return Wait.For(UIScreenBase.Reading());
        choices.Interactable = true;

        yield return Wait.RealSeconds(SecondsUntilFree - UIScreenBase.TimeToRead);
        yield return Wait.Until(() => !open || !AdsController.instance.isVIP);
        FreePurchaseButton.Object.SetActive(open);
    }

    /// <summary>A VIP's video is free, so it is all that he is offered.</summary>
    private void ShowOptions()
    {
        if (!open) return;

        var ads = AdsController.instance;
        PurchaseOptionsHandler.SetOptionActivationState(Gems, !ads.isVIP);
        PurchaseOptionsHandler.SetOptionActivationState(
            Video, ConfigManager.Instance.Get<GemsRVConfig>().UseHelperCollectRV());
        if (ads.isVIP) FreePurchaseButton.Object.SetActive(false);
        else ads.OnRewardedOpportunity(AdsPlaces.takeFullHelper);
    }

    private void TakeWithGems() => Take(isFull: true, OpenMethod.Gems, gemsCollectPrice);

    private void TakeAfterVideo()
    {
        PurchaseOptionsHandler.TryGetPurchaseButton(Video, out var button);
        var method = MethodOf((button as PurchaseButtonRewardedVideo)?.LastPurchaseType);
        Take(isFull: true, method, closingDelay: method == OpenMethod.SkipIt ? SecondsToShowTicket : 0);
    }

    private void Take(bool isFull, OpenMethod openMethod, uint price = 0, float closingDelay = 0)
    {
        if (!open) return;

        // The menu stays for a moment, in which no further button may take anything.
        open = false;
        PurchaseOptionsHandler.SetInteractionStates(false);
        FreePurchaseButton.IsInteractable = false;

        targetHelper!.OnTake(isFull);
        ZKAnalytics.SendWorldHelperCollect(
            targetHelper.helperData.helperType.ToString(), HelpersUpgradeController.instance.allHelpUpgrades.level,
            $"{openMethod}", $"{price}", $"{NewUpgradeController.GetCurrency(LootType.Gem_1)}");

        if (closingDelay > 0) Tween.Delay(closingDelay, uIMenu.Close).InRealTime().EndWith(this);
        else uIMenu.Close();
    }
}
