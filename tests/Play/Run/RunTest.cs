/*
 * Gives the tests of a run a booted game whose save outlives a session. Start boots a Stage on a
 * temporary folder and waits until the game is playable; StartAgain closes that Stage and boots
 * another on the same folder with the same settings. Everything else here needs a running session,
 * so Start or StartOnLawn comes first. Dispose closes the last session before it deletes the
 * folder.
 */
using Gameplay.ReviveLoot.Data.Save;

namespace Grimhold.Tests;

/// <summary>The real game with numbers of the test's own, which can be closed and started again.</summary>
public abstract class RunTest : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("grimhold-run-");
    private Action _settings = () => { };

    protected Stage Stage { get; private set; } = null!;

    protected static RogueliteData Run => RogueliteUtils.Data;

    protected static ReviveLootData Grave => PlayerGraveSpawner.Data;

    protected static PlayerHealth Life => PlayerHealth.instance;

    protected static uint LivesLeft => TestGame.Service<LimitedLivesSystemController>().GetTotalLivesForActiveMode();

    public void Dispose()
    {
        Stage.Dispose();
        _folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Thresholds of 100, 200 and 300; Damage has three levels, Speed one, and the other perks none.</summary>
    protected static void UsePerks()
    {
        var config = TestGame.Setting<RogueliteConfig>();
        var tables = config.GetDeserialized();
        config.IsEnabled = true;
        tables.LevelRogueliteConfigs.ExpValues = [100, 200, 300];
        tables.ReviveGemRogueliteConfigs.ReviveGemValues = [100, 200];
        // There is a row for each perk, so RowOf finds one for any of them. The value at index 0
        // belongs to level 0, which makes the top level one less than the number of values.
        tables.BuffConfigs = [.. Enum.GetValues<RogueliteBuffType>().Select(perk => new BuffConfig
        {
            BuffType = perk,
            BuffValues = perk switch
            {
                RogueliteBuffType.Damage => [0, 0.1f, 0.2f, 0.3f],
                RogueliteBuffType.Speed => [0, 0.1f],
                _ => [0],
            },
        })];
    }

    /// <summary>
    /// Returns the row itself and no copy, so a test can change the game's table through it.
    /// </summary>
    protected static BuffConfig RowOf(RogueliteBuffType perk) =>
        TestGame.Setting<RogueliteConfig>().GetDeserialized().BuffConfigs.Find(row => row.BuffType == perk)!;

    protected static void UseGrave() => TestGame.Setting<ReviveLootConfig>().IsEnabled = true;

    protected static void UseLives() => TestGame.Setting<LimitedLivesSystemConfiguration>().IsEnabled = true;

    /// <summary>
    /// Kills the hero even though Start has made him immortal.
    /// </summary>
    protected static void Fall() => Life.GetDamage(Life.totalHealth, useHaptic: false);

    /// <summary>
    /// Also true while a screen is opening or closing, unlike the state that WaitFor waits for.
    /// </summary>
    protected static bool IsShown<T>() where T : UIScreenBase => Scenes.Find<T>() is not null;

    /// <summary>The hero neither shoots nor is hit, so that only the test changes what he has.</summary>
    protected void Start(Action settings, Action<DataManager>? save = null, TimeSpan later = default)
    {
        // Kept for StartAgain, which has to apply the same settings to the next session.
        _settings = settings;
        Stage = TestGame.Boot(Arrange, userFolder: _folder.FullName, save: save);
        Stage.RunUntilPlayable();
        PlayerShooter.instance.Enabled = false;
        Life.MakeImmortal();

        // Takes the stage as an argument because the Stage property is not set until Boot returns.
        void Arrange(Stage stage)
        {
            stage.Clock.Advance(later);
            SwitchObjectivesOff();
            settings();
        }
    }

    protected void StartOnLawn(Action settings, Action<DataManager>? save = null)
    {
        // Joins the switch to the settings, so StartAgain comes back to the lawn too.
        Start(settings + (() => Grimhold.Debug.CMMenuController.isOnGreenLevel = true), save);
        Stage.RunUntil(() => !RoomDropController.instance.IsBuilding);
        Stage.Step(2);
    }

    /// <param name="later">After the start of the first session.</param>
    protected void StartAgain(TimeSpan later = default)
    {
        Stage.Step(2);
        Stage.Dispose();
        // Passes no save callback, so the new session reads what the last one wrote.
        Start(_settings, later: later);
    }

    /// <summary>Steps until a screen stands and takes presses.</summary>
    protected T WaitFor<T>() where T : UIScreenBase
    {
        Stage.RunUntil(() => Scenes.Find<T>()?.GetState() == ScreenState.Opened, limit: 5);
        // A screen without a Group counts as ready.
        Stage.RunUntil(() => Scenes.Find<T>()!.Get<Group>() is not { Interactable: false }, limit: 1);
        Stage.Step(2);
        return Scenes.Find<T>()!;
    }

    protected void WaitForClosing<T>() where T : UIScreenBase
    {
        Stage.RunUntil(() => !IsShown<T>(), limit: 3);
        Stage.Step(2);
    }
}
