using Legacy.Settings;

namespace Grimhold.Gameplay;

/// <summary>The background music: which track belongs to this world, and whether the player wants to hear it.</summary>
public sealed class AudioSettingsController : SceneService<AudioSettingsController>
{
    /// <summary>The key of the track for worlds 3, 6, 9 and so on.</summary>
    [Authored] public string level1MusicRef = "";

    /// <summary>The key of the track for worlds 1, 4, 7.</summary>
    [Authored] public string level2MusicRef = "";

    /// <summary>The key of the track for worlds 2, 5, 8, and for the base.</summary>
    [Authored] public string level3MusicRef = "";

    /// <summary>The key of the track for all missions.</summary>
    [Authored] public string missionsMusicRef = "";

    public bool isMusicEnabled => SaveData.IsMusicEnabled;

    private static SettingsDataContainer SaveData => DataManager.Instance.Get<SettingsDataContainer>();

    public void SetMusicEnabled(bool enableMusic)
    {
        SaveData.IsMusicEnabled = enableMusic;
        UpdateMusicState();
    }

    /// <summary>Applies the player's switch again, after something else has silenced the music.</summary>
    public void UpdateMusicState() => SetMusicState(isMusicEnabled);

    public void SetMusicState(bool isEnabled) =>
        Music.Enabled = isEnabled && RemoteConfigLoader.MusicSettingsConfig.enabled;

    /// <summary>Starts the world's own track, or returns to it after another one.</summary>
    public void PlayWorldMusic()
    {
        UpdateMusicState();
        Music.Play(TrackFor(WorldsController.instance.currentWorld?.worldNumber ?? 0));
    }

    protected override void OnEnabled() => WorldsController.InitializationDone += PlayWorldMusic;

    protected override void OnDisabled() => WorldsController.InitializationDone -= PlayWorldMusic;

    internal string TrackFor(int worldNumber)
    {
        if (GameModeController.isInMissionMode) return missionsMusicRef;
        if (GameModeController.isInBaseMode) return level3MusicRef;

        return (worldNumber % 3) switch
        {
            0 => level1MusicRef,
            1 => level2MusicRef,
            _ => level3MusicRef,
        };
    }
}
