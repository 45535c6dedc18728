namespace Grimhold.GameServer;

/// <summary>
/// The defence league: everybody's base and score, opponents to raid, and the raids that their victims have not heard
/// of yet. A season is a calendar month, and scores carry over from one to the next.
/// </summary>
internal sealed class DefenseLeagueArea : IArea
{
    private const int MostInList = 100;
    private const int MostRequests = 16;

    /// <summary>Each comes with his whole base. The game asks for 15 at a time.</summary>
    private const int MostOpponents = 50;

    private const int MostUploadedBots = 1_000;

    /// <summary>The limit for one account. The oldest are dropped.</summary>
    private const int MostKnownChanges = 100;

    /// <summary>The limit for one defender. The oldest are dropped.</summary>
    private const int MostWaitingAttacks = 20;

    public string Tables => LeagueBases.Tables + RaidTargets.Tables + """
        CREATE TABLE IF NOT EXISTS attacks (
            defender TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            id TEXT NOT NULL,
            attacker TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            time INTEGER NOT NULL,
            stolen INTEGER NOT NULL,
            rating INTEGER NOT NULL,
            PRIMARY KEY (defender, id));
        CREATE INDEX IF NOT EXISTS attacks_by_attacker ON attacks (attacker);
        CREATE TABLE IF NOT EXISTS counted_changes (
            account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            device TEXT NOT NULL,
            changed_at INTEGER NOT NULL,
            gain INTEGER NOT NULL,
            PRIMARY KEY (account, changed_at));
        DROP TABLE IF EXISTS device_gains;
        DROP TABLE IF EXISTS counted_gains;
        DROP TABLE IF EXISTS score_changes;
        """;

    public void Map(Routes routes)
    {
        routes.Map(Endpoints.DefenseLeagueSync, Sync);
        routes.Map(Endpoints.DefenseLeagueEnd, End);
        routes.Map(Endpoints.DefenseLeagueOpponentsGet, FindOpponents);
        routes.Map(Endpoints.DefenseLeagueAttackResult, ReportAttack);
        routes.Map(Endpoints.DefenseLeagueAckReceivedAttacks, Acknowledge);
        routes.Map(Endpoints.DefenseLeagueDebugBotsAdd, AddBots);
        routes.Map(Endpoints.DefenseLeagueDebugBotsFlush, (call, _) =>
        {
            ForUploads(call).RemoveUploaded();
            return new AttackDefendDefenseLeagueDebugBotsFlushResp();
        });
        routes.Map(Endpoints.DefenseLeagueDebugBotsGet, (call, _) => new(ForUploads(call).Uploaded()));
    }

    private static AttackDefendDefenseLeagueSyncResp Sync(Call call, AttackDefendDefenseLeagueSyncReq body)
    {
        // A client that hears of the season's end sends the same gain again to end it, so it counts only there.
        var bases = new LeagueBases(call);
        var data = Require.Present(body.Data);
        if (SeasonOf(call, bases).State == SeasonState.ACTIVE) Store(call, bases, data);
        return new(Standings(call, bases, data));
    }

    private static AttackDefendDefenseLeagueEndResp End(Call call, AttackDefendDefenseLeagueEndReq body)
    {
        var bases = new LeagueBases(call);
        var data = Require.Present(body.DataAfterSeasonReset);
        Store(call, bases, data);
        bases.SetSeason(call.UserId, CurrentSeason(call).SeasonId!);

        var now = Standings(call, bases, data);
        return new(new(now.SeasonData, now.Player, now.TopPlayers, now.AheadPlayers, now.BehindPlayers));
    }

    private static AttackDefendDefenseLeagueOpponentsGetResp FindOpponents(
        Call call, AttackDefendDefenseLeagueOpponentsGetReq body)
    {
        var requests = Require.List(body.Requests, MostRequests);
        Require.InRange(requests.Sum(request => Require.InRange(request.NumOpponents, 0, MostOpponents)), 0, MostOpponents);

        var bases = new LeagueBases(call);
        var lists = requests.ConvertAll(request =>
        {
            var (low, high) = (Limit(request.StartScore), Limit(Math.Max(request.StartScore, request.EndScore)));
            var ids = bases.PlayersWithin(low, high, request.NumOpponents).Concat(bases.BotsAround(low, high));
            return new AttackDefendOpponentsList(request, [.. ids.Take(request.NumOpponents).Select(bases.Describe)]);
        });

        var players = lists.SelectMany(list => list.Opponents!).Where(opponent => !opponent.IsBot);
        RaidTargets.Add(call, call.UserId, players.Select(player => player.UserId!));
        return new(lists);

        static long Limit(long score) => Math.Clamp(score, 0, LeagueBases.HighestScore);
    }

    private static AttackDefendDefenseLeagueAttackResultResp ReportAttack(
        Call call, AttackDefendDefenseLeagueAttackResultReq body)
    {
        var (id, defender) = (Require.Text(body.AttackId), Require.Text(body.DefenderUserId));
        var rating = Require.InRange(body.InvasionRating, 0, 3);
        var claimed = Require.InRange(body.DefenderStolenPoints, 0, LeagueBases.HighestScore);
        var data = Require.Present(body.AttackerData);
        if (defender == call.UserId) throw Refusal.Invalid("A player cannot raid his own base.");

        var bases = new LeagueBases(call);
        if (RaidTargets.IsNewReport(call, id))
        {
            // The attacker's own gain counts even if the raid does not.
            Store(call, bases, data);
            if (RaidTargets.TryUse(call, defender) && bases.TakeFromPlayer(defender, claimed) is { } stolen)
                KeepAttack(call, defender, stolen, rating);
        }

        return new(Standings(call, bases, data), id);
    }

    private static AttackDefendDefenseLeagueAckReceivedAttacksResp Acknowledge(
        Call call, AttackDefendDefenseLeagueAckReceivedAttacksReq body)
    {
        foreach (var id in Require.List(body.AttackIds, MostInList))
            call.Db.Execute($"DELETE FROM attacks WHERE defender = {call.UserId} AND id = {id}");

        return new();
    }

    private static AttackDefendDefenseLeagueDebugBotsAddResp AddBots(
        Call call, AttackDefendDefenseLeagueDebugBotsAddReq body)
    {
        var bases = ForUploads(call);
        var ids = Require.List(body.Bots, MostInList).ConvertAll(bases.Upload);
        return bases.Uploaded().Count <= MostUploadedBots
            ? new(ids.ConvertAll(bases.Describe))
            : throw Refusal.TooLarge($"The league holds at most {MostUploadedBots} uploaded bots.");
    }

    private static LeagueBases ForUploads(Call call) =>
        call.Settings.AllowsBotUploads ? new LeagueBases(call) : throw Refusal.Forbidden("This server takes no bots.");

    private static void Store(Call call, LeagueBases bases, AttackDefendDefenseLeagueRequestData data)
    {
        var sent = Require.Present(data.PlayerData);
        var gain = CheckedGain(sent.PlayerIncrementalScore);

        // An attack or a gravestone may change the score on each device of the player, and counts once.
        var (shared, sharedGain) = (data.SharedChanges ?? [], 0L);
        Require.InRange(shared.Count, 0, AttackDefendDefenseLeagueRequestData.MostSharedChanges);
        foreach (var (moment, change) in shared)
        {
            gain -= CheckedGain(change);
            sharedGain += CountOnce(call, moment, change);
        }

        // An older version of the game sends no date. Its last change is known by the score from which it began, below
        // 0, but only until a sync from another score: the player may come back and win as much again.
        var changedAt = data.ScoreChangedAt != 0 ? data.ScoreChangedAt : gain - sent.BaseDefenseRating;
        call.Db.Execute($"""
            DELETE FROM counted_changes
            WHERE account = {call.UserId} AND device = {call.Device} AND changed_at <= 0 AND changed_at <> {changedAt}
            """);

        // A newcomer's rating is his whole score, any gain included.
        var newGain = CountOnce(call, changedAt, gain) + sharedGain;
        var score = bases.ScoreOf(call.UserId) + newGain ?? sent.BaseDefenseRating;
        bases.StorePlayer(
            new(sent.ObjectData, sent.UnitData, Math.Clamp(score, 0, LeagueBases.HighestScore), sent.PlayerBaseName,
                sent.BaseLevelIndex, sent.BaseDefenseRating),
            CurrentSeason(call).SeasonId!);
    }

    private static long CheckedGain(long gain) =>
        Require.InRange(gain, -LeagueBases.HighestScore, LeagueBases.HighestScore);

    /// <summary>
    /// Returns how much of a gain is new. A saved game that has missed a response counts its next gain from the same
    /// score again, so that gain includes the last one, whatever device sends it. What another saved game has won began
    /// at another moment, and counts as well.
    /// </summary>
    private static long CountOnce(Call call, long changedAt, long gain)
    {
        var (device, counted) = call.Db
            .Rows(
                $"SELECT device, gain FROM counted_changes WHERE account = {call.UserId} AND changed_at = {changedAt}",
                row => (row.GetString(0), row.GetInt64(1)))
            .FirstOrDefault((call.Device, 0));

        // Another device may have an older copy of the saved game, without what has been won since.
        if (device != call.Device) gain = Math.Max(gain, counted);
        if (gain != counted) Remember(call, changedAt, gain);
        return gain - counted;
    }

    private static void Remember(Call call, long changedAt, long gain)
    {
        call.Db.Execute($"""
            INSERT OR REPLACE INTO counted_changes VALUES ({call.UserId}, {call.Device}, {changedAt}, {gain})
            """);
        call.Db.Execute($"""
            DELETE FROM counted_changes WHERE rowid IN (
                SELECT rowid FROM counted_changes WHERE account = {call.UserId}
                ORDER BY rowid DESC LIMIT -1 OFFSET {MostKnownChanges})
            """);
    }

    private static void KeepAttack(Call call, string defender, long stolen, int rating)
    {
        // The defender acknowledges it by an id of its own, since two attackers may have chosen the same.
        call.Db.Execute($"""
            INSERT INTO attacks VALUES ({defender}, {call.NewId()}, {call.UserId}, {call.Now}, {stolen}, {rating})
            """);
        call.Db.Execute($"""
            DELETE FROM attacks WHERE rowid IN (
                SELECT rowid FROM attacks WHERE defender = {defender}
                ORDER BY rowid DESC LIMIT -1 OFFSET {MostWaitingAttacks})
            """);

        // He may take revenge.
        RaidTargets.Add(call, defender, [call.UserId]);
    }

    private static AttackDefendDefenseLeagueData Standings(
        Call call, LeagueBases bases, AttackDefendDefenseLeagueRequestData wanted)
    {
        if (bases.ScoreOf(call.UserId) is not { } score) throw Refusal.NotFound("The caller is not in the league.");

        var player = bases.Describe(call.UserId) with { Rank = bases.RankOf(score, call.UserId) };
        var attacks = call.Db.Rows(
            $"SELECT attacker, id, time, stolen, rating FROM attacks WHERE defender = {call.UserId} ORDER BY rowid",
            row => new AttackDefendDefenseLeagueReceivedAttack(
                bases.Describe(row.GetString(0)), row.GetString(1), int.CreateSaturating(row.GetInt64(2)),
                row.GetInt64(3), row.GetInt32(4)));

        return new AttackDefendDefenseLeagueData(
            SeasonOf(call, bases),
            player,
            bases.Top(Require.InRange(wanted.NumTopScores, 0, MostInList)),
            bases.Ahead(player, Require.InRange(wanted.NumScoresBefore, 0, MostInList)),
            bases.Behind(player, Require.InRange(wanted.NumScoresAfter, 0, MostInList)),
            attacks);
    }

    /// <summary>The caller's own season, which is finished if the month has turned since he began it.</summary>
    private static AttackDefendSeasonData SeasonOf(Call call, LeagueBases bases)
    {
        var current = CurrentSeason(call);
        return bases.SeasonOf(call.UserId) is { } own && own != current.SeasonId
            ? new AttackDefendSeasonData(new TimingData(), own, SeasonState.FINISHED)
            : current;
    }

    private static AttackDefendSeasonData CurrentSeason(Call call)
    {
        var now = DateTimeOffset.FromUnixTimeSeconds(call.Now).UtcDateTime;
        var start = new DateTime(now.Year, now.Month, 1);
        var timing = new TimingData((int)(start - now).TotalSeconds, (int)(start.AddMonths(1) - now).TotalSeconds);
        return new AttackDefendSeasonData(timing, $"{now.Year}-{now.Month:D2}", SeasonState.ACTIVE);
    }
}
