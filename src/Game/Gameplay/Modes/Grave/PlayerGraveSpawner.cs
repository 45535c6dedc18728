using Gameplay.ReviveLoot.Data.Save;

namespace Grimhold.Gameplay;

/// <summary>
/// Moves the fallen hero's materials into a grave, and opens its screen when he comes back to it. Where only lives
/// are counted, an empty grave marks the place at which he lost the last one.
/// </summary>
public sealed class PlayerGraveSpawner : SceneService<PlayerGraveSpawner>, IWorldProgress
{
    /// <summary>For so long after the loot is taken back the hero is invulnerable. A pause does not count.</summary>
    private const float ProtectionSeconds = 3;

    /// <summary>Real seconds until the grave is gone.</summary>
    private const float VanishSeconds = 1;

    private const float PauseAfterTooltip = 0.5f;
    private const float FloorSearchReach = 25;

    [Authored] public PlayerGrave _playerGrave = null!;

    /// <summary>Real seconds for which the bars go on showing the loss.</summary>
    [Authored] public float _lootDropDelay = 1.6f;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly LimitedLivesSystemController _livesSystemController = null!;

    private IDisposable? _claims;
    private UIIndicator? _graveIndicator;
    private bool _isVisited;

    public static bool ShouldDropLoots => ReviveLootController.IsEnabled;

    public static bool HasDropLootGrave =>
        ShouldDropLoots && Data.IsGraveActive && Data.GraveLevel == LevelController.instance.worldNum;

    public static bool AreLivesDepleted => !HeroStats.HasLife(GameModeController.currentGameMode);

    public static bool IsLifeDepletionEnabled => !ShouldDropLoots && HeroStats.CountsLives;

    /// <summary>A lack of lives does not bring back a loot grave that is gone or lies in another world.</summary>
    public static bool ShouldEnableGrave => ShouldDropLoots ? HasDropLootGrave : AreLivesDepleted;

    internal static ReviveLootData Data => DataManager.Instance.Get<ReviveLootData>();

    private static LootContainer Carried => PlayerLootCollector.instance.lootContainer;

    /// <summary>Whether this kind stays with the hero.</summary>
    public static bool IsDropLoot(LootType type) =>
        !LootUtility.LossesOf(type).HasFlag(SaveLoss.Death) || LootController.instance.IsQuestLoot(type);

    /// <summary>The part of the hero's first return that explains the grave.</summary>
    public IEnumerator<Wait> ExplainOnce()
    {
        // He may have fallen in a mission that was over before he came back, and has no grave then.
        if (!HasDropLootGrave || Data.IsTutorialShown) yield break;

        yield return ScreenOwner.Turn();
        var properties = new PlayerGraveTooltipPanelProperties(Data);
        yield return Wait.For(_uiManager.OpenAndWaitTillClosed<IPlayerGraveTooltipPanel>(LifeToken, properties));
        Data.IsTutorialShown = true;
        yield return Wait.Seconds(PauseAfterTooltip);
    }

    public void OnGraveTouched()
    {
        if (HasDropLootGrave && !PlayerHealth.instance.IsDown && !_isVisited) Visit().Forget();
    }

    /// <summary>The grave would lie behind doors that are closed again.</summary>
    public void ResetData() => EmptyGrave();

    protected override void OnStarted() => Run(Initialize());

    protected override void OnGone()
    {
        _claims?.Dispose();
        GameEventController.instance.Unregister(GameEvent.PlayerDeath, OnPlayerDeath);
        LevelController.OnLevelComplete -= EmptyGrave;
        _livesSystemController.LifeCountChanged -= OnLifeCountChanged;
        base.OnGone();
    }

    internal static void EmptyGrave()
    {
        Data.ResetGraveLoots();
        Data.IsGraveActive = false;
    }

    private IEnumerator<Wait> Initialize()
    {
        yield return Wait.Until(static () => LevelController.IsInitialized);

        // Also while graves are switched off: a later round has a world of the same number.
        LevelController.OnLevelComplete += EmptyGrave;
        if (ShouldDropLoots)
        {
            _claims = _signalBus.Subscribe<LostLootClaimedSignal>(OnLootClaimed);
            GameEventController.instance.Register(GameEvent.PlayerDeath, OnPlayerDeath);
        }
        else if (IsLifeDepletionEnabled)
        {
            _livesSystemController.LifeCountChanged += OnLifeCountChanged;
        }

        if (ShouldEnableGrave) ResetGrave(Data.GravePosition);
    }

    private void OnLifeCountChanged(GameMode mode, uint count)
    {
        if (mode != GameModeController.currentGameMode) return;

        if (count == 0) ResetGrave(HeroPlace());
        else _playerGrave.Toggle(false, containsLoot: false);
    }

    private void OnPlayerDeath(GameEvent gameEvent, float value)
    {
        // What a jump to another world has left behind is of no use in this one.
        if (!HasDropLootGrave) Data.ResetGraveLoots();

        ResetGrave(HeroPlace());
        foreach (var type in LootUtility.LootTypes)
        {
            if (!IsDropLoot(type) && WorldsController.instance.currentWorld!.HasLootOnLevel(type)) Bury(type);
        }

        DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    /// <summary>Wallet and grave change in the same call, so that no save ever holds the loot twice.</summary>
    private void Bury(LootType type)
    {
        var amount = Carried.GetContainerLootData(type).amount;
        if (amount <= 0) return;

        LootBarsController.instance?.ShowLoss(type, amount, _lootDropDelay);
        Data.AddGraveLoot(type, amount);
        Carried.WithdrawLoot(type, amount, new(Placement.revive_loot_graveyard));
    }

    /// <summary>On firm ground: a ferry's deck would leave the grave in the water.</summary>
    private Vector3 HeroPlace() =>
        NavSurface.TryNearest(Transform.Position, FloorSearchReach, out var floor) ? floor : Transform.Position;

    private void ResetGrave(Vector3 position)
    {
        _playerGrave.SetPosition(position);
        _playerGrave.Toggle(true, containsLoot: !IsLifeDepletionEnabled);
        Data.GravePosition = position;
        if (!ShouldDropLoots) return;

        (Data.IsGraveActive, Data.GraveLevel) = (true, LevelController.instance.worldNum);
        _graveIndicator ??=
            UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.ReviveLoot, _playerGrave.Transform);
        _graveIndicator.SetActive(true);
        _graveIndicator.FindBelow<PlayerGraveTutorialIndicator>(includeInactive: true)
            ?.Toggle(!Data.IsTutorialComplete);
    }

    private async Task Visit()
    {
        var chests = _playerGrave.graveInteraction;
        Haptics.Light();
        SetVisited(true);
        try
        {
            chests.InteractionSequence();
            await Wait.RealSeconds(chests.introDelay, LifeToken);
            await ScreenOwner.Vacancy(LifeToken);
            var properties = new PlayerGravePanelProperties(Data, Carried);
            await _uiManager.OpenAndWaitTillClosed<IPlayerGravePanel>(LifeToken, properties);
        }
        finally
        {
            SetVisited(false);
        }

        await Wait.RealSeconds(chests.outroDelay, LifeToken);
        chests.OutroSequence();
    }

    private void SetVisited(bool isVisited)
    {
        _isVisited = isVisited;
        if (isVisited)
        {
            TimeManager.Pause(this);
            InterstitialController.instance?.RegisterBlocker(this);
        }
        else
        {
            TimeManager.Unpause(this);
            InterstitialController.instance?.UnregisterBlocker(this);
        }
    }

    private void OnLootClaimed() => Run(SendOff());

    private IEnumerator<Wait> SendOff()
    {
        _graveIndicator?.SetActive(false);
        _playerGrave.CollectLoot();
        PlayerReviveController.instance.Shelter(true, this);
        After(ProtectionSeconds, this, static self => PlayerReviveController.instance.Shelter(false, self));

        yield return Wait.RealSeconds(VanishSeconds);
        if (!HasDropLootGrave) _playerGrave.Toggle(false, containsLoot: true);
    }
}
