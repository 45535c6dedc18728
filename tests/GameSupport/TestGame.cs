using Grimhold.Content;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>The real game on a stage: <c>using var stage = TestGame.Boot();</c></summary>
public static class TestGame
{
    /// <summary>Starts the game and steps until the core scene runs and all its services have started.</summary>
    /// <param name="arrange">Runs before the first scene: set preferences, write saves, replace assets.</param>
    /// <param name="userFolder">The folder of an earlier stage that was given one, to start with its files.</param>
    /// <param name="level">The story level to start at, if not the saved one, with the last world announced.</param>
    /// <param name="save">Runs when the saved game has been loaded and no service has read it yet.</param>
    public static Stage Boot(
        Action<Stage>? arrange = null, int seed = 1, string? userFolder = null, Profile profile = Profile.Plain,
        int? level = null, Action<DataManager>? save = null)
    {
        var stage = Launch(arrange, seed, userFolder, profile);
        if (level is not null || save is not null)
        {
            stage.RunUntil(() => DataManager.Instance is { InitFinished: true }, limit: 20);
            if (level is not null) LevelJump.Write(level.Value, WorldPlan.Files.Length);
            if (level > 1) Level11AnnouncementPopupState.MarkAsSeen();
            save?.Invoke(DataManager.Instance);
        }

        stage.RunUntilInCoreScene();
        return stage;
    }

    /// <summary>Only opens the first scene.</summary>
    public static Stage Launch(
        Action<Stage>? arrange = null, int seed = 1, string? userFolder = null, Profile profile = Profile.Plain)
    {
        var stage = Stage.Prepare(seed, userFolder);
        if (profile == Profile.Plain) PlainSettings.Use();
        else if (profile == Profile.Classic) SettingsProfile.Use(SettingsProfile.Classic);

        GrimholdGame.Register();
        arrange?.Invoke(stage);
        ExpectPlacedPreferences();
        GrimholdGame.Open();
        return stage;
    }

    /// <summary>Also for after a restart or a reload. Returns the seconds that it took.</summary>
    public static double RunUntilInCoreScene(this Stage stage, double limit = 20) => stage.RunUntil(
        () => !ApplicationState.IsReloading && Scenes.Progress >= 1 && Scenes.Active.Name == SceneNames.Core
            && Service<InitializablesManager>().AllInitFinished,
        limit);

    /// <summary>A remote item, to change before the boot: <c>Setting&lt;AdsConfig&gt;().fsDelay = 5</c>.</summary>
    public static T Setting<T>() where T : class, new() => ZentarDialManager.GetItemOrDefault<T>();

    /// <summary>The player is away for so long; the clocks of device, server and game all move on.</summary>
    public static void SkipHours(this Stage stage, double hours)
    {
        var arrival = stage.Clock.UtcNow.AddHours(hours).ToUnixTimeSeconds();
        stage.Suspend(TimeSpan.FromHours(hours));
        stage.RunUntil(() => Zentar.Utils.TrustedTime.Timestamp >= arrival);
        stage.Step();
    }

    /// <summary>The steps of a funnel that were reported: position, name, and the values under these keys.</summary>
    public static IEnumerable<string> FunnelSteps(string funnel, params string[] keys) => ZKAnalytics.Events
        .Where(report => Equals(report.Values.GetValueOrDefault("funnel_name"), funnel))
        .Select(report => string.Join(' ', ((string[])["step_position", "step_name", .. keys])
            .Select(key => report.Values.GetValueOrDefault(key)).OfType<object>()));

    /// <summary>
    /// Only a game that runs shows which preferences there are. Those of tests begin with "test", or are there from the
    /// start.
    /// </summary>
    private static void ExpectPlacedPreferences()
    {
        var given = Prefs.Keys;
        App.Quitting += () =>
        {
            foreach (var key in Prefs.Keys.Except(given).Where(key => !key.StartsWith("test")))
            {
                if (SaveTable.FindPreference(key) is null)
                    Log.Error($"{nameof(SaveTable)} does not say what takes the preference '{key}'");
            }
        };
    }

    /// <summary>A service of the active scene or of the project.</summary>
    public static T Service<T>() => SceneContextHelper.ResolveUsingDi<T>(SceneContextType.Latest);
}
