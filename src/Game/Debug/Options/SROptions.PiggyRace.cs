/*
 * Steers the piggy race and the bots of its fake backend. The race's clock is moved by rewriting
 * its start: MoveRaceStart stores the time and then fires the signal that requests a state update.
 * EndRaceNow puts the start one full duration back, so that the time is up. Race is null until the
 * saved game has loaded, and the options that use it then change nothing.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string PiggyRaceCategory = "PiggyRace";

    /// <summary>
    /// A negative value moves the start back: -60 makes the race an hour older.
    /// </summary>
    [Option(PiggyRaceCategory, 100)]
    public int OffsetMinutes { get; set; } = -60;

    [Option(PiggyRaceCategory, 100)]
    public bool OverwriteBotsProgress
    {
        get => PiggyRaceFakeBackend.OverwriteProgress;
        set => PiggyRaceFakeBackend.OverwriteProgress = value;
    }

    [Option(PiggyRaceCategory, 100)]
    public float BotsProgress01
    {
        get => PiggyRaceFakeBackend.BotsProgress;
        set => PiggyRaceFakeBackend.BotsProgress = value;
    }

    [Option(PiggyRaceCategory, 100)]
    public bool OverrideZDBotsBonus
    {
        get => PiggyRaceFakeBackend.OverWriteZDBotsBonus;
        set => PiggyRaceFakeBackend.OverWriteZDBotsBonus = value;
    }

    [Option(PiggyRaceCategory, 100)]
    public float BotsBonusForTop10Percent
    {
        get => PiggyRaceFakeBackend.BotsBonusOverrideForTop10Percent;
        set => PiggyRaceFakeBackend.BotsBonusOverrideForTop10Percent = value;
    }

    [Option(PiggyRaceCategory, 100)]
    public float BotsBonusForTop20Percent
    {
        get => PiggyRaceFakeBackend.BotsBonusOverrideForTop20Percent;
        set => PiggyRaceFakeBackend.BotsBonusOverrideForTop20Percent = value;
    }

    private static PiggyRaceManager? Race => Service<PiggyRaceManager>();

    [Option(PiggyRaceCategory, 100)]
    public void DoOffsetLastJointTime()
    {
        if (Race?.GetJoinedStartTime() is not { } start) return;

        // A default start means that no race was joined. It is also the earliest time there is, so
        // taking minutes off it would throw.
        if (start == default) Log.Info("Join at first");
        else MoveRaceStart(start.AddMinutes(OffsetMinutes));
    }

    [Option(PiggyRaceCategory, 100)]
    public void SetAnticipation()
    {
        if (Race is not { } race) return;

        // Not awaited, so the start is moved without waiting for Finish to complete.
        race.Finish().Forget();
        EndRaceNow();
    }

    [Option(PiggyRaceCategory, 100)]
    public void SetReady() => Race?.SetReady();

    [Option(PiggyRaceCategory, 100)]
    public void SetJoined() => Race?.ResetAndJoin();

    [Option(PiggyRaceCategory, 100)]
    public void SetFinished()
    {
        // Without a race service the state is null, which ends in the hint too.
        if (Race?.GetState() == PiggyRaceState.Joined) EndRaceNow();
        else Log.Info("Join at first");
    }

    [Option(PiggyRaceCategory, 45)]
    public void AddPlayerScore() => PiggyRaceSignals.Score(PiggyRaceScoreType.Regular);

    /// <summary>
    /// If a race lasted 24 hours and it were 15:00, the start would become 15:00 yesterday.
    /// </summary>
    private static void EndRaceNow() =>
        MoveRaceStart(Service<ITimeProvider>()!.Instant - TimeSpan.FromHours(PiggyRaceManager.Config.DurationHours));

    private static void MoveRaceStart(DateTimeOffset start)
    {
        Race?.Data.JoinedStartTime = start;
        // Callers have already found Race, which means the saved game is loaded.
        Service<SignalBus>()!.Fire<PiggyRaceSignals.PiggyRaceStateUpdateRequestSignal>();
    }
}
