namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>
/// Opens the panel of offers on a click. Its button is hidden until the shop has made its list of level packs. The
/// panel is also the level pack's menu, and as that it opens by itself after loading.
/// </summary>
public sealed class SpecialOfferHubButton : SceneComponent
{
    /// <summary>The button's place on the heads-up display.</summary>
    [Authored] public SceneObject _entry = null!;

    [Authored] public UIMenu _specialOfferPanelUIMenu = null!;

    /// <summary>The part of the panel that shows the level pack. It is set when the panel is built.</summary>
    [Authored] public SceneObject _levelPackOfferPanelObject = null!;

    private static SpecialOfferLevelPackController Packs => SpecialOfferLevelPackController.instance;

    /// <summary>Shows or hides the level pack.</summary>
    public void SetSpecialOffer(bool state)
    {
        _specialOfferPanelUIMenu.Build();
        _levelPackOfferPanelObject.SetActive(state);
        if (state) SpecialOfferLevelPackMenuController.instance.OpenMenu();
        else SpecialOfferLevelPackMenuController.instance.CloseMenu();
    }

    public void OnSpecialOfferHubClicked()
    {
        SetSpecialOffer(Packs.isLevelOfferAvailable);
        _specialOfferPanelUIMenu.Open();
    }

    public void OnSpecialOfferHubCloseClicked() => _specialOfferPanelUIMenu.Close();

    public void OnLevelPackPurchased() => SetSpecialOffer(false);

    protected override void OnStarted() => Run(StartWhenReady());

    private IEnumerator<Wait> StartWhenReady()
    {
        yield return Wait.Until(static () => ShopSpecialOfferLevelController.instance.OfferListGenerated);
        _entry.SetActive(true);
        Packs.OnLevelPackPurchased += OnLevelPackPurchased;
    }
}
