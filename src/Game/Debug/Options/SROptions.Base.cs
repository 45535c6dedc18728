/*
 * Offers the player's base and its attacks on the debug panel. The members reach the saved data
 * through OwnBase and Attacks, which are looked up at each use and may be null; readers then show
 * zero or false, and most actions do nothing. Locking and unlocking go through SetUnlocked, and
 * both ways of starting a defence at once go through BeginNow.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string BaseCategory = "Base";

    [Option(BaseCategory)]
    public uint BaseLevel
    {
        get => OwnBase?.BaseLevel.CurrentValue ?? 0;
        set => OwnBase?.SetUpgradeLevel(BaseDefence.BaseStation, value);
    }

    /// <summary>
    /// Without a setter, the panel shows it as read-only.
    /// </summary>
    [Option(BaseCategory)]
    public float BasePower => OwnBase is null ? 0 : BaseAttackController.GetPlayerBase().CalculatePower();

    /// <summary>
    /// The score is a uint and the lookup takes an int, so a score above 2,147,483,647 is capped
    /// there instead of wrapping to a negative number.
    /// </summary>
    [Option(BaseCategory)]
    public bool IsOverpower => OwnBase is not null
        && BaseAttackMatchmakingRequestHandler.FindOverpowerWindow(int.CreateSaturating(Score)) is not null;

    [Option(BaseCategory)]
    public uint Score { get => OwnBase?.Score ?? 0; set => OwnBase?.SetScore(value); }

    private static PlayerBaseDataContainer? OwnBase => Saved<PlayerBaseDataContainer>();

    private static string[] AllUnits => IsLoaded ? BaseDefence.Tables.GetAllUnits() : [];

    private static BaseAttackDefenceCacheData? Attacks => Saved<BaseAttackDefenceCacheData>();

    [Option(BaseCategory)]
    public void LockUnit() => SetUnlocked(false, $"{ShardId}");

    [Option(BaseCategory)]
    public void UnlockUnit() => SetUnlocked(true, $"{ShardId}");

    [Option(BaseCategory)]
    public void UnlockAllUnits() => SetUnlocked(true, AllUnits);

    [Option(BaseCategory)]
    public void LockAllUnits() => SetUnlocked(false, AllUnits);

    /// <summary>
    /// Dates the last showing back by exactly the cooldown, so that it has just run out: with a
    /// cooldown of 24 hours, the popup counts as shown 24 hours ago.
    /// </summary>
    [Option(BaseCategory)]
    public void ResetBaseImprovementsPopup() => Attacks?.BaseOutOfRangeShownTime =
        Time.Device.GetUtcNow().AddHours(-BaseDefence.Config.BaseOutOfRangePopupCooldownHours);

    [Option(BaseCategory)]
    public void ResetRevenge() => Attacks?.ResetRevenge();

    /// <summary>
    /// The rating given to the attack that ScheduleSelfRevenge creates; it is kept in this object
    /// only.
    /// </summary>
    [Option(BaseCategory)]
    public int RevengeRating { get; set; } = 3;

    [Option(BaseCategory)]
    public void LogCurrentDefences()
    {
        foreach (var log in Attacks?.UsersToRevenge.Select(attack => attack.LogInfo) ?? [])
        {
            Log.Warning(
                $"{log.EnemyName}: power {log.EnemyPower} (index {log.EnemyIndex}) vs {log.PlayerPower} (player)");
        }
    }

    [Option(BaseCategory)]
    public void ForceNextDefence()
    {
        if (Attacks?.UsersToRevengeSchedule is [var next, ..]) BeginNow(next);
        else Log.Warning("No scheduled defences");
    }

    /// <summary>
    /// Turns the player's own base into an enemy, at the player's rank and under a made-up user id,
    /// and schedules its attack. BeginNow runs first, so the attack already has its times when it
    /// is scheduled.
    /// </summary>
    [Option(BaseCategory)]
    public void ScheduleSelfRevenge()
    {
        if (OwnBase is not { } own) return;

        var self = BaseDataAdapter.ToUserBaseRankedData(
            new PlayerBaseDataProvider(DataManager.Instance), isBot: false, own.Rank);
        self.UserId = "self";
        var attack = new BaseDefenceData { BaseUserData = self, InvasionRating = RevengeRating };
        BeginNow(attack);
        Attacks!.ScheduleRevenge(attack);
    }

    [Option(BaseCategory)]
    public bool LayoutEditModeEnabled
    {
        get => BaseInstaller.IsLayoutEditModeActivated;
        set
        {
            // Writing a new value restarts the game, so writing the current one must do nothing.
            if (value == LayoutEditModeEnabled) return;

            Prefs.SetBool(BaseInstaller.LayoutEditModeKey, value);
            GameController.instance?.Restart();
        }
    }

    private static void SetUnlocked(bool isUnlocked, params string[] ids)
    {
        if (OwnBase is not { } own) return;

        // Ids already in the wanted state are skipped, so unlocking everything does not throw an
        // upgraded unit back to level 1. Locking sets the level to 0.
        foreach (var id in ids.Where(id => own.IsUnlocked(id) != isUnlocked))
            own.SetUpgradeLevel(id, isUnlocked ? 1u : 0);
    }

    /// <summary>
    /// Needs Attacks to be present. The end follows from the start, so the start is set first: a
    /// duration of 30 ends the attack 30 minutes later.
    /// </summary>
    private static void BeginNow(BaseDefenceData attack)
    {
        attack.StartAttackTime = Service<ITimeProvider>()!.Instant;
        attack.EndAttackTime = attack.StartAttackTime.AddMinutes(BaseDefence.Config.RevengeDuration);
        Attacks!.SetDirty();
    }
}
