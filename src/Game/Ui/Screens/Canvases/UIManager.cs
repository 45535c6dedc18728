/*
 * Gives static access to the canvases wired into one scene component, and ties the loot panel to
 * that component's life. Each static property goes through instance, which finds the component on
 * demand, so callers need not wait for OnWake. OnStarted opens the loot panel through the injected
 * Management.UIManager, a different class of the same name, and OnGone closes it again.
 */
namespace UI.Legacy;

/// <summary>
/// Knows the canvases of the core scene; some are absent until their menu is first built. Screens belong to
/// <see cref="Management.UIManager"/>.
/// </summary>
public sealed class UIManager : SceneComponent
{
    private static UIManager? _instance;

    [Authored] internal CanvasMain _canvasMain = null!;
    [Authored] internal CanvasTop _canvasTop = null!;
    [Authored] internal CanvasSettings _settings = null!;
    [Authored] internal ShopUICanvas? _shop;
    [Authored] internal CanvasWaveSpawner? _waveSpawner;
    [Authored] internal CanvasWeaponSelect? _weaponSelect;
    [Authored] internal CanvasHelperCollect? _helperCollect;
    [Authored] internal CanvasChestCollect? _chestCollect;
    [Authored] internal CanvasRevive? _revive;
    [Authored] internal CanvasProtectorResults? _protectorResults;
    [Authored] internal CanvasMissions? _missions;
    [Authored] internal CanvasPrestige? _prestige;
    [Authored] internal CanvasSpecialOffer? _specialOfferAlternate;
    [Authored] internal CanvasSpecialOfferLevelPack? _specialOfferLevelPackAlternate;
    [Authored] internal DisableAdsPopup? _disableAdsPopup;
    [Authored] internal CanvasMissionProtector? _missionProtector;
    [Authored] internal CanvasMissionTimer? _missionTimer;
    [Authored] internal Rect? _baseButtonRect;
    [Authored] internal Rect? _baseButtonAlternateRect;
    [Authored] internal SceneObject? _canvasFever;
    [Authored] internal SceneObject? _cheatMenu;

    [Inject] private readonly Management.UIManager _uiManager = null!;

    /// <summary>
    /// Keeps the cached component while it is alive, otherwise searches the scenes and caches the
    /// result. After a scene change the dead reference is thus replaced on the next read. If the
    /// search finds nothing, null is stored and the next read searches again.
    /// </summary>
    public static UIManager? instance => _instance = _instance.IfAlive() ?? Scenes.Find<UIManager>();

    /// <summary>
    /// The three canvases read with "instance!" are required: without a UIManager in a scene they
    /// throw. The others use "instance?" and give null, so their callers must check.
    /// </summary>
    public static CanvasMain canvasMain => instance!._canvasMain;

    public static CanvasTop canvasTop => instance!._canvasTop;

    public static CanvasSettings settings => instance!._settings;

    public static ShopUICanvas? shop => instance?._shop;

    public static CanvasWaveSpawner? waveSpawner => instance?._waveSpawner;

    public static CanvasWeaponSelect? weaponSelect => instance?._weaponSelect;

    public static CanvasHelperCollect? helperCollect => instance?._helperCollect;

    public static CanvasChestCollect? chestCollect => instance?._chestCollect;

    public static CanvasRevive? revive => instance?._revive;

    public static CanvasProtectorResults? protectorResults => instance?._protectorResults;

    public static CanvasMissions? missions => instance?._missions;

    public static CanvasPrestige? prestige => instance?._prestige;

    public static CanvasSpecialOffer? specialOffer => instance?._specialOfferAlternate;

    public static CanvasSpecialOfferLevelPack? specialOfferLevelPack => instance?._specialOfferLevelPackAlternate;

    public static DisableAdsPopup? disableAdsPopup => instance?._disableAdsPopup;

    public static CanvasMissionProtector? missionProtector => instance?._missionProtector;

    public static CanvasMissionTimer? missionTimer => instance?._missionTimer;

    /// <summary>
    /// The choice is made on each read from the hub configuration, which must therefore be
    /// available even when no UIManager exists.
    /// </summary>
    public static Rect? BaseButtonRect =>
        CanvasMain.UsesAlternateLayout ? instance?._baseButtonAlternateRect : instance?._baseButtonRect;

    public static SceneObject? CanvasFever => instance?._canvasFever;

    public static SceneObject? CheatMenu => instance?._cheatMenu;

    protected override void OnWake() => _instance = this;

    protected override void OnStarted() => Run(OpenLootPanel());

    protected override void OnGone() => _uiManager.TryClose<ILootInventoryPanel>();

    /// <summary>
    /// Waits because OnStarted can run before the screen manager has finished its own
    /// initialisation.
    /// </summary>
    private IEnumerator<Wait> OpenLootPanel()
    {
        yield return Wait.Until(() => _uiManager.InitFinished);
        _uiManager.TryOpen<ILootInventoryPanel>();
    }
}
