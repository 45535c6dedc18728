namespace Grimhold.Content;

/// <summary>Remembers that something has been achieved, and reports it again at each load.</summary>
public sealed class QuestDescription : ObjectDescription
{
    /// <summary>The ids of objects that report "done". It completes by itself when all have.</summary>
    public string Needs = "";

    /// <summary>It is forgotten when the world is left.</summary>
    public bool Unsaved;

    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site)
    {
        var quest = site.AddMemory();
        quest.isOneTime = Unsaved;
        quest.onComplete.Wire(quest, _ => Chime(SoundKeys.QuestDone));

        site.Raises("completed", quest.onComplete);
        site.Reports("undone", quest.onNotCompleteOnStart);
        site.Takes("complete", quest, it => it.OnComplete());
        site.Takes("reset", site.Root.Add(new QuestResetZone { simpleQuest = quest }), it => it.ResetSimpleQuest());
        site.Role.Awaits("completed done", "complete");
    }

    public override void Connect(ObjectSite site)
    {
        if (Needs == "") return;

        var tally = AddTally(site, Needs, "complete");
        tally.quest = site.Root.Require<Quest>();
        site.Role.Awaits("completed done", "complete", tally.goals.Count);
    }

    internal static void Chime(string sound)
    {
        if (!GameController.isOnLoading) Sound.Play(sound);
    }

    /// <param name="action">What the meeting of a goal amounts to.</param>
    internal static QuestTally AddTally(ObjectSite site, string ids, string action)
    {
        var tally = site.Root.Add(new QuestTally());
        foreach (var done in site.StatesOf(ids))
        {
            var goal = site.Root.AddChild("Goal").Add(new QuestGoal { tally = tally });
            tally.goals.Add(goal);
            done.WireTo(new ObjectAction<QuestGoal>(site, action, goal, it => it.Meet()));
        }

        site.OnLoaded.Wire(tally, it => it.Count());
        return tally;
    }
}
