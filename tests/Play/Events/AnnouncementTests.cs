/*
 * Checks when the announcement of the last world opens, what the player has after closing it, and
 * how its hat bonuses are worded. Each test boots its own stage with the config switched on, and
 * those that start beyond the first world also reset the popup's saved state. Popup searches the
 * scene at each use, so null means that none is open.
 */
namespace Grimhold.Tests;

public sealed class AnnouncementTests
{
    private static Level11AnnouncementPopup? Popup => Scenes.Find<Level11AnnouncementPopup>();

    [Fact]
    public void The_last_world_is_announced_once_after_the_first_and_gives_nothing()
    {
        using var stage = Enter(_ => Setting<Level11AnnouncementConfig>().IsEnabled = true);
        stage.Run(0.5);
        Assert.Null(Popup);

        stage.GoToWorld(2);
        stage.Run(0.8);
        Assert.Equal((true, true), (Time.IsPaused, Level11AnnouncementPopupState.HasBeenSeen));
        stage.Press(Popup!.closeButton);
        stage.Run(0.5);
        // Closing it ends the pause but moves the player nowhere and gives no hats.
        Assert.Equal((2, false, 0), (Levels.worldNum, Time.IsPaused, HatsController.instance.skinDatas.Count(IsOwned)));

        stage.RestartWorld();
        stage.Run(0.5);
        Assert.Null(Popup);
    }

    [Fact]
    public void A_player_of_a_later_round_is_equipped_and_taken_there()
    {
        using var stage = Enter(
            _ => Setting<Level11AnnouncementConfig>().IsEnabled = true, level: 13,
            save: _ => Level11AnnouncementPopupState.Reset());
        stage.Run(0.8);
        stage.Press(Popup!.closeButton);
        stage.RunIntoNextWorld();

        // World 11 at total level 22 lies in the second round, 11 + 11, to which a player of level
        // 13 already belongs.
        Assert.Equal((11, 22), (Levels.worldNum, Levels.totalLvl));
        Assert.Equal(2, WeaponsController.instance.GetWeaponDataByType(WeaponType.CommandoBazooka)!.weaponLevel);
        // The comparison includes the order, so exactly the skins 0 to 9 must be owned, listed by
        // rising ID.
        Assert.Equal(
            Enumerable.Range(0, 10), HatsController.instance.skinDatas.Where(IsOwned).Select(hat => hat.skinID));
    }

    /// <summary>
    /// Both patterns are anchored at the end, so a stray per cent sign fails the second case.
    /// </summary>
    [Theory]
    [InlineData(true, @"^HP \+\d+%$")]
    [InlineData(false, @"^HP \+\d+$")]
    public void The_hats_promise_per_cent_where_they_give_per_cent(bool usesUpgrades, string promise)
    {
        using var stage = Enter(level: 2, save: _ => Level11AnnouncementPopupState.Reset(), arrange: _ =>
            (Setting<Level11AnnouncementConfig>().IsEnabled, Setting<UpgradeSystemConfig>().enabled) =
                (true, usesUpgrades));

        Assert.Matches(promise, stage.RunUntilOpen<Level11AnnouncementPopup>().winterHatsHpTexts[0].hpText.Text);
    }

    private static bool IsOwned(SkinData hat) => hat.isOpen;
}
