using Gameplay.GridSystemAdapter.Save.Data.Base;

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

        // The rows below the free opponent show what is to come.
        if (DataManager.Instance.Get<BaseAttackDefenceCacheData>().UsersToAttack.Count == 0)
            _signalBus.Fire(new BaseSignals.BaseUsersToAttackRequestSignal(IsFree: true));
        await Explain<IT2AttackExplanationPanel>();

        Open<IBaseAttackScreen>();
        await _signalBus.Next<BaseSignals.InvadeBaseRequestSignal>(Token);
        CompleteTutorial();
    }
}
