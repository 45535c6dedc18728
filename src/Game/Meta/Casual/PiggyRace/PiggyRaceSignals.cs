namespace Grimhold.Meta;

/// <summary>Where the player stands with the piggy race.</summary>
public enum PiggyRaceState
{
    Anticipation,
    Ready,
    Joined,
    Finished,
    Unavailable,
}

/// <summary>What has scored in the race: an opened room, a world's finish, or its quest.</summary>
public enum PiggyRaceScoreType
{
    Regular,
    Finish,
    Quest,
}

/// <summary>The signals of the piggy race, which every scene can fire and subscribe to.</summary>
public static class PiggyRaceSignals
{
    public static void Install(Container container)
    {
        container.DeclareSignal<PiggyRaceScoreObtainSignal>();
        container.DeclareSignal<PiggyRaceScoreAddedSignal>();
        container.DeclareSignal<PiggyRaceStateUpdateRequestSignal>();
        container.DeclareSignal<PiggyRaceStateUpdatedSignal>();
        container.DeclareSignal<PiggyRaceOpenWidgetRequestSignal>();
    }

    /// <summary>Reports something that scores, for callers that have no bus of their own.</summary>
    public static void Score(PiggyRaceScoreType type)
    {
        if (SceneContextHelper.TryResolveUsingDi(SceneContextType.Project, out SignalBus? signalBus))
            signalBus.Fire(new PiggyRaceScoreObtainSignal(type));
    }

    /// <summary>Something has happened that scores during a race.</summary>
    public sealed record PiggyRaceScoreObtainSignal(PiggyRaceScoreType ScoreType);

    /// <summary>The player's saved score has grown by so much.</summary>
    public sealed record PiggyRaceScoreAddedSignal(uint Value);

    /// <summary>Asks for a <see cref="PiggyRaceStateUpdatedSignal"/>.</summary>
    public sealed record PiggyRaceStateUpdateRequestSignal;

    public sealed record PiggyRaceStateUpdatedSignal(PiggyRaceState State);

    /// <summary>Asks the race's widget to open the screen of its state.</summary>
    public sealed record PiggyRaceOpenWidgetRequestSignal;
}
