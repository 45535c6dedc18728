namespace Grimhold.Meta;

/// <summary>Where the standings of a race come from.</summary>
public interface IPiggyRaceBackend
{
    void AddPlayerScore(int scoreDiff);

    void FetchData(Action<PiggyRaceFetchedData> callback);

    /// <summary>The player's place counted from 1, or -1 when he is not in the standings.</summary>
    Task<int> GetLeaderboardPositionAsync();
}

/// <summary>Simulates the opponents on the device. Every request completes synchronously.</summary>
public sealed class PiggyRaceFakeBackend : IPiggyRaceBackend
{
    // Overrides for testers, set from the debug options.
    public static bool OverwriteProgress;
    public static float BotsProgress = 0.1f;
    public static bool OverWriteZDBotsBonus;
    public static float BotsBonusOverrideForTop10Percent = 4;
    public static float BotsBonusOverrideForTop20Percent = 3;

    [Inject] private readonly IPiggyRaceProfiles _profiles = null!;
    [Inject] private readonly PiggyRaceBotsDynamic _botsDynamic = null!;
    [Inject] private readonly PiggyRaceManager _piggyRace = null!;
    [Inject] private readonly IPiggyRaceBotsListHelper _botsListHelper = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;

    static PiggyRaceFakeBackend() => Statics.OnNewRun(() => OverwriteProgress = OverWriteZDBotsBonus = false);

    /// <summary>The tier progress at which each slot ends. Bots of the n-th behaviour end in the n-th tier.</summary>
    internal List<float> expectedBotsProgressAtFinish => field ??=
    [
        .. PiggyRaceManager.Config.GetDeserialized().BotBehaviours.SelectMany((behaviour, tier) =>
            from bot in Enumerable.Range(1, Math.Max(behaviour.ExpectedBotsAtFinish, 0))
            select tier + Bell((float)bot / (behaviour.ExpectedBotsAtFinish + 1))),
    ];

    public void AddPlayerScore(int scoreDiff) => _piggyRace.Data.PlayerScore += scoreDiff;

    public void FetchData(Action<PiggyRaceFetchedData> callback)
    {
        var runners = Rank();
        callback(new(runners, CalculateBank(runners)));
    }

    public Task<int> GetLeaderboardPositionAsync() =>
        Task.FromResult(Array.FindIndex(Rank(), runner => runner.profileData == _profiles.GetPlayerProfile()) + 1);

    /// <summary>It peaks at the top of the tier when the progress is in the middle of it.</summary>
    internal int GetScoreByTierProgress(float progress)
    {
        var tier = Math.Clamp((int)progress, 0, _piggyRace.DefinedTiersNum - 1);
        var (low, high) = (_piggyRace.GetTierThreshold(tier), _piggyRace.GetTierThreshold(tier + 1));
        return (int)(Bell(progress - tier) * (high - low) + low);
    }

    /// <summary>1 at one half, and about 0.135 at 0 and at 1.</summary>
    private static float Bell(float share)
    {
        var x = (share - 0.5f) * 4;
        return MathF.Exp(-x * x / 2);
    }

    // The sort is stable and the player comes first, so his place among equal scores never flickers.
    private PiggyRacePlayer[] Rank() =>
    [
        .. SimulateBotsDynamic().Prepend(new(_profiles.GetPlayerProfile(), _piggyRace.Data.PlayerScore))
            .OrderByDescending(runner => runner.promotionScoreValue),
    ];

    private List<PiggyRacePlayer> SimulateBotsDynamic()
    {
        var (buffer, time, first) =
            (_piggyRace.Data.OpponentsProgressBuffer, GetBotsProgress(), _botsListHelper.StartingIndex);
        var bots = new List<PiggyRacePlayer>();
        for (var slot = 0; slot < PiggyRaceManager.Config.ParticipantsAmount - 1; slot++)
        {
            var goal = expectedBotsProgressAtFinish[slot % expectedBotsProgressAtFinish.Count];
            var candidate = GetScoreByTierProgress(_botsDynamic.GetBotProgress(time, slot) * goal);

            // The curve falls again in the second half of a tier; a score never does.
            var score = MathF.Round(MathF.Max(buffer.GetValueOrDefault(slot), candidate));

            // A wrong date may only seem to end the race, and must not leave the bots at their goals.
            if (time < 1) buffer[slot] = score;
            bots.Add(new(_profiles.GetProfile(first + slot), (int)score));
        }

        return bots;
    }

    private float GetBotsProgress()
    {
        if (OverwriteProgress) return BotsProgress;

        var (start, end) = (_piggyRace.GetJoinedStartTime(), _piggyRace.GetJoinedEndTime());
        return end <= start ? 1 : Mathf.Clamp01((float)((_timeProvider.Instant - start) / (end - start)));
    }

    /// <summary>Every tier that anyone has completed pays into the bank.</summary>
    private int CalculateBank(PiggyRacePlayer[] runners) => runners.Sum(runner =>
        Enumerable.Range(0, Math.Max((int)_piggyRace.GetTierProgress(runner.promotionScoreValue), 0))
            .Sum(_piggyRace.GetTierUpReward));
}
