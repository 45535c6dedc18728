namespace Grimhold.Meta;

/// <summary>Scores the quests and the finish of its world in the piggy race.</summary>
/// <remarks>It listens only to objects of its own world, which are destroyed with it.</remarks>
public sealed class PiggyRaceLevelScoreController : SceneComponent
{
    [Authored] public LootDropArea[] _questScore = [];
    [Authored] public LootDropArea[] _finishScore = [];
    [Authored] public Quest[] _quests = [];
    [Authored] public Quest[] _finishes = [];

    protected override void OnStarted() => Run(Listen());

    private static void ListenTo(LootDropArea[] zones, Quest[] quests, PiggyRaceScoreType type)
    {
        foreach (var quest in quests) quest.onComplete.Add(() => PiggyRaceSignals.Score(type));
        foreach (var zone in zones)
        {
            zone.onComplete.Add(() =>
            {
                // A zone that was paid in an earlier run raises its event again while it loads.
                if (zone.IsLoaded) PiggyRaceSignals.Score(type);
            });
        }
    }

    private IEnumerator<Wait> Listen()
    {
        var isLoading = _questScore.Concat(_finishScore).Any(zone => !zone.IsLoaded)
            || _quests.Concat(_finishes).Any(quest => !quest.inited);
        if (isLoading) yield return Wait.NextFrame();

        ListenTo(_questScore, _quests, PiggyRaceScoreType.Quest);
        ListenTo(_finishScore, _finishes, PiggyRaceScoreType.Finish);
    }
}
