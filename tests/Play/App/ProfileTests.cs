/*
 * Checks how settings are layered, from shipped values through the profile to a developer's file,
 * and how a game begins at a chosen level.
 */
namespace Grimhold.Tests;

public sealed class ProfileTests
{
    [Fact]
    public void A_profile_is_laid_over_the_shipped_settings_and_a_developers_file_over_both()
    {
        using var stage = Launch(
            _ =>
            {
                App.IsDevelopment = true;
                // The file names a single field. The others of the same config must keep their
                // values from the layers below, as hasLimit shows.
                Files.Write(
                    ZentarDialManager.SettingsFile, """{ "LevelsLimitConfig": { "levelsAvailableCount": 2 } }""");
            },
            profile: Profile.Classic);

        Assert.True(Setting<MusicSettingsConfig>().enabled);
        Assert.True(Setting<LevelsLimitConfig>().hasLimit);
        Assert.Equal(2, Setting<LevelsLimitConfig>().levelsAvailableCount);
    }

    [Fact]
    public void The_classic_profile_does_not_announce_the_last_world_which_its_chain_lacks()
    {
        using var stage = Enter(
            profile: Profile.Classic, level: 2, save: _ => Level11AnnouncementPopupState.Reset());
        stage.Run(3);

        // The seen mark was reset in the save, so it would be set again if the announcement had
        // appeared.
        Assert.False(Level11AnnouncementPopupState.HasBeenSeen);
    }

    [Fact]
    public void A_game_can_start_at_a_level_of_a_later_round_and_skip_the_clock()
    {
        using var stage = Enter(
            _ => (Setting<LevelsLimitConfig>().hasLimit, Setting<LevelsLimitConfig>().levelsAvailableCount) = (true, 2),
            level: 4);
        // With two levels to a round, levels 1 and 2 make the first round and 3 and 4 the second,
        // so level 4 is world 2 of round 2.
        Assert.Equal((4, 2, 2), (Levels.totalLvl, Levels.worldNum, PrestigeController.instance.currPrestiegeLvl));

        var before = Service<ITimeProvider>().UtcNow;
        stage.SkipHours(30);
        // The tolerance of 0.01 hours is 36 seconds.
        Assert.InRange((Service<ITimeProvider>().UtcNow - before).TotalHours, 29.99, 30.01);
    }
}
