/*
 * Runs the life economy of the enabled modes. Once the save data is ready, initialisation gives
 * new modes a full count, credits the time spent away and subscribes to the counts; after that,
 * Tick moves each mode between resting and refilling, with _refilling as the memory of which it
 * was in. Counts and refill windows are stored in Data, and listeners hear of changes through
 * LifeCountChanged. A new window is stored before the count changes, because listeners read the
 * remaining time as soon as they are told.
 */
using Gameplay.LimitedLivesSystem.Data.Save;
using R3;

namespace Grimhold.Gameplay;

/// <summary>Takes a life for each death, and gives one back for each period, also while the game is closed.</summary>
public sealed class LimitedLivesSystemController(ITimeProvider clock, INotificationHandler notifications)
    : IRequireInit, IInitializableAfterData, ITickable, IDisposable
{
    private static readonly AnalyticsPlacement Regeneration = new(Placement.life_regeneration);

    private readonly LifeReminders _reminders = new(clock, notifications);
    private readonly CompositeDisposable _subscriptions = [];

    /// <summary>The modes that were short of lives at the last check.</summary>
    private readonly HashSet<GameMode> _refilling = [];

    private GameMode[] _modes = [];

    /// <summary>Carries the mode and its new count.</summary>
    public event Action<GameMode, uint>? LifeCountChanged;

    public bool InitFinished { get; private set; }

    /// <summary>
    /// A negative setting becomes 0; then no mode can refill, and a new mode gets no stored count.
    /// </summary>
    public uint LifeCap => uint.CreateSaturating(Config.LifeCountCap);

    /// <summary>Seconds for one life.</summary>
    public int RefillCooldown => Math.Max(1, Config.LifeRecoverDurationInSeconds);

    public TimeSpan RefillCooldownSpan => TimeSpan.FromSeconds(RefillCooldown);

    internal static LimitedLivesSystemConfiguration Config =>
        ConfigManager.Instance.Get<LimitedLivesSystemConfiguration>();

    internal static LimitedLivesSystemDataContainer Data => DataManager.Instance.Get<LimitedLivesSystemDataContainer>();

    private static GameMode CurrentMode => GameModeController.currentGameMode;

    private long Now => clock.UtcNow.ToUnixTimeSeconds();

    public bool IsActiveForMode(GameMode mode) => Config.IsModeEnabled(mode);

    public bool IsActiveForCurrentMode() => IsActiveForMode(CurrentMode);

    /// <summary>
    /// Also 0 for a mode in which lives do not count, so check IsActiveForMode before reading 0 as
    /// "out of lives".
    /// </summary>
    public uint GetTotalLives(GameMode mode) => IsActiveForMode(mode) ? Data.GetRemainingLife(mode) : 0;

    public uint GetTotalLivesForActiveMode() => GetTotalLives(CurrentMode);

    public bool CanRefill(GameMode mode) => IsActiveForMode(mode) && GetTotalLives(mode) < LifeCap;

    public bool CanRefillForActiveGameMode() => CanRefill(CurrentMode);

    /// <summary>Whether a life is on its way, and how many seconds it still takes.</summary>
    public bool TryGetRemainingDuration(GameMode mode, out double seconds) =>
        Data.TryGetRemainingDuration(mode, out seconds) && CanRefill(mode);

    /// <summary>
    /// A false result can still leave a positive number in seconds: the refill that reaches the cap
    /// starts a window too, and CanRefill then rejects it.
    /// </summary>
    public bool TryGetRemainingDurationForActiveGameMode(out double seconds) =>
        TryGetRemainingDuration(CurrentMode, out seconds);

    public void OnInitFinishedFor(DataManager source)
    {
        // Chosen once. Tick keeps to this list, while IsActiveForMode reads the configuration on
        // each call.
        _modes = [.. Enum.GetValues<GameMode>().Where(IsActiveForMode)];
        foreach (var mode in _modes)
        {
            if (!Data.IsDataExist(mode)) Data.SetLife(mode, LifeCap);
            // Comes before the subscription, so the first count that listeners receive already
            // includes the lives earned while away.
            CheckForOfflineRefills(mode);
            // Marks the mode as refilling even if it is full. The first Tick then sends a full
            // mode through Rest, which cancels a leftover "full lives" reminder, and a short one
            // straight to the cooldown check.
            _refilling.Add(mode);
            _subscriptions.Add(
                Data.GetRemainingLifeReactive(mode).Subscribe(count => LifeCountChanged?.Invoke(mode, count)));
        }

        if (_modes.Length > 0) GameEventController.instance.Register(GameEvent.PlayerDeath, OnPlayerDied);
        RemindOfAll();
        // Reminder texts are looked up when a reminder is scheduled, so a new language means
        // scheduling them again.
        Localization.languageChanged += RemindOfAll;
        InitFinished = true;
    }

    public void Tick()
    {
        foreach (var mode in _modes)
        {
            // A mode that has just dropped below the cap spends this tick in StartRefill; its
            // cooldown is checked from the next tick on.
            if (!CanRefill(mode)) Rest(mode);
            else if (_refilling.Add(mode)) StartRefill(mode);
            else if (!Data.IsInCooldown(mode)) Refill(mode);
        }
    }

    public void Dispose()
    {
        // With no modes left, a late Tick does nothing.
        _modes = [];
        _subscriptions.Dispose();
        Localization.languageChanged -= RemindOfAll;
        GameEventController.instance.Unregister(GameEvent.PlayerDeath, OnPlayerDied);
    }

    /// <summary>A window of so many seconds from now.</summary>
    internal EventDurationSaveData WindowOf(int seconds) => new(Now, Now + seconds);

    /// <summary>The period that was running is not counted, unless no whole one has followed it.</summary>
    private void CheckForOfflineRefills(GameMode mode)
    {
        if (!CanRefill(mode)) return;

        var end = EnsureWindow(mode).EndSeconds;
        if (end >= Now) return;

        // With a period of 3600 s and a window that ended 5000 s ago, gross is about 1.39 and net
        // is 1. The new window starts 3600 s after the old end, so it has 2200 s left to run. If
        // net is 0, the expired window stays and the first Tick gives the life.
        var gross = (double)(Now - end) / RefillCooldown;
        var net = uint.CreateSaturating(gross);
        Log.Info($"Gross refill: {gross} | Net Refill: {net}");
        if (net == 0) return;

        var start = end + (long)net * RefillCooldown;
        // At least 1, because CanRefill held above; the refill therefore stops at the cap however
        // long the player was away.
        var room = LifeCap - GetTotalLives(mode);
        Data.AddLifeAsRefill(mode, new(start, start + RefillCooldown), Regeneration, Math.Min(room, net));
    }

    private void Rest(GameMode mode)
    {
        // Remove succeeds only on the first tick after the mode fills up, so the log and the
        // cancelling do not repeat every tick.
        if (!_refilling.Remove(mode)) return;

        Log.Info($"Cant refill for {mode}, waiting for life count to drop.");
        _reminders.AbortFullLifeNotification(mode);
    }

    private void StartRefill(GameMode mode)
    {
        Data.TryGetRemainingDuration(mode, out var seconds);
        Log.Info($"Refill starts for {mode} with {seconds} sec cooldown");
        EnsureWindow(mode);
    }

    private void Refill(GameMode mode)
    {
        Log.Info($"Refilled one life for {mode}!");
        // The next period counts from now, not from the end of the old window.
        Data.AddLifeAsRefill(mode, WindowOf(RefillCooldown), Regeneration);
    }

    private EventDurationSaveData EnsureWindow(GameMode mode)
    {
        // A stored window is returned even if it has run out, so callers that need a running one
        // must check its end. The reminders for single lives are scheduled only when no window was
        // stored.
        if (Data.TryGetRefillData(mode, out var stored)) return stored;

        var window = WindowOf(RefillCooldown);
        Data.RestartRefillCooldown(mode, window);
        _reminders.ScheduleAll(mode, GetTotalLives(mode), LifeCap, window);
        return window;
    }

    private void OnPlayerDied(GameEvent gameEvent, float value)
    {
        // These two missions deal with a death themselves.
        if (!IsActiveForCurrentMode() || GameModeController.isInMissionDM || GameModeController.isInMissionBossAttack)
            return;

        // The window first: an old one that has run out would give the life straight back.
        var mode = CurrentMode;
        // Only the step from the cap to one below starts a new window. With a cap of 5, going from
        // 5 to 4 restarts it, going from 4 to 3 keeps the running one, and going from 6 to 5 needs
        // none.
        if (GetTotalLives(mode) == LifeCap) Data.RestartRefillCooldown(mode, WindowOf(RefillCooldown));
        Data.RemoveLife(mode, 1, new(Placement.player_death));
        if (GetTotalLives(mode) == 0) ZKAnalytics.TrackZeroLives();
        DataManager.Instance.SaveNextFrame(localOnly: true);
        RemindOfFullLives(mode);
    }

    private void RemindOfAll() => Array.ForEach(_modes, RemindOfFullLives);

    private void RemindOfFullLives(GameMode mode)
    {
        if (!CanRefill(mode)) return;

        // CanRefill guarantees a missing life, so this unsigned subtraction cannot wrap. With 3 of
        // 5 lives, further is 1; if the window has 1200 s left and a period is 3600 s, the
        // reminder is due in 4800 s.
        var further = LifeCap - GetTotalLives(mode) - 1;
        _reminders.ScheduleFullLivesNotification(
            mode, EnsureWindow(mode).RemainingDuration(clock) + RefillCooldownSpan * further);
    }
}
