namespace Grimhold.Store;

// The offer opens by itself once in each run of the program, and other screens wait for that.
public sealed partial class SpecialOfferController
{
    private const float OpeningDelay = 1;

    [Inject] private readonly UIManager _uiManager = null!;

    static SpecialOfferController() => Statics.OnNewRun(() => openedMenuOnStart = false);

    /// <summary>Whether the offer has opened by itself in this run of the program.</summary>
    public static bool openedMenuOnStart { get; internal set; }

    /// <summary>No offer opens by itself in a mission or at the base.</summary>
    public static bool MayOpenByItself =>
        Config.OpensByItself && !GameModeController.isInMissionMode && !GameModeController.isInBaseMode;

    /// <summary>The offer of the start is still to come, or some offer is on the screen.</summary>
    public static bool IsStartOfferPending =>
        instance is { } offers && ((MayOpenByItself && !openedMenuOnStart) || offers.IsAnOfferShown);

    private bool IsAnOfferShown => IsShown(UI.Legacy.UIManager.specialOffer)
        || IsShown(UI.Legacy.UIManager.specialOfferLevelPack) || _uiManager.IsOpen<ISkinsOfferScreen>();

    public static async Task WaitForStartOffers() => await Wait.While(static () => IsStartOfferPending);

    /// <summary>A menu that is waiting for its turn counts too.</summary>
    private static bool IsShown(SceneComponent? canvas) =>
        canvas?.Get<UIMenu>() is { isActive: true } or { state: UIMenu.State.Open };

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(() => _skinsOffer.IsInited);
        UpdateTimerLength();
        lifetimeTimer.Enabled = true;

        yield return Wait.While(static () => GameController.isOnLoading);
        yield return Wait.RealSeconds(OpeningDelay);
        yield return ScreenOwner.Turn();
        if (openedMenuOnStart || !MayOpenByItself) yield break;

        openedMenuOnStart = true;
        OpenMenu();
    }
}
