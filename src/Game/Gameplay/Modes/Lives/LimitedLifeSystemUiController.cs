/*
 * Reacts to two triggers, a new life count in the current mode and the creation of a world, and
 * both lead to HandleScreen, which compares the lives with the screen's state. It subscribes only
 * after the lives controller has initialised, and only if the system is enabled by then.
 */
namespace Grimhold.Gameplay;

/// <summary>Keeps the out-of-lives screen open for exactly as long as the current mode has no life.</summary>
public sealed class LimitedLifeSystemUiController(UIManager uiManager, LimitedLivesSystemController lives)
    : IInitializableAfter<LimitedLivesSystemController>, IDisposable
{
    public void OnInitFinishedFor(LimitedLivesSystemController source)
    {
        if (!LimitedLivesSystemController.Config.IsEnabled) return;

        lives.LifeCountChanged += OnLifeCountChanged;
        LevelController.OnWorldCreated += HandleScreen;
    }

    public void Dispose()
    {
        lives.LifeCountChanged -= OnLifeCountChanged;
        LevelController.OnWorldCreated -= HandleScreen;
    }

    private void OnLifeCountChanged(GameMode mode, uint count)
    {
        // Counts of other modes are ignored, since the screen speaks only for the mode being
        // played.
        if (mode == GameModeController.currentGameMode) HandleScreen();
    }

    private void HandleScreen()
    {
        if (!HeroStats.HasLife(GameModeController.currentGameMode)) uiManager.TryOpen<IOutOfLivesScreen>();
        else if (uiManager.TryGetScreen(out IOutOfLivesScreen? screen) && screen is UIScreenBase { IsStaying: true })
            uiManager.Close<IOutOfLivesScreen>();
    }
}
