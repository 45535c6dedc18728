namespace Grimhold.Base;

/// <summary>Leads to the war room, and ends when the player has picked his first opponent.</summary>
public sealed class TutorialStep2 : TutorialStepBase
{
    [Authored] public ActionArea _tutorialEnterActionArea = null!;
    [Authored] public SceneObject _tutorialArrow = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    protected override async Task ProcessTutorialStepInternal()
    {
        _tutorialArrow.SetActive(true);
        await WhenRaised(_tutorialEnterActionArea.onFillComplete);
        _tutorialArrow.SetActive(false);
        await Explain<IT2AttackExplanationPanel>();

        _uiManager.TryOpen<IBaseAttackScreen>();
        await _signalBus.Next<BaseSignals.InvadeBaseRequestSignal>(Token);
        CompleteTutorial();
    }
}
