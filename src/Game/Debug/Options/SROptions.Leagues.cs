/*
 * Adds league score, resets the league data and checks for gifts. ChangeAmount and IsOverUi only
 * hold what AddStar passes on. Nothing happens until the saved game has loaded.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string LeaguesCategory = "Leagues";

    [Option(LeaguesCategory, 120)]
    public int ChangeAmount { get; set; }

    [Option(LeaguesCategory, 120)]
    public bool IsOverUi { get; set; }

    [Option(LeaguesCategory, 120)]
    public void AddStar() => Service<LeagueStateHandler>()?.AddScore(ChangeAmount, StarUpgradeType.Debug, IsOverUi);

    [Option(LeaguesCategory, 120)]
    public void ClearLeagueData() => Service<LeagueManager>()?.Reset();

    [Option("Debug", 100)]
    public void CheckForNakamaRewards() => Service<NakamaGiftingManager>()?.CheckForGifts();
}
