using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Base;

/// <summary>
/// Keeps the list of attacks that the player can avenge. Some are real and come from the server; the others are
/// simulated on a random schedule, so that his base is attacked even while nobody plays against it. Attacks land, and the
/// time to avenge them ends, at the very moment that the screens name.
/// </summary>
public sealed class BaseDefenceRevengeHandler(
    DataManager dataManager,
    SignalBus signalBus,
    ITimeProvider timeProvider,
    NakamaBaseAttackDefendProvider provider,
    BaseBotReplacer botReplacer) : IInitializableAfterAll, ITickable, IDisposable
{
    private const int CheckSeconds = 5;
    private const int OpponentsInSchedule = 10;

    /// <summary>Real seconds before a schedule that came out empty is tried again.</summary>
    private const int RetrySeconds = 300;

    [Inject] private readonly BaseSyncHandler _syncHandler = null!;

    private readonly CancellationTokenSource _lifetime = new();
    private readonly CancellationTokenSource _periodicCheck = new();
    private IDisposable? _requests;
    private bool _isRescheduling, _hasChanged;
    private double _nextAttempt;

    private static BaseDefenceConfig Config => BaseDefence.Config;

    private BaseAttackDefenceCacheData Cache => dataManager.Get<BaseAttackDefenceCacheData>();

    private PlayerBaseDataContainer PlayerData => dataManager.Get<PlayerBaseDataContainer>();

    private int Score => int.CreateSaturating(PlayerData.Score);

    private bool IsActive => _requests is not null && Config.IsActive && BaseTutorialSave.IsTutorialComplete();

    public void OnAllInitFinished()
    {
        _requests = signalBus.Subscribe<BaseSignals.BaseUsersToRevengeRequestSignal>(OnRequest);
        CheckPeriodically(_periodicCheck.Token).Forget();
    }

    public void Tick()
    {
        if (IsActive) UpdateAttacks(timeProvider.Instant);
    }

    /// <summary>
    /// Takes over the server's attacks, and acknowledges them once the cloud has them: until then, another device's save
    /// may take this one's place. The score is left alone, since the server's includes them.
    /// </summary>
    public async Task SyncAttackers(BaseReceivedAttack[] attackers)
    {
        if (attackers.Length == 0) return;

        RemoveExpired(timeProvider.Instant);
        foreach (var attack in attackers)
        {
            if (IsRevengeRound(attack.Attacker)) continue;

            // The server knows only what was taken. Of a failed attack the list keeps the bet that was lost.
            var isRepelled = attack.InvasionRating < 1 && attack.StolenScore >= 0;
            var stolen = isRepelled ? -BaseAttackScoring.CreateAttackScoreConfig(Score).Price : attack.StolenScore;
            var start = DateTime.SpecifyKind(attack.AttackTime, DateTimeKind.Utc);
            var received = NewAttack(attack.Attacker, start, attack.InvasionRating, stolen);
            received.Taken = Math.Max(attack.StolenScore, 0);
            Cache.AddRevenge(received);
        }

        signalBus.Fire<BaseSignals.BaseUsersToRevengeUpdatedSignal>();
        if (await dataManager.SaveToCloudAsync())
            provider.DefenceAckReceivedAttacks([.. attackers.Select(attack => attack.AttackId)]);
    }

    public bool HasPossibleRevenge()
    {
        var now = timeProvider.Instant;
        return dataManager.InitFinished && Cache.UsersToRevenge.Any(attack =>
            !attack.BaseUserData.IsInvaded && attack.StartAttackTime <= now && now < attack.EndAttackTime);
    }

    /// <summary>Whether this user is on the list of attackers.</summary>
    public bool IsRevengeRound(UserBaseRankedData user) =>
        Cache.UsersToRevenge.Any(attack => attack.BaseUserData.Identity == user.Identity);

    public void Dispose()
    {
        _requests?.Dispose();
        _periodicCheck.Cancel();
        _lifetime.Cancel();
    }

    /// <summary>The milestones that an attacker of this power reaches.</summary>
    internal static int RateAttack(float enemyPower, float playerPower, int step) => (enemyPower - playerPower) switch
    {
        < 0 => 0,
        var lead when lead > 2 * step => 3,
        var lead when lead > step => 2,
        _ => 1,
    };

    private static BaseDefenceData NewAttack(
        UserBaseRankedData attacker, DateTimeOffset start, int rating, int stolen) => new()
        {
            BaseUserData = attacker,
            StartAttackTime = start,
            EndAttackTime = start.AddMinutes(Config.RevengeDuration),
            InvasionRating = rating,
            Stolen = stolen,
        };

    // Once the player has looked at the list, it is checked only when he looks again.
    private void OnRequest()
    {
        _periodicCheck.Cancel();
        CheckAttacks();
    }

    private async Task CheckPeriodically(CancellationToken token)
    {
        while (true)
        {
            await Wait.Seconds(CheckSeconds, token);
            CheckAttacks();
        }
    }

    private void CheckAttacks()
    {
        if (!IsActive) return;

        var now = timeProvider.Instant;
        ForgetWrongPlan(now);
        UpdateAttacks(now);

        var needsSchedule = Cache.UsersToRevengeSchedule.Count == 0 && Time.Real.Seconds >= _nextAttempt;
        if (!_isRescheduling && (_hasChanged || needsSchedule)) RescheduleAttacks(_lifetime.Token).Forget();
    }

    private void UpdateAttacks(DateTimeOffset now)
    {
        // An old attack must not stand in the way of the same player's next.
        var hasExpired = RemoveExpired(now);
        var (schedule, hasLanded) = (Cache.UsersToRevengeSchedule, false);
        for (var i = 0; i < schedule.Count; i++)
        {
            if (schedule[i].StartAttackTime > now) continue;

            Land(schedule[i--], now);
            hasLanded = true;
        }

        if (!hasExpired && !hasLanded) return;

        _hasChanged = true;
        signalBus.Fire<BaseSignals.BaseUsersToRevengeUpdatedSignal>();
    }

    private bool RemoveExpired(DateTimeOffset now)
    {
        var (revenges, hasExpired) = (Cache.UsersToRevenge, false);
        for (var i = revenges.Count - 1; i >= 0; i--)
        {
            if (revenges[i].EndAttackTime > now && !WrongDate.Explains(revenges[i].StartAttackTime - now)) continue;

            Cache.RemoveRevenge(revenges[i]);
            hasExpired = true;
        }

        return hasExpired;
    }

    /// <summary>What was planned under a wrong date is planned anew.</summary>
    private void ForgetWrongPlan(DateTimeOffset now)
    {
        var longestPlan = TimeSpan.FromMinutes(OpponentsInSchedule * Config.RevengeMaxInterval);
        var endOfPlan = Cache.UsersToRevengeSchedule.LastOrDefault()?.StartAttackTime ?? now;
        if (WrongDate.Explains(endOfPlan - now, longestPlan)) Cache.ClearRevengeSchedule();
    }

    private void Land(BaseDefenceData attack, DateTimeOffset now)
    {
        Cache.RemoveScheduledRevenge(attack);
        if (IsRevengeRound(attack.BaseUserData)) return;

        // Under a date far ahead all planned attacks are due at once. A long absence is forgiven as well.
        if (WrongDate.Explains(now - attack.StartAttackTime)) return;

        var (score, scoring) = (Score, BaseAttackScoring.CreateAttackScoreConfig(Score));
        attack.Stolen = attack.InvasionRating >= 1 ? scoring.Milestones[0] * attack.InvasionRating : -scoring.Price;
        attack.Taken = attack.InvasionRating < 1 ? 0
            : score - BaseSyncHandler.ScoreAfterLoss(score, attack.Stolen, PlayerData.GetLevel(BaseDefence.BaseStation));
        if (attack.Loss > 0) PlayerData.RemoveScore((uint)attack.Loss, attack.StartAttackTime);

        Cache.LastAttackedTime = attack.StartAttackTime;
        if (attack.EndAttackTime > now) Cache.AddRevenge(attack);
        signalBus.Fire(new BaseSignals.BaseAttackLandedSignal(attack));
    }

    private async Task RescheduleAttacks(CancellationToken token)
    {
        (_isRescheduling, _hasChanged) = (true, false);
        try
        {
            await _syncHandler.ForceSync(token);
            token.ThrowIfCancellationRequested();

            var outclassing = botReplacer.GetOutclassingBots();
            var attackers = outclassing ?? await AskForAttackers();
            token.ThrowIfCancellationRequested();

            Cache.ClearRevengeSchedule();
            if (FindRevengeConfig() is { } rules) Schedule(attackers, rules, isOutOfRange: outclassing is not null);
        }
        finally
        {
            _isRescheduling = false;
        }

        if (Cache.UsersToRevengeSchedule.Count == 0) _nextAttempt = Time.Real.Seconds + RetrySeconds;
        signalBus.Fire<BaseSignals.BaseUsersToRevengeUpdatedSignal>();
    }

    private async Task<List<UserBaseRankedData>> AskForAttackers()
    {
        if (FindRevengeConfig() is not { } rules) return [];

        var lists = await provider.GetOpponents([new(rules.MinRating, rules.MaxRating, OpponentsInSchedule)]);
        return [.. lists.SelectMany(list => list.Opponents)];
    }

    private void Schedule(List<UserBaseRankedData> attackers, RevengeConfig rules, bool isOutOfRange)
    {
        var playerPower = BaseAttackController.GetPlayerBase().CalculatePower();
        var firstMilestone = BaseAttackScoring.CreateAttackScoreConfig(Score).Milestones[0];
        var frequency = isOutOfRange ? Config.RevengeOutOfRangeFrequencyMultiplier : 1;
        var earliest = timeProvider.Instant.AddMinutes(-Config.RevengeMinInterval);
        var time = Cache.LastAttackedTime > earliest ? Cache.LastAttackedTime : earliest;

        foreach (var attacker in attackers.Where(attacker => !IsRevengeRound(attacker)))
        {
            var index = rules.GetRandomPowerIndex();
            time = time.AddMinutes(Rng.Shared.Int(Config.RevengeMinInterval, Config.RevengeMaxInterval) / frequency);
            if (index < 0 || Rng.Shared.Float() > rules.AttackChance) continue;

            var power = rules.Powers[index] + (int)(Rng.Shared.Float() * rules.RandomPower);
            var rating = isOutOfRange ? 3 : RateAttack(power, playerPower, rules.RandomPower);
            var attack = NewAttack(attacker, time, rating, rating * firstMilestone);
            attack.LogInfo = new LogInfo(playerPower, index, power, attacker.UserBase.PlayerBaseName);
            Cache.ScheduleRevenge(attack);
        }
    }

    private RevengeConfig? FindRevengeConfig()
    {
        var rows = BaseDefence.Tables.RevengeConfigs;
        return rows.Find(row => row.MinRating <= Score && Score <= row.MaxRating) ?? rows.LastOrDefault();
    }
}
