using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Zentar.Nakama.Server;

namespace Grimhold.Base;

/// <summary>Fills the list of bases to attack, on request, from windows of scores around the player's own.</summary>
public sealed class BaseAttackMatchmakingRequestHandler(
    DataManager dataManager,
    SignalBus signalBus,
    LootSpendRequestHandler spendHandler,
    NakamaBaseAttackDefendProvider provider,
    BaseSyncHandler syncHandler,
    ITimeProvider timeProvider,
    NakamaServer server,
    BaseBotReplacer botReplacer) : IInitializableAfterData, IDisposable
{
    /// <summary>
    /// The server is asked for a multiple of the number needed, since some opponents are listed already.
    /// </summary>
    private const int ReserveTimes = 3;

    private const int LongestRetrySeconds = 60;

    private CancellationTokenSource _cts = new();
    private IDisposable? _requests;

    private static BaseDefenceConfigDeserialized Tables => BaseDefence.Tables;

    private BaseAttackDefenceCacheData Cache => dataManager.Get<BaseAttackDefenceCacheData>();

    private int Score => int.CreateSaturating(dataManager.Get<PlayerBaseDataContainer>().Score);

    private bool IsFreeListDue => Cache.NextFreeList <= timeProvider.Instant;

    public void OnInitFinishedFor(DataManager source)
    {
        _requests = signalBus.Subscribe<BaseSignals.BaseUsersToAttackRequestSignal>(HandleUsersToAttackRequest);
        if (!BaseDefence.Config.IsEnabled || Cache.CachedForDefenceApi) return;

        // The first visit to the base. The opponents are there before the player looks for them.
        Cache.CachedForDefenceApi = true;
        Cache.ResetRevenge();
        signalBus.Fire(new BaseSignals.BaseUsersToAttackRequestSignal(IsFree: true));
    }

    public void Dispose()
    {
        _requests?.Dispose();
        _cts.Cancel();
    }

    private static int GetRequiredOpponentsNum() => Tables.MatchmakingConfigs.Sum(row => row.Amount);

    /// <summary>
    /// The fullest bases first. But players go before bots, and the window's own bots before those from outside it
    /// with which the server pads a short list: otherwise the stronger bots would push both off the list.
    /// </summary>
    private static IEnumerable<UserBaseRankedData> Ranked(OpponentsList list)
    {
        if (BaseDefence.Config.IsLegacyMatchmaking) return list.Opponents;

        return list.Opponents
            .OrderBy(user => user.IsBot)
            .ThenBy(user => DistanceFromWindow(user.UserBase.PlayerScore))
            .ThenByDescending(user => user.UserBase.GridObjects.Length);

        int DistanceFromWindow(int score) =>
            Math.Max(0, Math.Max(list.Request.StartScore - score, score - list.Request.EndScore));
    }

    private void HandleUsersToAttackRequest(BaseSignals.BaseUsersToAttackRequestSignal request)
    {
        // While a free list is due or on its way, nobody pays for another.
        var isFree = request.IsFree || IsFreeListDue;
        if (!isFree && SecondTap.Refuse()) return;

        _cts.Cancel();
        _cts = new CancellationTokenSource();
        UpdateUsersToAttack(isFree, _cts.Token).Forget();
    }

    private async Task UpdateUsersToAttack(bool isFree, CancellationToken token)
    {
        // In real time, because the screen that asks pauses the game.
        var resultUsers = await RequestOpponents(token);
        for (var seconds = 1; resultUsers.Count == 0; seconds = Math.Min(2 * seconds, LongestRetrySeconds))
        {
            await Wait.RealSeconds(seconds, token);
            resultUsers = await RequestOpponents(token);
        }

        // Without a connection it may have come due since the player asked.
        var config = BaseDefence.Config;
        if (!isFree && !IsFreeListDue)
        {
            var price = LootUtility.GetSpendRequest(
                LootType.Gem_1, config.RefreshUsersToAttackPrice, new(Placement.attack_list_refresh));

            // A list that is paid for is stored, even if it was cancelled in the meantime.
            if (!(await spendHandler.RequestSpend(price, token)).Result) return;
        }

        botReplacer.HandleUsersToAttack(resultUsers);
        Cache.NextRefreshTimeToAttack = timeProvider.Instant.AddMinutes(config.RefreshUsersToAttackCooldownMinutes);

        // The second click of a double click must not buy another, also if this one was free.
        SecondTap.Expect();
        signalBus.Fire<BaseSignals.BaseUsersToAttackUpdatedSignal>();
    }

    private async Task<List<UserBaseRankedData>> RequestOpponents(CancellationToken token)
    {
        await syncHandler.ForceSync(token);

        var chosen = new List<UserBaseRankedData>();
        foreach (var list in await Ask(GetMatchmakingRequests(), token))
            Choose(Ranked(list), Math.Max(list.Request.Count / ReserveTimes, 1), chosen);

        var missingNum = GetRequiredOpponentsNum() - chosen.Count;
        if (missingNum < 1) return chosen;

        var spares = (await Ask([GetLeaderboardBasedRequest(missingNum)], token)).SelectMany(list => list.Opponents);
        Choose(spares.OrderBy(user => user.UserBase.PlayerScore), missingNum, chosen);
        return chosen;
    }

    private async Task<List<OpponentsList>> Ask(List<OpponentsRequest> needs, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var lists = await provider.GetOpponents(
            needs.ConvertAll(need => need with { Count = ReserveTimes * need.Count }));
        token.ThrowIfCancellationRequested();
        return lists;
    }

    private void Choose(IEnumerable<UserBaseRankedData> offered, int quota, List<UserBaseRankedData> chosen)
    {
        var known = Cache.UsersToAttack.Concat(chosen).Select(user => user.UserId).Append(server.UserId).ToHashSet();
        chosen.AddRange(offered.Where(user => known.Add(user.UserId)).Take(quota));
    }

    private List<OpponentsRequest> GetMatchmakingRequests()
    {
        var requests =
            Tables.MatchmakingConfigs.ConvertAll(row => Window(row.RatingDiffMin, row.RatingDiffMax, row.Amount));
        return requests.Count > 0 && GetRequestForOverpoweredPlayerBase(requests[0].Count) is { } harder
            ? [.. requests.Skip(1), harder]
            : requests;
    }

    /// <summary>The rating differences for a player whose base is too strong for his score; otherwise null.</summary>
    internal static (int Min, int Max)? FindOverpowerWindow(int score)
    {
        var rows = BaseDefence.Tables.MatchmakingOverpower;
        var index = Math.Min(rows.FindLastIndex(row => row.Score <= score), rows.Count - 2);
        if (index < 0) return null;

        var (from, to) = (rows[index], rows[index + 1]);
        var share = to.Score == from.Score ? 0 : Mathf.Clamp01((float)(score - from.Score) / (to.Score - from.Score));
        return BaseAttackController.GetPlayerBase().CalculatePower() > Blend(from.PowerMax, to.PowerMax)
            ? ((int)Blend(from.RatingDiffMin, to.RatingDiffMin), (int)Blend(from.RatingDiffMax, to.RatingDiffMax))
            : null;

        float Blend(int first, int second) => first + share * (second - first);
    }

    /// <summary>The window that replaces the first if the player's base is too strong for his score.</summary>
    private OpponentsRequest? GetRequestForOverpoweredPlayerBase(int count) =>
        FindOverpowerWindow(Score) is var (min, max) ? Window(min, max, count) : null;

    /// <summary>A window that spans the player and everybody in his part of the table.</summary>
    private OpponentsRequest GetLeaderboardBasedRequest(int count)
    {
        var scores = Cache.LeaderboardUsers.Select(row => row.PlayerScore).Append(Score).ToList();
        return new OpponentsRequest(scores.Min(), scores.Max(), count);
    }

    private OpponentsRequest Window(int diffMin, int diffMax, int count) =>
        new(Beside(diffMin), Beside(diffMax), count);

    private int Beside(int difference) => (int)Math.Clamp((long)Score + difference, 0, int.MaxValue);
}
