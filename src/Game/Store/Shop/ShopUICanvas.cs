namespace Grimhold.Store;

/// <summary>The pages of the shop.</summary>
public enum ShopSubMenu
{
    Store = 0,
    Skin = 1,
    Resource = 2,
    Inventory = 3,
    Base = 4,
}

/// <summary>A page and its tab.</summary>
public sealed record ShopMenuData(ShopSubMenu type, ShopMenu shopMenu, ShopMenuSwitchButton shopMenuSwitchButton);

/// <summary>
/// The shop's menu. Its pages are built when they are first needed, so they are only views: what is sold, and what has
/// been bought, is kept by controllers of the scene.
/// </summary>
public sealed class ShopUICanvas : SceneComponent
{
    [Authored] public UIMenu uiMenu = null!;

    /// <summary>Empty until the menu is built.</summary>
    [Authored] public List<ShopMenuData> _shopSubMenus = [];

    /// <summary>
    /// Parts that switch themselves off when they do not apply. Each opening lets them decide again, and so does VIP.
    /// </summary>
    [Authored] public List<SceneObject> conditionalParts = [];

    [Authored] internal ShopLootBoxCard _originalLootboxCard = null!, _skipItsAlternativeLootboxCard = null!;

    /// <summary>Holds all that is for sale, but neither the tabs nor the way out.</summary>
    [Authored] public Group Pages = null!;

    [Inject] private readonly UIFrame _uiFrame = null!;

    private readonly Dictionary<ShopSubMenu, Func<bool>> _notices = [];
    private float? _requestedScrollViewUpdate;

    static ShopUICanvas() => Statics.OnReset(() => OnOpen = OnClose = null);

    public static event Action? OnOpen;
    public static event Action? OnClose;

    public bool IsActive { get; private set; }

    public ShopMenuData? currSubShopMenu { get; private set; }

    /// <summary>The first loot box on the store page, where the boxes lie in a game without skip-its.</summary>
    public ShopLootBoxCard OriginalLootboxCard => With(ShopSubMenu.Store)._originalLootboxCard;

    /// <summary>The first loot box on the base page.</summary>
    public ShopLootBoxCard SkipItsAlternativeLootboxCard => With(ShopSubMenu.Base)._skipItsAlternativeLootboxCard;

    /// <summary>Whether a page has something to take for free.</summary>
    public bool HasNotice(ShopSubMenu page) => _notices.GetValueOrDefault(page)?.Invoke() == true;

    /// <param name="isLit">Asked in every frame of the open shop, so it must not allocate.</param>
    public void SetNotice(ShopSubMenu page, Func<bool> isLit) => _notices[page] = isLit;

    /// <param name="isOver">Shows it at once, over the menus and screens that are open now.</param>
    public void OpenUI(bool isOver)
    {
        if (currSubShopMenu is null) EnableMenu(ShopSubMenu.Store);
        ReviewParts();

        IsActive = true;
        Log.GuardEach(OnOpen);
        uiMenu.Open(isOver);
        Pages.Interactable = !isOver;
        if (!isOver) return;

        StopRoutines();
        Run(SellOnceRead());
        BehindShop.SendOpenScreens(_uiFrame, Require<Canvas>());
    }

    public void CloseUI()
    {
        IsActive = false;
        Log.GuardEach(OnClose);
        uiMenu.CloseFast();
        Object.SetActive(false);
    }

    public void EnableMenu(ShopSubMenu type)
    {
        uiMenu.Build();
        (currSubShopMenu, _requestedScrollViewUpdate) = (null, null);
        foreach (var page in _shopSubMenus)
        {
            if (page.type == type) page.shopMenu.Build();
            page.shopMenu.SetActive(page.type == type);
            page.shopMenuSwitchButton.SetActiveButton(page.type == type);
            if (page.type == type) currSubShopMenu = page;
        }
    }

    /// <summary>Scrolls the current page in the next frame: 1 is the top, 0 the bottom.</summary>
    public void SetMenuScrollValue(float value)
    {
        if (currSubShopMenu is not null) _requestedScrollViewUpdate = value;
    }

    public void CollectFreeGems() => ShopAdGemsController.instance.Collect();

    protected override void OnEnabled()
    {
        IsActive = true;
        AdsController.onVIPEnabled += ReviewParts;
        AdsController.onVIPDisabled += ReviewParts;
    }

    protected override void OnUpdate()
    {
        // One hidden page a frame, or the shop would open with a pause.
        _shopSubMenus.Find(static page => !page.shopMenu.IsBuilt)?.shopMenu.Build();
        foreach (var page in _shopSubMenus)
            page.shopMenuSwitchButton.SetActiveNotific(page.shopMenu.IsBuilt && HasNotice(page.type));

        if (_requestedScrollViewUpdate is not { } position) return;
        currSubShopMenu?.shopMenu.scrollRect.VerticalPosition = position;
        _requestedScrollViewUpdate = null;
    }

    protected override void OnDisabled()
    {
        IsActive = false;
        AdsController.onVIPEnabled -= ReviewParts;
        AdsController.onVIPDisabled -= ReviewParts;
        BehindShop.ReleaseScreens(_uiFrame);
    }

    /// <summary>
    /// For a moment nothing is sold, since the next tap was most likely meant for the price that has led here.
    /// </summary>
    private IEnumerator<Wait> SellOnceRead()
    {
        yield return Wait.For(UIScreenBase.Reading());
        Pages.Interactable = true;
    }

    private void ReviewParts()
    {
        foreach (var part in conditionalParts)
        {
            part.SetActive(false);
            part.SetActive(true);
        }
    }

    private ShopUICanvas With(ShopSubMenu type)
    {
        uiMenu.Build();
        foreach (var page in _shopSubMenus)
        {
            if (page.type == type) page.shopMenu.Build();
        }

        return this;
    }
}
