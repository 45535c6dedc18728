namespace Grimhold.Gameplay;

/// <summary>
/// Keeps a quest in sync with goals that save their own state, such as bosses and zones. They report again at each
/// load, so no step is lost or counted twice if the game ends before the quest is saved.
/// </summary>
public sealed class QuestTally : SceneComponent
{
    [Authored] public List<QuestGoal> goals = [];

    /// <summary>Completed when all goals are met.</summary>
    [Authored] public Quest? quest;

    /// <summary>Has one step done for each goal that is met.</summary>
    [Authored] public StepsQuest? stepsQuest;

    public void Count()
    {
        var met = goals.Count(goal => goal.IsMet);
        if (met == goals.Count) quest?.OnComplete();
        while (stepsQuest is { inited: true, isComplete: false } && stepsQuest.currStep < met) stepsQuest.OnComplete();
    }
}

/// <summary>One goal of a <see cref="QuestTally"/>.</summary>
public sealed class QuestGoal : SceneComponent
{
    [Authored] public QuestTally tally = null!;

    public bool IsMet { get; private set; }

    public void Meet()
    {
        IsMet = true;
        tally.Count();
    }
}
