/*
 * Plays raids on the shipped bases with a scripted player to see that their difficulty fits the
 * player's level, and counts whether the tables offer enough bots and names. PlayRaid returns the
 * raid's rating, where 3 means that the base was cleared. Unlike the other raid tests this class
 * does not build on LeagueTest, so the shipped values stay as they are.
 */
namespace Grimhold.Tests;

/// <summary>The shipped bases and tables, played by the scripted player.</summary>
public sealed class RaidBalanceTests : IDisposable
{
    private readonly Stage _stage = Enter(HubPlay.SwitchBaseOn, save: HubPlay.SkipTutorial);

    private static List<UserBaseData> Layouts => Assets.Get<BaseBotLayouts>().botLayouts;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_new_raider_clears_the_tutorials_base() =>
        Assert.Equal(3, _stage.PlayRaid(Assets.Get<UserBaseData>(BaseBotLayouts.TutorialKey).ToBot(), level: 1));

    [Fact]
    public void A_raider_beats_a_weaker_base_and_clears_a_much_stronger_one_only_if_it_is_empty()
    {
        var emptied = Layouts[10].ToBot();
        // Copying from an empty base removes the defences. Layouts[10] is raided in full below, so
        // the test relies on ToBot giving a base that can be changed by itself.
        emptied.UserBase.CopyDefencesOf(new UserBaseData());

        // The weaker base has to yield at least one star, and the stronger one must not give all
        // three.
        Assert.InRange(_stage.PlayRaid(Layouts[3].ToBot(), level: 6), 1, 3);
        Assert.InRange(_stage.PlayRaid(Layouts[10].ToBot(), level: 6), 0, 2);
        Assert.Equal(3, _stage.PlayRaid(emptied, level: 6));
    }

    [Fact]
    public void Every_band_has_bots_of_its_own_and_the_league_has_rivals_with_names_of_their_own()
    {
        // Four is the least number of layouts whose power must fall into each band. Fewer would
        // make the same bases come back too often.
        Assert.All(BaseDefence.Tables.MatchmakingReplace!, band =>
            Assert.InRange(Layouts.Count(layout => band.IsInPowerRange(layout.CalculatePower())), 4, Layouts.Count));

        var rivals = Assets.Get<Protocol.RivalTable>().Rivals();
        Assert.InRange(rivals.DistinctBy(rival => rival.PlayerBaseName).Count(), 50, 1000);
    }
}
