/*
 * Stores a changed choice first and then calls Apply, which reads the choices back and passes them
 * on to sound, haptics and the buttons. Sound and vibration are kept in the preferences, while
 * music goes through AudioSettingsController into the saved game. Restarting the world takes two
 * steps: ResetLevel asks the player, and PerformLevelReset clears the progress and has the scene
 * built again.
 */
namespace Grimhold.Gameplay;

/// <summary>What the buttons of the settings screen do. It lives in the scene, to act while that is hidden.</summary>
public sealed class SettingsController : SceneService<SettingsController>
{
    private const string SoundKey = "isSoundEnabled";
    private const string VibroKey = "isVibroEnabled";

    [Authored] public ButtonActiveSwitch? soundButtonActiveSwitch;
    [Authored] public ButtonActiveSwitch? musicButtonActiveSwitch;
    [Authored] public ButtonActiveSwitch? vibroButtonActiveSwitch;
    [Authored] public Label? CurrentLanguageText;

    /// <summary>
    /// Read from the preferences on each call, so there is no field to keep in step; without a
    /// stored value it is true.
    /// </summary>
    public bool isSoundEnabled => PlayerPrefsHelper.GetBoolDirect(SoundKey, true);

    public bool isVibroEnabled => PlayerPrefsHelper.GetBoolDirect(VibroKey, true);

    private static PiggyRaceManager Race => Scenes.Active.Container.Resolve<PiggyRaceManager>();

    public void SwitchSoundSettings()
    {
        PlayerPrefsHelper.SetBoolDirect(SoundKey, !isSoundEnabled);
        Apply();
    }

    public void SwitchVibroSettings()
    {
        PlayerPrefsHelper.SetBoolDirect(VibroKey, !isVibroEnabled);
        Apply();
    }

    public void SwitchMusicSettings()
    {
        // For music the switch already takes effect inside SetMusicEnabled; Apply then only brings
        // the button up to date.
        AudioSettingsController.instance.SetMusicEnabled(!AudioSettingsController.instance.isMusicEnabled);
        Apply();
    }

    public void OpenLanguageSelectionPopup() => CanvasLanguageSelection.Instance.Open();

    public void RestorePurchase() => RestorePurchasesController.instance.UpdateRestore();

    public void ShowGDPR() => ZentarKit.ShowGDPRSettings();

    /// <summary>Frees a hero who is stuck.</summary>
    public void ResetPlayerPosition()
    {
        if (WorldsController.instance.currentWorld is not { } world) return;

        PlayerController.instance.Transform.Position = world.respawnPointsController.GetMainRespawnPoint();
    }

    /// <summary>Asks for confirmation, and then restarts the world.</summary>
    public void ResetLevel()
    {
        var losses = LocaHelper.GetText("level_restart_message");
        if (Race.GetState() == PiggyRaceState.Joined) losses += $"\n{LocaHelper.GetText("level_restart_race")}";
        ActionPopupController.instance.EnablePopup(
            LocaHelper.GetText("settings_level_restart").ToUpperInvariant(), losses, PerformLevelReset, null,
            over: true, losesProgress: true);
    }

    protected override void OnStarted() => Apply();

    internal static void PerformLevelReset()
    {
        // This runs some time after the question was asked. If loading has begun or no world is
        // present by then, it leaves before anything is cleared.
        if (GameController.isOnLoading || WorldsController.instance.currentWorld is not { } world) return;

        Race.Forfeit();
        DataManager.Instance.Get<RogueliteData>().EndRun();
        // Comes before the wallets are emptied, so that whatever this credits falls under the same
        // removal.
        PlayerLootCollector.instance.ReceiveAll();
        GameController.instance.ResetWorldSave();
        var wallets = DataManager.Instance.Get<LootDataContainer>();
        var placement = new AnalyticsPlacement(Placement.core_game_data_reset);
        foreach (var loot in LootUtility.LootTypes)
        {
            // Loot without the Restart flag keeps its full amount; loot that has it, alone or
            // among other flags, is removed entirely.
            if (LootUtility.LossesOf(loot).HasFlag(SaveLoss.Restart)) wallets.RemoveAll(loot, placement);
        }

        // Has to be stored before Restart, so that the hero's saved position is the main respawn
        // point when the scene is built again.
        PlayerSaveLoadPosition.instance.SaveSpecificPosition(world.respawnPointsController.GetMainRespawnPoint());
        GameController.instance.Restart();
    }

    internal void Apply()
    {
        Sound.Muted = !isSoundEnabled;
        Haptics.Enabled = isVibroEnabled;
        soundButtonActiveSwitch?.SetActiveButton(isSoundEnabled);
        musicButtonActiveSwitch?.SetActiveButton(AudioSettingsController.instance.isMusicEnabled);
        vibroButtonActiveSwitch?.SetActiveButton(isVibroEnabled);
        CurrentLanguageText?.Text = LocaHelper.GetText("langName", Localization.LanguageCode);
    }
}
