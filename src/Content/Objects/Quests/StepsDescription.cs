namespace Grimhold.Content;

/// <summary>A quest of several steps. Either it counts objects that report "done", or wires call its steps.</summary>
public sealed class StepsDescription : ObjectDescription
{
    /// <summary>The ids of the objects, each of which is one step, in any order.</summary>
    public string Counts = "";

    /// <summary>How many steps it has, if wires call them.</summary>
    public int Steps;

    /// <summary>Unfinished, it begins anew at each load: for steps against a clock.</summary>
    public bool ResetsAtLoad;

    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site)
    {
        site.Expect(Counts == "" ? Steps > 0 : Steps == 0 && !ResetsAtLoad, "either counts, or steps above 0");

        var quest = site.Root.Add(new StepsQuest { key = site.Key });
        site.Raises("completed", quest.onComplete);
        site.Reports("done", quest.onComplete);
        site.Reports("done", quest.onCompleteOnStart);
        site.Reports("undone", quest.onNotCompleteOnStart);
        if (Counts != "") return;

        var reset = site.Root.Add(new QuestResetZone { stepsQuest = quest });
        site.Counts("step", quest, it => it.OnComplete());
        site.Takes("reset", reset, ResetUnfinished);
        if (ResetsAtLoad) site.OnLoaded.Wire(reset, ResetUnfinished);
    }

    public override void Connect(ObjectSite site)
    {
        var quest = site.Root.Require<StepsQuest>();
        var tally = Counts == "" ? null : QuestDescription.AddTally(site, Counts, "step");
        tally?.stepsQuest = quest;

        var count = tally?.goals.Count ?? Steps;
        quest.stepQuestDatas = [.. Enumerable.Range(1, count).Select(number => AddStep(site, quest, number))];
        quest.onComplete.Wire(quest, _ => QuestDescription.Chime(SoundKeys.QuestDone));
        site.Role.Awaits("completed done", "step", count);
    }

    private static void ResetUnfinished(QuestResetZone reset)
    {
        if (!reset.stepsQuest!.isComplete) reset.ResetStepsQuest();
    }

    private static StepsQuest.StepQuestData AddStep(ObjectSite site, StepsQuest quest, int number)
    {
        var (step, name) = (new StepsQuest.StepQuestData(), $"step{number}");
        var reached = site.Root.AddChild(name).Add(new Relay());
        step.onCompleteAction.Wire(reached, (relay, done) =>
        {
            QuestDescription.Chime(SoundKeys.QuestStep);
            relay.Raise();
            done();
        });

        site.Reports(name, reached.OnRaised);
        site.Reports(name, step.onCompleteOnStart);
        site.Reports(name, quest.onCompleteOnStart);
        site.Role.Awaits(name, "step", number);
        return step;
    }
}
