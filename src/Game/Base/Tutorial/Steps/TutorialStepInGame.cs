namespace Grimhold.Base;

/// <summary>Stops the first raid now and then for a line of advice. It starts by itself.</summary>
public sealed class TutorialStepInGame : TutorialStepBase
{
    /// <summary>Seconds of game time before the first text.</summary>
    [Authored] public float _waitForInGamePanel = 1;

    /// <summary>Seconds of real time for which a text stops the game.</summary>
    [Authored] public float _inGameTextInterval = 3;

    /// <summary>Seconds of real time between two texts.</summary>
    [Authored] public float _inGamePlayInterval = 3;

    private SceneObject? _shownText;

    protected override void OnStarted()
    {
        if (BaseTutorialSave.IsInGameTutorial() && BaseAttackController.IsInvasionState) ProcessTutorialStep();
        else Object.SetActive(false);
    }

    protected override void OnGone()
    {
        HideText();
        base.OnGone();
    }

    protected override async Task ProcessTutorialStepInternal()
    {
        await Wait.Until(() => _uiManager.InitFinished && _uiManager.IsOpen<IBaseInvasionPanel>(), Token);
        await Wait.Seconds(_waitForInGamePanel, Token);
        foreach (var text in Open<IT2InGameTextsPanel>().InGameTexts)
        {
            if (!BaseTutorialSave.IsInGameTutorial()) break;

            // A hint of the raid may have closed the panel meanwhile.
            Open<IT2InGameTextsPanel>();
            _shownText = text;
            text.SetActive(true);
            TimeManager.Pause(text);
            await Wait.RealSeconds(_inGameTextInterval, Token);
            HideText();
            await Wait.RealSeconds(_inGamePlayInterval, Token);
        }

        _uiManager.TryClose<IT2InGameTextsPanel>();
    }

    private void HideText()
    {
        if (_shownText is null) return;

        _shownText.SetActive(false);
        TimeManager.Unpause(_shownText);
        _shownText = null;
    }
}
