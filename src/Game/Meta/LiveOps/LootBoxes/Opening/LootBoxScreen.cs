using Meta.LootBox;

namespace Grimhold.Meta;

/// <summary>Shows a closed box. A press opens it; the screen then closes and grants what was inside.</summary>
public sealed class LootBoxScreen : UIScreen<LootBoxViewProperties>, ILootBoxView
{
    [Authored] public Rect _container = null!;
    [Authored] public Button _bgButton = null!, _closeButton = null!, _openButton = null!;
    [Authored] public PurchaseButtonRewardedVideo _rewardedOpenButton = null!;
    [Authored] public Label _titleText = null!;

    /// <summary>Thanks the player for the video that earned the box.</summary>
    [Authored] public SceneObject _infoHeader = null!;

    [Authored] public Image _bgGradient = null!, _patternGradient = null!;

    /// <summary>For a box whose rewardable has no view of its own.</summary>
    [Authored] public LootBoxView _defaultView = null!;

    [Inject] private readonly RewardManager _rewardManager = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private LootBoxView? _lootBoxView;
    private bool _isBeingOpened;

    public override ScreenType ScreenType => ScreenType.Popup;

    public override bool ShowBackground => false;

    protected override void OnCreated()
    {
        _bgButton.OnClick.Add(OpenBox);
        _openButton.OnClick.Add(OpenBox);
        _rewardedOpenButton.OnPurchaseComplete += OpenBox;
        _closeButton.OnClick.Add(UI_Close);
    }

    protected override void OnOpening()
    {
        _isBeingOpened = false;
        ShowBox(_rewardableContainer.GetByIdentifier(Properties.LootBox.RewardIdentifier) as LootBoxRewardable);

        _infoHeader.SetActive(Properties is { UseHeader: true, Placement.PlacementType: Placement.rv });
        _rewardedOpenButton.SetAdsPlacement(Properties.AdsPlacementType);
        _rewardedOpenButton.SetAnalyticsPlacement(Properties.Placement);

        var needsVideo = Properties.RewardedOnly;
        if (IsOwed(Properties)) UnopenedLootBox.Remember(Properties.LootBox.Identifier);

        _bgButton.Interactable = !needsVideo;
        _closeButton.Object.SetActive(needsVideo);
        ShowButton(_openButton, !needsVideo);
        ShowButton(_rewardedOpenButton, needsVideo);
    }

    protected override void OnOpened() => _lootBoxView?.SetIdle();

    protected override void OnClosed() => _lootBoxView?.Object.Destroy();

    /// <summary>Whether the box must come back if the game is closed before it is opened.</summary>
    private static bool IsOwed(LootBoxViewProperties box) => !box.RewardedOnly && !box.UseOnlyGuaranteedRewards;

    private static void ShowButton(Element button, bool isShown)
    {
        Tween.Stop(button.Transform);
        button.Transform.LocalScale = Vector3.One;
        button.Object.SetActive(isShown);
    }

    private void ShowBox(LootBoxRewardable? box)
    {
        _titleText.Text = LocaHelper.GetText(box?.RewardCardNameLocKey ?? "reward_box");
        _lootBoxView = (box?.LootBoxView ?? _defaultView).Copy(_container.Object);
        if (_lootBoxView is not ShardLootBoxView view) return;

        Shade(_bgGradient, view.BackgroundGradient);
        Shade(_patternGradient, view.PatternGradient);

        static void Shade(Image image, Gradient colors) =>
            (image.Color, image.LowerColor) = (colors.Evaluate(0), colors.Evaluate(1));
    }

    private void OpenBox()
    {
        if (_isBeingOpened || !IsStaying) return;

        (_isBeingOpened, _bgButton.Interactable) = (true, false);
        _closeButton.Object.SetActive(false);
        _infoHeader.SetActive(false);
        foreach (var button in (Element[])[_openButton, _rewardedOpenButton])
        {
            button.Transform.TweenScale(0, 0.1f).SetEase(Ease.InQuad).InRealTime().AsTransition()
                .OnComplete(() => button.Object.SetActive(false));
        }

        // The next box of a queue may take the screen over before this one's cards are claimed.
        OpenAndGrant(Properties, _lootBoxView!).Forget();
    }

    private async Task OpenAndGrant(LootBoxViewProperties box, LootBoxView view)
    {
        var config = ConfigManager.Instance.Get<LootBoxConfiguration>().GetConfigFor(box.LootBox.Identifier);
        var drawn = box.UseOnlyGuaranteedRewards ? null : config?.GetRandomRewards();
        List<RewardData> rewards = [.. drawn ?? [], .. box.GuaranteedRewards ?? []];

        await view.Open();

        // A closing window has sent its save already. The box comes back at the next start, on whatever device.
        if (IsGone || App.IsClosing) return;

        UI_Close();
        if (IsOwed(box)) UnopenedLootBox.Forget(box.LootBox.Identifier);
        await _rewardManager.SaveRewardsWithCardView(rewards, box.Placement);
        box.OnRewardsSaved?.Invoke();
        view.IfAlive()?.RewardClaimed();
        box.OnRewardClaimAnimationsAreDone?.Invoke();
    }
}
