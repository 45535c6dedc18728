/*
 * Checks that sound, music, vibration and quality settings act at once, come back after a reload
 * or restart, and give way to the configuration where they should. The tests drive the settings
 * controllers, then read the static switches or the saved container. The last test plays the level
 * reset through its confirmation popup and compares loot, rooms and hero position with the state
 * before.
 */
using Gameplay.Core.Quality;
using Legacy.Settings;

namespace Grimhold.Tests;

public sealed class SettingsTests
{
    private static SettingsDataContainer Saved => DataManager.Instance.Get<SettingsDataContainer>();

    [Fact]
    public void Switches_act_at_once_and_hold_after_a_reload()
    {
        using var stage = Enter();
        Assert.Equal((false, true, true), (Sound.Muted, Music.Enabled, Haptics.Enabled));

        SettingsController.instance.SwitchSoundSettings();
        SettingsController.instance.SwitchMusicSettings();
        SettingsController.instance.SwitchVibroSettings();
        Assert.Equal((true, false, false), (Sound.Muted, Music.Enabled, Haptics.Enabled));

        // The statics are put back by hand after the suspend. The reload therefore has to bring
        // the switched values from the save, otherwise the last check would pass on values merely
        // left in memory.
        stage.Suspend(TimeSpan.Zero);
        (Sound.Muted, Music.Enabled, Haptics.Enabled) = (false, true, true);
        stage.Await(ApplicationState.ReloadGameAsync());
        stage.RunUntilPlayable();
        Assert.Equal((true, false, false), (Sound.Muted, Music.Enabled, Haptics.Enabled));
    }

    [Fact]
    public void Music_that_the_configuration_forbids_stays_silent()
    {
        using var stage = Enter();
        RemoteConfigLoader.MusicSettingsConfig.enabled = false;

        AudioSettingsController.instance.SetMusicEnabled(true);

        Assert.False(Music.Enabled);
    }

    /// <summary>
    /// The configured level counts while no default was applied, or when the stored number is no
    /// valid level, as with 7. Names are matched by case: "LOW" gives Low, but "low" is unknown and
    /// falls back to Medium. A number in text such as "2" is accepted. In the last row the stored 0
    /// is valid and wins over "LOW".
    /// </summary>
    [Theory]
    [InlineData(false, 0, "LOW", QualityLevel.Low)]
    [InlineData(false, 0, "low", QualityLevel.Medium)]
    [InlineData(true, 7, "2", QualityLevel.Low)]
    [InlineData(true, 0, "LOW", QualityLevel.High)]
    public void The_configured_quality_holds_until_the_player_has_a_valid_one(
        bool wasApplied, int stored, string configured, QualityLevel expected)
    {
        using var stage = Enter();
        (Saved.AreDefaultQualitySettingsApplied, Saved.QualityType) = (wasApplied, stored);
        ConfigManager.Instance.Get<QualitySettingsConfiguration>().DefaultLevel = configured;

        stage.RestartWorld();

        Assert.Equal((expected, (int)expected), (Quality.Level, Saved.QualityType));
    }

    [Fact]
    public void Quality_goes_round_its_levels_and_asks_a_hasty_player_to_wait()
    {
        using var stage = Enter(_ =>
        {
            Prefs.SetInt("CurrentQualityType", (int)QualityType.MEDIUM);
            Prefs.SetInt("IsDefaultFetched", 1);
        });
        var quality = SettingsQualityController.instance;
        // The wait between two switches has to run on in a paused game, because the whole test
        // happens in a pause.
        TimeManager.Pause(this);

        quality.SwitchSettings();
        stage.Run(1.2);
        quality.SwitchSettings();
        stage.Step();
        // The first switch went from Medium to Low. The second came 1.2 s later and was refused,
        // so the level is still Low.
        Assert.Equal(QualityLevel.Low, Quality.Level);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text == "Please wait 4 s");

        // Now 5.1 s have passed since the first switch, and the next one goes from Low round to
        // High.
        stage.Run(3.9);
        quality.SwitchSettings();
        Assert.Equal((QualityLevel.High, "High"), (Quality.Level, quality.QualityName));
    }

    [Fact]
    public void The_level_reset_asks_first_then_closes_the_rooms_and_takes_all_but_the_currencies()
    {
        using var stage = Enter();
        var start = Hero.Position;
        LootType[] kinds = [LootType.Coin_1, LootType.Gem_1, LootType.BrainOrb, LootType.Brick_1, LootType.GearGoldKey];
        // Tops each kind up to exactly five, whatever the hero starts with.
        foreach (var kind in kinds) Give(kind, 5 - Owned(kind));
        AllRooms[1].OpenRoom();
        PlayerSaveLoadPosition.instance.SaveSpecificPosition(AllRooms[1].Transform.Position);

        SettingsController.instance.ResetLevel();
        stage.Run(0.5);
        // Half a second after the request nothing is reset yet; only the yes button starts it.
        Assert.True(AllRooms[1].IsOpen);
        stage.Press(Scenes.Find<ActionPopup>()!.yesButton.Require<Button>());
        stage.RunIntoNextWorld();

        Assert.Equal([5, 5, 5, 0, 0], kinds.Select(Owned));
        Assert.Single(AllRooms, room => room.IsOpen);
        // The position saved in the second room must be gone too, or the hero would appear there
        // instead of at the start.
        Assert.InRange(Vector3.Distance(start, Hero.Position), 0, 0.2f);
    }
}
