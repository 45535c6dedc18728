namespace Grimhold.Content;

/// <summary>
/// What an object means for getting through its world, as far as a <see cref="Rehearsal"/> has to know. One that says
/// nothing raises all its events as soon as the hero can reach it.
/// </summary>
public sealed class ObjectRole
{
    /// <summary>The amount of a loot that never runs out.</summary>
    public const int Endless = int.MaxValue;

    /// <summary>What must be paid before it does anything.</summary>
    public Dictionary<LootType, int> Asks { get; } = [];

    public Dictionary<LootType, int> Yields { get; } = [];

    /// <summary>The action that must be called before it yields.</summary>
    public string? YieldsAfter { get; set; }

    /// <summary>Its events can be raised any number of times.</summary>
    public bool Repeats { get; set; }

    /// <summary>The way that it blocks, and the action that clears it.</summary>
    public (RoomPlan To, string Until)? Bars { get; set; }

    internal Dictionary<string, (string Action, int Times)> Conditions { get; } = [];

    /// <summary>
    /// Says that these events, separated by spaces, follow only when an action has been called so often.
    /// </summary>
    public void Awaits(string events, string action, int times = 1)
    {
        foreach (var name in WorldWiring.Words(events)) Conditions[name] = (action, times);
    }

    /// <summary>Adds what an enemy leaves behind.</summary>
    public void YieldsDropsOf(EnemieType type, bool respawns)
    {
        foreach (var (loot, amount) in Assets.Get<EnemyTable>().Find(type)?.Drops ?? [])
            Yields[loot] = respawns ? Endless : Math.Max(Yields.GetValueOrDefault(loot), amount);
    }
}
