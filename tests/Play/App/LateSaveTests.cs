/*
 * Writes a late save into a scratch folder, starts each profile from it and checks that rooms,
 * race, league, upgrades and gear are all running, then that the base survives a change of mode
 * and a restart.
 */
namespace Grimhold.Tests;

public sealed class LateSaveTests
{
    [Theory]
    [InlineData(Profile.Shipped)]
    [InlineData(Profile.Classic)]
    public void A_late_game_comes_back_from_its_files_with_everything_running(Profile profile)
    {
        using var folder = new ScratchFolder();
        LateSave.Write(folder.Path, profile);

        using var stage = Enter(userFolder: folder.Path, profile: profile);
        Assert.Equal(LateSave.Level, Levels.totalLvl);
        // The first room is left out, so this shows that a further one was opened by the save.
        Assert.Contains(AllRooms[1..], room => room.IsOpen);
        Assert.Equal(PiggyRaceState.Joined, CasualPlay.Race.GetState());
        Assert.Equal(30, LeaguePlay.LeagueSave.Rating);
        Assert.False(Service<BaseUpgradeQueue>().IsFree(BaseDefence.DefenceUpgradesQueue));
        Assert.True(GearsManager.FactorOn(ShopBonusType.Damage) > 1);
        var defences = BaseDefence.Save.GridObjects.Count;

        GameModeController.GoToBaseMode();
        stage.RestartWorld();
        stage.ReturnToPlay();
        stage.RunUntilGridStands();
        // The earlier count is the lower bound's subject and the present count the upper bound:
        // there were at least 20 defences and none was lost on the way.
        Assert.InRange(defences, 20, BaseDefence.Save.GridObjects.Count);
        Assert.All(AllRooms, room => Assert.True(room.IsOpen));
    }
}
