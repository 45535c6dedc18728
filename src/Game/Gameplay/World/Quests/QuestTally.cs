namespace Grimhold.Gameplay;

/// <summary>
/// Keeps a quest level with goals that remember themselves, such as bosses and zones. Since they report again at each
/// load, no step is lost or counted twice when the game ends between a deed and the quest's save.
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
