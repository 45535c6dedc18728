namespace Grimhold.Gameplay;

/// <summary>
/// Drives a run through a world: opens the choice of perks, resumes what the last session left unfinished, and ends the
/// run with the world, which pays its reward in the save that counts it as won.
/// </summary>
public sealed class RogueliteStateHandler(UIManager uiManager) : IInitializableAfterAll, IDisposable
{
    private bool _isLevelingUp;

    /// <summary>How the last world was won, for the screen that shows it.</summary>
    public RogueliteWin? LastWin { get; private set; }

    private static RogueliteData Data => RogueliteUtils.Data;

    public void OnAllInitFinished()
    {
        // Also while perks are switched off: what a run has left ends with its world.
        LevelController.OnLevelComplete += OnLevelComplete;
        if (!RogueliteUtils.Config.IsEnabled) return;

        RogueliteData.OnLevelUpStart += OnLevelUpStart;
        RogueliteData.OnLevelUpComplete += OnLevelUpComplete;
        LevelController.OnWorldCreated += OnWorldCreated;
        RogueliteUtils.Config.InitializeConfig();
    }

    public void Dispose()
    {
        RogueliteData.OnLevelUpStart -= OnLevelUpStart;
        RogueliteData.OnLevelUpComplete -= OnLevelUpComplete;
        LevelController.OnWorldCreated -= OnWorldCreated;
        LevelController.OnLevelComplete -= OnLevelComplete;
    }

    /// <summary>Closing the game on the death screen must not avoid the loss of perks.</summary>
    private static void CheckForReviveBuffs()
    {
        if (Data.HasBuffRewards) PlayerHealth.instance.Die(isInitialization: false);
    }

    // The level numbers still name the won world, and the wallet is still that of its round.
    private void OnLevelComplete()
    {
        if (HeroStats.Run is not null)
        {
            LastWin = RogueliteWin.Of(Data.GetRunStats() with { WorldNum = LevelController.instance.worldNum });
            LastWin.Pay();
        }

        Data.EndRun();
    }

    private void OnWorldCreated()
    {
        Data.BeginRun();
        _isLevelingUp = false;
        if (!RogueliteUtils.Config.IsConfigActive) return;

        CheckForReviveBuffs();
        Data.CheckForLevelUp();
    }

    // A level that is due while the last choice is still closing is announced again by the next gain.
    private void OnLevelUpStart(int level)
    {
        if (_isLevelingUp || uiManager.IsOpen<IRogueliteBuffPanel>() || PlayerHealth.instance is not { } hero) return;

        _isLevelingUp = true;
        OfferPerks(hero).Forget();
    }

    private void OnLevelUpComplete(int level)
    {
        _isLevelingUp = false;
        Data.CheckForLevelUp();
    }

    private async Task OfferPerks(PlayerHealth hero)
    {
        // The kill that brought the level may have cost him his life in the same frame.
        await Wait.NextFrame(hero.LifeToken);
        await RogueliteUtils.WaitForTurn(hero.LifeToken);
        await Wait.Until(() => !hero.IsDown && ScreenOwner.IsTurnFree, hero.LifeToken);

        // Meanwhile a death or the end of the world may have ended the run.
        _isLevelingUp = Data.IsLevelUpDue && !PlayerFinishActions.instance.isOnFinish;
        if (_isLevelingUp) uiManager.Open<IRogueliteBuffPanel>()?.SetBuffs(RogueliteUtils.GetRandomizedBuffTypes());
    }
}
