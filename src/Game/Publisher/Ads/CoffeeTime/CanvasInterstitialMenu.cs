namespace UI.Ads.FS;

public interface IInterstitialMenu : IScreen;

/// <summary>The coffee-time menu. It is only a view: <see cref="InterstitialController"/> decides and pays.</summary>
public sealed class CanvasInterstitialMenu : UIScreen, IInterstitialMenu
{
    [Authored] public Label rwRewardText = null!;
    [Authored] public Label fsRewardText = null!;

    /// <summary>What is offered while the game has interstitials, and how that is declined.</summary>
    [Authored] public SceneObject FS_Buttons = null!, FS_CloseButton = null!;

    /// <summary>The offer and its close button in a game without interstitials.</summary>
    [Authored] public SceneObject NoFS_Buttons = null!, NoFS_CloseButton = null!;

    [Authored] public PurchaseButtonRewardedVideo rvButton = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    private static InterstitialController Controller => InterstitialController.instance;

    public void PerformFS() => Controller.PerformFS();

    /// <summary>Pays without asking, so it belongs on the video button's completion and never on its click.</summary>
    public void PerformRV() => Controller.OnRwWatched();

    public void ActivateNoAdsPopup() => NoAdsPopup.instance.SetActiveMenu(true);

    public void Close() => Controller.Close();

    protected override void OnCreated()
    {
        var hasInterstitials = !RemoteConfigLoader.NoFSConfig.disableFS;
        FS_Buttons.SetActive(hasInterstitials);
        FS_CloseButton.SetActive(hasInterstitials);
        NoFS_Buttons.SetActive(!hasInterstitials);
        NoFS_CloseButton.SetActive(!hasInterstitials);
    }

    protected override void OnOpening()
    {
        var gem = TextHelper.GetSprite(LootType.Gem_1);
        rwRewardText.Text = $"+{Controller.rwRewardAmount}{gem}";
        fsRewardText.Text = $"{LocaHelper.GetText("l_only").ToUpperInvariant()} +{Controller.fsRewardAmount}{gem}";
        rvButton.SetAdsPlacement(Controller.adPlace);
        TimeManager.Pause(this);
    }

    protected override void OnClosed() => TimeManager.Unpause(this);
}
