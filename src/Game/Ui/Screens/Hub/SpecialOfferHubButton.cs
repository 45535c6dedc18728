namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>
/// Opens the panel of offers: on a click, and by itself after loading while an offer is waiting. Its buttons do nothing
/// until the shop has made its list of level packs.
/// </summary>
public sealed class SpecialOfferHubButton : SceneComponent
{
    private const float StartDelay = 1.1f;

    [Authored] public Button _specialOfferHubButton = null!;
    [Authored] public Button _specialOfferHubCloseButton = null!;
    [Authored] public UIMenu _specialOfferPanelUIMenu = null!;

    /// <summary>The part of the panel that shows the level pack.</summary>
    [Authored] public SceneObject _levelPackOfferPanelObject = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    private SpecialOfferLevelPackController? _levelPackOffer;

    private static bool IsLevelOfferAvailable => SpecialOfferLevelPackController.instance.isLevelOfferAvailable;

    private bool IsAnotherPopupOpen =>
        _uiManager.IsOpen<ILevel11AnnouncementPopup>() || _uiManager.IsOpen<ISkinsOfferScreen>()
        || _uiManager.IsOpen<IOutOfLivesScreen>() || _uiManager.IsOpen<IRogueliteBuffPanel>();

    /// <summary>Shows or hides the level pack.</summary>
    public void SetSpecialOffer(bool state)
    {
        _levelPackOfferPanelObject.SetActive(state);
        if (!state)
        {
            SpecialOfferLevelPackMenuController.instance.CloseMenu();
            return;
        }

        SpecialOfferLevelPackController.instance.UpdateMenu();
        SpecialOfferLevelPackMenuController.instance.OpenMenu();
    }

    public void OnSpecialOfferHubClicked()
    {
        SetSpecialOffer(IsLevelOfferAvailable);
        _specialOfferPanelUIMenu.Open();
    }

    public void OnSpecialOfferHubCloseClicked() => _specialOfferPanelUIMenu.Close();

    public void OnLevelPackPurchased() => SetSpecialOffer(false);

    protected override void OnStarted() => Run(StartWhenReady());

    protected override void OnGone()
    {
        _specialOfferHubButton.OnClick.Remove(OnSpecialOfferHubClicked);
        _specialOfferHubCloseButton.OnClick.Remove(OnSpecialOfferHubCloseClicked);
        _levelPackOffer?.OnLevelPackPurchased -= OnLevelPackPurchased;
    }

    private IEnumerator<Wait> StartWhenReady()
    {
        yield return Wait.RealSeconds(StartDelay);
        yield return Wait.Until(() => !IsAnotherPopupOpen);
        yield return Wait.Until(() => ShopSpecialOfferLevelController.instance.OfferListGenerated);

        _specialOfferHubButton.OnClick.Add(OnSpecialOfferHubClicked);
        _specialOfferHubCloseButton.OnClick.Add(OnSpecialOfferHubCloseClicked);
        _levelPackOffer = SpecialOfferLevelPackController.instance;
        _levelPackOffer.OnLevelPackPurchased += OnLevelPackPurchased;

        var isOfferWaiting = !SpecialOfferController.openedMenuOnStart || IsLevelOfferAvailable;
        if (isOfferWaiting && !GameModeController.isInMissionMode && !GameModeController.isInBaseMode)
            _specialOfferPanelUIMenu.Open();
        SetSpecialOffer(IsLevelOfferAvailable);
    }
}
