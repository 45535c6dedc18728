/*
 * Runs the last stretch of the tutorial as a chain of stages whose progress is saved, so that a
 * restart resumes at the stage reached. Stage methods switch on pads and arrows, wait for screens
 * to open and guide single presses through TapOn, which returns once the hand's button fires its
 * signal. The stage method then calls the real control's action itself. Pads are off at the start
 * and come back on after completion, and the grid's area is controlled by signal because the grid
 * may become ready later than this step.
 */
using static Grimhold.Base.TutorialHandButton;

namespace Grimhold.Base;

/// <summary>
/// Walks through the rest of the base: a loot box, the first unit, and free upgrades of base, unit and weapon. The hand
/// is a button over the real control, and the step does what that control would. Each stage is saved when it begins.
/// </summary>
public sealed class TutorialStep3 : TutorialStepBase
{
    /// <summary>The level that the tutorial gives away.</summary>
    private const int FreeLevel = 2;

    /// <summary>From the middle of the window to a tile of the grid in the editor, in canvas units.</summary>
    private static readonly Vector2 MiddleToTile = new(-124, -260);

    [Authored] public CameraFocuser _tutorialFocuser = null!;
    [Authored] public ActionArea _shopActionArea = null!;

    /// <summary>The pads, which are switched off until the tutorial leads there.</summary>
    [Authored] public SceneObject _attackArea = null!, _shopArea = null!;

    /// <summary>This pad lies on the way from the depot to the grid, and stays off until the end.</summary>
    [Authored] public SceneObject _workshopArea = null!;

    [Authored] public SceneObject _shopEnterArrow = null!, _defenceEnterArrow = null!, _attackEnterArrow = null!;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly BaseLootboxRoom _baseLootBoxRoom = null!;

    /// <summary>
    /// Replays the wanted state of the grid's area whenever the grid reports that it is ready,
    /// since a toggle fired before that may have had no receiver.
    /// </summary>
    private IDisposable? _gridStarts;
    private bool _isDefenseAreaEnabled;

    /// <summary>
    /// These numbers are saved, so changing them would send a returning player to another stage.
    /// The highest must stay equal to the LastStage to which BaseTutorialSave clamps.
    /// </summary>
    private enum Stage
    {
        LootBox = 0,
        Placement = 1,
        DefenceUpgrades = 2,
        WeaponUpgrade = 3,
        Final = 4,
    }

    private static Stage Reached
    {
        get => (Stage)BaseTutorialSave.GetLastTutorialInternalIndex();
        set => BaseTutorialSave.SetLastTutorialInternalIndex((int)value);
    }

    protected override async Task ProcessTutorialStepInternal()
    {
        SetPads(isOn: false);
        _gridStarts = _signalBus.Subscribe<T3InitializeGridSignal>(() => SetGridArea(_isDefenseAreaEnabled));
        await WhenScreenIsFree();

        // Separate checks rather than a switch, because each stage moves Reached on and the next
        // check reads it anew. With 2 saved, the first two are skipped, UpgradeDefence sets 3, and
        // UpgradeWeapon follows. With 4 saved, only the final panel is left.
        if (Reached == Stage.LootBox) await OpenLootBox();
        if (Reached == Stage.Placement) await PlaceUnit();
        if (Reached == Stage.DefenceUpgrades) await UpgradeDefence();
        if (Reached == Stage.WeaponUpgrade) await UpgradeWeapon();

        await Explain<IT6FinalPanel>();
        // A player who resumes at the final stage may not have this screen open, so the return
        // from its upgrades is conditional.
        if (_uiManager.IsOpen<IBaseAttackScreen>()) _uiManager.GetScreen<IBaseAttackScreen>()!.ShowAttack();
        CompleteTutorial();
        SetPads(isOn: true);
        _gridStarts.Dispose();
    }

    protected override void OnGone()
    {
        // Covers a scene that ends in mid-step, before the dispose at the end of the sequence is
        // reached.
        _gridStarts?.Dispose();
        base.OnGone();
    }

    private async Task OpenLootBox()
    {
        var owner = TakeScreen();
        PlayerController.instance.Toggle(false);
        await Wait.RealSeconds(1, Token);
        _tutorialFocuser.BeginFocus();
        await Wait.RealSeconds(2, Token);
        await Explain<IT3BaseUpgradePanel>();
        _tutorialFocuser.StopFocus();
        Object.Remove(owner);
        PlayerController.instance.Toggle(true);

        _shopEnterArrow.SetActive(true);
        _shopArea.SetActive(true);
        await WhenRaised(_shopActionArea.onFillComplete);
        await Explain<IT4LootBoxIntroPanel>();

        var card = _baseLootBoxRoom.GetFirstCard();
        card.SetPurchaseButtonsState(false);
        card.FreeButtonRect.Object.SetActive(true);
        await TapOn(() => card.FreeButtonRect, delay: 0.1f);
        card.SetPurchaseButtonsState(true);
        CloseHand();
        card.FreeButtonClicked();
        // Saved directly after the claim, with no wait between, so a restart continues with the
        // placement instead of offering the box again.
        Reached = Stage.Placement;

        var shop = UI.Legacy.UIManager.shop!;
        // Two waits, because the cards need not be open yet: without the first, the second would
        // pass at once and close the shop too early. A player who closes the shop himself ends
        // both.
        await Wait.Until(() => _uiManager.IsOpen<IRewardCardsView>() || !shop.IsActive, Token);
        await Wait.While(() => _uiManager.IsOpen<IRewardCardsView>() && shop.IsActive, Token);
        if (shop.IsActive) shop.CloseUI();
        _shopEnterArrow.SetActive(false);
        _shopArea.SetActive(false);
    }

    private async Task PlaceUnit()
    {
        // Needed on a resume too, as SetPads has just switched the grid's area off.
        LeadToGrid(true);
        await Explain<IT4PlaceUnitsPanel>();
        var editor = await WhenOpen<IBaseDefenceGridEditPanel>();
        if (!BaseDefence.Config.UnifiedGridMode)
        {
            await TapOn(() => editor.EditModeRect, FromAbove);
            editor.ActivateEditMode();
        }

        // Locks both ways out of the editor until a unit has been placed.
        editor.BackButton.Interactable = editor.ExitButton.Interactable = false;
        try
        {
            await FollowPlacement();
        }
        finally
        {
            // The editor outlives a scene that ends here.
            editor.BackButton.Interactable = editor.ExitButton.Interactable = true;
        }
    }

    /// <summary>The player uses the editor's own controls, and the hand only shows where.</summary>
    private async Task FollowPlacement()
    {
        // Blocks presses while the menu settles, then lets them through, the hand included, so
        // that the player can handle the card and the grid himself.
        var panel = BlockScreen();
        await Wait.RealSeconds(0.5f, Token);
        var menu = _uiManager.GetScreen<IObjectMenuScreen>()!;
        var card = menu.ObjectLayout.FindBelow<ObjectPreviewView>()!.Object.Rect;
        panel.Toggle(false);
        panel.ToggleRaycaster(false);
        Point(null);

        menu.OnSelectionChanged += Point;
        GridObjectPlacementHandler.OnObjectPlaced += Advance;
        try
        {
            // Advance saves the next stage when an object is placed, and that saved value is what
            // ends this wait.
            await Wait.Until(static () => Reached > Stage.Placement, Token);
        }
        finally
        {
            menu.OnSelectionChanged -= Point;
            GridObjectPlacementHandler.OnObjectPlaced -= Advance;
        }

        void Point(string? selected)
        {
            // With nothing selected the hand points at the first card; after a selection it points
            // from the middle of its parent towards a tile.
            var hand = panel.TutorialClick;
            if (selected is null) hand.PointAt(card, FromRight);
            else hand.PointAt(hand.rect.ParentRect!, FromBelow, MiddleToTile);
        }

        static void Advance() => Reached = Stage.DefenceUpgrades;
    }

    private async Task UpgradeDefence()
    {
        LeadToGrid(true);
        await LeadToUpgrades();
        var screen = await WhenOpen<IBaseUpgradeScreen>();
        TutorialController.ShowBrainHand(false);

        await TapOn(() => screen.BaseUpgradeButtonRect, FromAbove, delay: 0.25f);
        // Saved at the first tap, before the upgrade is requested. A restart from here on resumes
        // at the weapon and does not repeat the steps below.
        Reached = Stage.WeaponUpgrade;
        Give<TutorialFreeBaseUpgradeSignal>(BaseDefence.BaseStation);
        await TapOn(() => screen.BaseUpgradeButtonRect, FromAbove, delay: 0.1f);
        // The same button is pressed twice, but Give drops this second press if the first has
        // already brought the level to 2.
        Give<TutorialFreeBaseUpgradeSignal>(BaseDefence.BaseStation);

        await TapOn(() => screen.UnitsButtonRect, FromAbove, delay: 0.25f);
        screen.ShowUnits();
        await TapOn(() => screen.ObstacleUpgradeButtonRect, delay: 0.5f);
        Give<TutorialFreeUnitUpgradeSignal>(BaseDefence.StarterUnit);
        await TapOn(() => screen.ObstacleUpgradeButtonRect, delay: 0.1f);
        Give<TutorialFreeUnitUpgradeSignal>(BaseDefence.StarterUnit);

        CloseHand();
        _uiManager.TryClose<IBaseUpgradeScreen>();
        _uiManager.TryClose<IBaseDefenceGridEditPanel>();
        await Explain<IT5AttackAgainPanel>();
        LeadToGrid(false);
    }

    /// <summary>Through the editor: by its own button if it is unified, otherwise by the brain button.</summary>
    private async Task LeadToUpgrades()
    {
        var editor = await WhenOpen<IBaseDefenceGridEditPanel>();
        if (BaseDefence.Config.UnifiedGridMode)
        {
            await TapOn(() => editor.UpgradesRect, FromLeft);
            editor.OpenUpgrades();
            return;
        }

        if (editor.BackButton.Object.IsActive)
        {
            await TapOn(() => editor.BackButton.Rect, FromRight);
            editor.OnBackButtonTapped();
        }

        // The brain button lies outside the hand's panel, which would block it. UpgradeDefence
        // then waits for the upgrade screen to open.
        CloseHand();
        TutorialController.ShowBrainHand(true);
    }

    private async Task UpgradeWeapon()
    {
        _attackArea.SetActive(true);
        _attackEnterArrow.SetActive(true);
        var screen = await WhenOpen<IBaseAttackScreen>();
        _attackEnterArrow.SetActive(false);

        await TapOn(() => screen.UpgradesButtonRect, FromAbove, delay: 0.5f);
        screen.ShowPlayer();
        await TapOn(() => screen.UpgradesRect.GetFirstWeaponUpgradeRect, delay: 0.1f);
        // From here a restart goes straight to the final panel.
        Reached = Stage.Final;
        Give<TutorialFreeWeaponUpgradeSignal>(nameof(WeaponType.Gun));
        CloseHand();
        await Explain<IT5PistolUpgradePanel>();

        await TapOn(() => screen.UpgradesRect.GetFirstWeaponUpgradeRect);
        Give<TutorialFreeWeaponUpgradeSignal>(nameof(WeaponType.Gun));
        _signalBus.Fire(new BaseSignals.BaseWeaponChangedSignal());
        CloseHand();
    }

    /// <summary>Presses an upgrade button, unless the free level is reached: the next level is not free.</summary>
    private void Give<TSignal>(string targetId) where TSignal : class, new()
    {
        if (BaseUpgradeHandler.GetLevel(targetId) < FreeLevel) _signalBus.Fire(new TSignal());
    }

    /// <summary>Blocks the screen, and waits for a tap on the hand. The target is asked for after the delay.</summary>
    private async Task TapOn(Func<Rect> target, int hand = FromBelow, float delay = 0)
    {
        var panel = BlockScreen();
        await Wait.RealSeconds(delay, Token);
        panel.TutorialClick.PointAt(target(), hand);
        // The panel stays open and blocking after the tap, so consecutive taps leave no gap for
        // other presses. The caller has to use CloseHand before the player may act freely.
        await _signalBus.Next<T3HandClickSignal>(Token);
    }

    private ITutorialHandPanel BlockScreen()
    {
        var panel = Open<ITutorialHandPanel>();
        panel.ToggleRaycaster(true);
        panel.Toggle(true);
        // Hides the hand left at the previous target until PointAt shows it at the new one.
        panel.TutorialClick.Object.SetActive(false);
        return panel;
    }

    private void CloseHand() => _uiManager.TryClose<ITutorialHandPanel>();

    private void LeadToGrid(bool isLeading)
    {
        _defenceEnterArrow.SetActive(isLeading);
        SetGridArea(isLeading);
    }

    private void SetPads(bool isOn)
    {
        _attackArea.SetActive(isOn);
        _shopArea.SetActive(isOn);
        _workshopArea.SetActive(isOn);
        SetGridArea(isOn);
    }

    private void SetGridArea(bool isOn)
    {
        // Remembered before firing, so that a grid which starts later receives the latest state.
        _isDefenseAreaEnabled = isOn;
        _signalBus.Fire(new T3ToggleGridAreaSignal(isOn));
    }
}
