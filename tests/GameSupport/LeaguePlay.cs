using Grimhold.Content;
using Grimhold.Protocol;
using Meta.Leagues.Data;

namespace Grimhold.Tests;

/// <summary>Test shortcuts to the leagues and the gifts of a running game.</summary>
public static class LeaguePlay
{
    public static LeagueManager Leagues => TestGame.Service<LeagueManager>();

    public static LeagueDataContainer LeagueSave => DataManager.Instance.Get<LeagueDataContainer>();

    /// <summary>Leagues from the first level, with the tiers that the server has.</summary>
    public static void SwitchLeaguesOn(Stage stage)
    {
        var remote = TestGame.Setting<ChampionsLeagueConfig>();
        var promotions = LeagueLadder.MaxScores.SkipLast(1).Select(score => $"{{\"EndScore\":{score}}}");
        (remote.Enabled, remote.PromotionLeagues) = (true, $"[{string.Join(',', promotions)}]");
    }

    public static void SkipIntroduction(DataManager data) => data.Get<LeagueDataContainer>().OnLeagueIntroduced();

    public static void AddStars(int amount, bool isOverUi = false) =>
        TestGame.Service<LeagueStateHandler>().AddScore(amount, StarUpgradeType.Debug, isOverUi);

    /// <summary>Has the server offer one gift. The game sees it when it next gains the focus.</summary>
    /// <param name="items">Members of a JSON object, from combined id to amount.</param>
    /// <param name="userId">The only player who gets it, if not all do.</param>
    public static void OfferGift(string items, string userId = "everyone") => File.WriteAllText(
        Path.Combine(LocalServer.Current.Server.Settings.Folder!, "gifts.json"),
        $$"""{ "{{userId}}": [{ "id": "gift", "items": { {{items}} } }] }""");

    /// <summary>Puts real players into a league of the server, with points from a range.</summary>
    public static void AddPlayers(GameServer.Server server, int count, int league, int fewestPoints, int mostPoints) =>
        server.Transact(call =>
        {
            for (var i = 0; i < count; i++)
            {
                var (id, points) = ($"player-{league}-{i}", fewestPoints + i % (mostPoints - fewestPoints + 1));
                call.Db.Execute($"INSERT INTO accounts (id, created_at) VALUES ({id}, {call.Now})");
                call.Db.Execute($"INSERT INTO profiles VALUES ({id}, {$"<size=99><color=#F00>{i}"}, '')");
                call.Db.Execute($"INSERT INTO league_players VALUES ({id}, {league}, {points})");
            }

            return count;
        });
}
