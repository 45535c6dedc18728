namespace Grimhold.Base;

/// <summary>Runs the tutorial's steps in the player's own base, from the one that was saved.</summary>
public sealed class TutorialController : SceneComponent
{
    /// <summary>Ordered by step index.</summary>
    [Authored] public List<TutorialStepBase> _tutorialSteps = [];

    /// <summary>The pad of the loot boxes, which stays away until the tutorial leads there.</summary>
    [Authored] public SceneObject _shopArea = null!;

    static TutorialController() =>
        Statics.OnReset(() => (OnTutorialCompleteEvent, OnTutorialBrainHandEvent) = (null, null));

    public static event Action? OnTutorialCompleteEvent;

    /// <summary>Raised with whether a hand points at the editor's brain button.</summary>
    public static event Action<bool>? OnTutorialBrainHandEvent;

    internal static void ShowBrainHand(bool isShown) => OnTutorialBrainHandEvent?.Invoke(isShown);

    protected override void OnStarted()
    {
        BaseTutorialSave.BeginUnlessIntroduced();
        BaseTutorialSave.SetBaseButtonAsShown();
        if (BaseTutorialSave.IsTutorialComplete())
        {
            Object.SetActive(false);
            return;
        }

        // The player has left his first raid unfinished, and picks the opponent again.
        if (BaseTutorialSave.IsInGameTutorial() && !BaseAttackController.IsInvasionState)
            BaseTutorialSave.SetTutorialIndex(BaseTutorialSave.TutorialInGameStateIndex - 1);

        Process(BaseTutorialSave.GetTutorialIndex());
    }

    private void Process(int index)
    {
        if (index >= _tutorialSteps.Count)
        {
            Finish();
            return;
        }

        _shopArea.SetActive(false);
        _tutorialSteps[index].OnComplete += OnTutorialComplete;
        _tutorialSteps[index].ProcessTutorialStep();
    }

    private void OnTutorialComplete(int tutorialIndex)
    {
        _tutorialSteps[tutorialIndex].OnComplete -= OnTutorialComplete;
        BaseTutorialSave.SetTutorialIndex(tutorialIndex + 1);
        Process(tutorialIndex + 1);
    }

    private void Finish()
    {
        BaseTutorialSave.CompleteTutorial();
        OnTutorialCompleteEvent?.Invoke();
        UI.Legacy.UIManager.BaseButtonRect?.Object.SetActive(true);
        Object.SetActive(false);
    }
}
