/*
 * Clears a quest's saved progress, then raises its start events by hand, because ResetData raises
 * none.
 */
namespace Grimhold.Gameplay;

/// <summary>Undoes a quest, and has it set its scenery up anew.</summary>
public sealed class QuestResetZone : SceneComponent
{
    [Authored] public Quest? simpleQuest;
    [Authored] public StepsQuest? stepsQuest;

    public void ResetSimpleQuest()
    {
        simpleQuest?.ResetData();
        simpleQuest?.onNotCompleteOnStart.Invoke();
    }

    public void ResetStepsQuest()
    {
        if (stepsQuest is null) return;

        stepsQuest.ResetData();
        stepsQuest.onNotCompleteOnStart.Invoke();
        // Raised for all steps, whereas a load raises it only for the next one, since any of them
        // may have been done.
        foreach (var step in stepsQuest.stepQuestDatas) step.onNotCompleteOnStart.Invoke();
    }
}
