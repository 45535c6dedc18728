namespace Grimhold.Gameplay;

/// <summary>Loads the quests below it, also those in closed rooms.</summary>
public sealed class QuestsController : SceneComponent
{
    public void InitQuests()
    {
        foreach (var quest in FindAllBelow<Quest>(includeInactive: true)) quest.Init();
        foreach (var quest in FindAllBelow<StepsQuest>(includeInactive: true)) quest.Init();
    }
}
