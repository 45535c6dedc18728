using Gameplay.GridSystemAdapter.Save.Data.Player;
using R3;
using Zentar.Nakama.Server;

namespace Grimhold.Base;

/// <summary>
/// A raid from the request to the result: takes the bet, restarts the scene into the opponent's base, counts orbs
/// against the clock, and brings the player home with what he has won.
/// </summary>
public sealed partial class BaseAttackController : SceneComponent
{
    [Authored] public TimerBehaviour _timer = null!;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly NakamaServer _server = null!;
    [Inject] private readonly BaseSyncHandler _syncHandler = null!;
    [Inject] private readonly BaseAttackViewController _viewController = null!;
    [Inject] private readonly BaseInvasionHandler _invasion = null!;
    [Inject] private readonly BaseAttackTracking _tracking = null!;
    [Inject] private readonly BaseBotReplacer _botReplacer = null!;

    private readonly CompositeDisposable _subscriptions = [];
    private int _brainPowerCollected;
    private int _brainPowerBooked;
    private BigInteger _brainPowerLast;

    static BaseAttackController() => Statics.OnReset(() =>
    {
        (OnBaseAttackWeaponChange, OnFinishInvasion) = (null, null);
        (PostponedCoffeeTime, _lastCoffeeTime) = (false, default);
    });

    public static event Action? OnBaseAttackWeaponChange;

    /// <summary>Raised once for each raid, with the milestones that were reached.</summary>
    public static event Action<int>? OnFinishInvasion;

    /// <summary>True from the request for a raid until its result has been closed.</summary>
    public static bool IsInvasionState => BaseInvasionHandler.instance?.Current is not null;

    public static BaseDefenceConfig Config => BaseDefence.Config;

    private static PlayerBaseDataContainer PlayerData => DataManager.Instance.Get<PlayerBaseDataContainer>();

    private static LootDataContainer Wallets => DataManager.Instance.Get<LootDataContainer>();

    /// <summary>Base mode without a fresh request means the player's own base.</summary>
    public static void HandleBaseMode() => BaseInvasionHandler.instance?.SetCurrent(null);

    /// <summary>The player's base as it is sent to the server, with his score as its rating.</summary>
    public static UserBaseData GetPlayerBase() =>
        BaseDataAdapter.ToBaseUserData(new PlayerBaseDataProvider(DataManager.Instance), PlayerData.Score);

    public static void UpdateBaseAttackWeapon() => OnBaseAttackWeaponChange?.Invoke();

    public UserBaseRankedData GetPlayer() => new()
    {
        UserBase = BaseDataAdapter.ToBaseUserData(new PlayerBaseDataProvider(DataManager.Instance), defenseRating: 3),
        UserId = _server.UserId,
        Rank = PlayerData.Rank,
    };

    protected override void OnStarted() => StartUp().Forget();

    protected override void OnUpdate() => _timer.Tick(Time.Delta);

    protected override void OnGone()
    {
        LootContainer.onLootChanged -= HandleLoot;
        _subscriptions.Dispose();

        // A raid that is decided cannot end a second time, so a restart before its result leads home.
        if (!_invasion.IsAttacking) _invasion.SetCurrent(null);
        if (!IsInvasionState) _tracking.Dispose();
    }

    private static void ChangeRating(int diff) => PlayerData.SetScore(uint.CreateSaturating(PlayerData.Score + diff));

    private static void HandleWeaponUpgrade()
    {
        UpdateBaseAttackWeapon();
        if (!GameModeController.isInBaseMode) return;

        var weapon = PlayerData.CurrentWeapon;
        WeaponSelector.instance.OnWeaponChanged(weapon, PlayerData.GetWeaponLevel(weapon), forceChange: true);
    }

    private async Task StartUp()
    {
        await Wait.Until(() => _uiManager.InitFinished, LifeToken);
        _viewController.Reset();
        _subscriptions.Add(_signalBus.Subscribe<BaseSignals.InvadeBaseRequestSignal>(HandleInvasionRequest));
        _subscriptions.Add(_signalBus.Subscribe<BaseSignals.BaseWeaponUpgradeFinishedSignal>(HandleWeaponUpgrade));

        // The clock and the screens wait for the loading cover to go.
        var isRaid = IsInvasionState;
        await Wait.Until(static () => !GameController.isOnLoading, LifeToken);
        if (isRaid) BeginRun();
        else GreetAtHome().Forget();

        UpdateBaseAttackWeapon();
    }

    private void HandleInvasionRequest(BaseSignals.InvadeBaseRequestSignal request)
    {
        // The restart of an earlier request is pending, and that one has taken the bet.
        if (GameController.isOnLoading) return;

        var target = request.Data;
        _uiManager.TryClose<IBaseAttackScreen>();
        _botReplacer.HandleInvasionBase(target);
        _invasion.CreateScoring(target.UserBase.PlayerScore);

        var price = _invasion.Scoring.Price;
        if (PlayerData.Score < price) Log.Warning("Not enough cells!");
        ChangeRating(-price);
        Wallets.RemoveLoot(LootType.BrainOrb, price, new(Placement.attack_bet));

        // The switch of mode clears the target, so it comes first.
        GameModeController.GoToBaseMode();
        _invasion.SetCurrent(target, price);
        _tracking.TrackInvasionStart(target);
        GameController.instance.Restart();
    }

    private void BeginRun()
    {
        _timer.SetSecondsTime(Config.InvasionDurationSeconds);
        _viewController.ShowInvasion(GetPlayer(), _timer, _invasion.Scoring.Milestones);
        _brainPowerLast = Wallets.GetLoot(LootType.BrainOrb);

        LootContainer.onLootChanged += HandleLoot;
        _subscriptions.Add(_signalBus.Subscribe<GameplaySignals.PlayerDiedSignal>(HandlePlayerDeath));
        _timer.OnOut += HandleTimerOut;
    }

    private void HandleLoot(LootContainerData loot)
    {
        if (loot.lootType != LootType.BrainOrb) return;

        _brainPowerCollected = int.CreateSaturating(_brainPowerCollected + loot.amount - _brainPowerLast);
        _brainPowerLast = loot.amount;
        _viewController.SetCollected(_brainPowerCollected);
        if (_brainPowerCollected >= _invasion.Scoring.Milestones[^1]) FinishInvasion(LifeToken).Forget();
    }

    // The tutorial's raid cannot be lost: it ends only at the last milestone.
    private void HandlePlayerDeath()
    {
        if (BaseTutorialSave.IsInGameTutorial()) _viewController.ShowDieHint();
        else FinishInvasion(LifeToken).Forget();
    }

    private void HandleTimerOut()
    {
        if (BaseTutorialSave.IsInGameTutorial()) _viewController.ShowTimeoutHint();
        else FinishInvasion(LifeToken).Forget();
    }

    private async Task FinishInvasion(CancellationToken token)
    {
        if (!_invasion.IsAttacking) return;

        var scoring = _invasion.Scoring;
        var rating = scoring.GetRating(_brainPowerCollected);
        Book(rating);
        Log.Guard(() => OnFinishInvasion?.Invoke(rating), this);
        BaseTutorialSave.HandleFinishInvasion();
        DataManager.Instance.SaveNow();

        await _viewController.ShowFinish(isWin: rating == scoring.Milestones.Length, isDead: _timer.IsRunning, token);

        // Orbs that the hero picked up during the finish still count, but the rating stays as it was.
        Book(rating);
        DataManager.Instance.SaveNow();
        _tracking.TrackInvasionEnd();
        TimeManager.Pause(this);

        // The report neither holds up the result nor ends with the scene.
        _syncHandler.SyncResult(_brainPowerBooked, rating, CancellationToken.None).Forget();
        await ScreenOwner.Vacancy(token);
        _viewController.ShowResult(_invasion.Current!.Stolen, scoring, GoHome);
    }

    /// <summary>
    /// Pays as soon as the outcome is known, since the window may be closed before the result is shown.
    /// </summary>
    private void Book(int rating)
    {
        _invasion.Finish(_brainPowerCollected, rating, _invasion.Scoring.Price);
        if (_brainPowerCollected <= _brainPowerBooked) return;

        ChangeRating(_brainPowerCollected - _brainPowerBooked);
        _brainPowerBooked = _brainPowerCollected;
    }

    private void GoHome()
    {
        if (IsGone) return;

        TimeManager.Unpause(this);
        GameModeController.GoToBaseMode();
        GameController.instance.Restart();
    }
}
