namespace Grimhold.Tests;

/// <summary>Notices each step that a play-through makes in the quests of its worlds.</summary>
internal sealed class QuestSteps
{
    private const int FramesBetweenLooks = 6;

    private readonly HashSet<string> _reached = [];
    private (string Name, Func<object> State)[] _watched = [];
    private World? _world;

    /// <summary>
    /// True once for each state that a boss, a quest, a machine, a ferry or a key item is in for the first time. Steps
    /// that a restart undoes, such as those against a clock, can therefore be made the second time.
    /// </summary>
    public bool HasMadeOne()
    {
        if (Time.Frame % FramesBetweenLooks != 0 || GameController.isOnLoading) return false;
        if (WorldsController.instance?.currentWorld is not { } world) return false;

        var isFirstLook = world != _world;
        if (isFirstLook) (_world, _watched) = (world, [.. PartsOf(world)]);

        var news = _watched.Count(part => _reached.Add($"{world.worldName} {part.Name} {part.State()}"));
        return news > 0 && !isFirstLook;
    }

    private static IEnumerable<(string, Func<object>)> PartsOf(World world)
    {
        return
        [
            .. Watch<BossRoomSpawner>(lair => lair.isKilled),
            .. Watch<Quest>(quest => quest.isComplete),
            .. Watch<StepsQuest>(quest => quest.currStep),
            .. Watch<Exchanger>(machine => machine.limitedAmount),
            .. Watch<LineExchanger>(line => (line.currStep, line.processStep, line.limitedAmount)),
            .. Watch<FerryMover>(ferry => ferry is { hasPlayer: true, isOnMove: true, travelT: > 0.4f }),
            .. Watch<GuideMark>(mark => (mark.Zone?.isComplete, mark.IsFight && mark.Object.IsActive)),
            .. from loot in LootUtility.LootTypes
            where LootController.instance.IsQuestLoot(loot)
            select ($"{loot}", (Func<object>)(() => LootSources.Carried(loot))),
        ];

        IEnumerable<(string, Func<object>)> Watch<T>(Func<T, object> state) where T : class => world
            .FindAllBelow<T>(includeInactive: true)
            .Select((part, index) => ($"{typeof(T).Name} {index}", (Func<object>)(() => state(part))));
    }
}
