namespace Grimhold.Content;

/// <summary>
/// Where one object of a world is built, and how it offers its events and actions to the file's wires.
/// </summary>
public sealed class ObjectSite
{
    private readonly WorldWiring _wiring;

    internal ObjectSite(WorldWiring wiring, string id, string title)
    {
        (_wiring, Id, Title) = (wiring, id, title);
        wiring.Sites.Add(this);
    }

    /// <summary>
    /// The object, on its spot. It is active while its room stands and it is not hidden; wires reach it at any time.
    /// </summary>
    public required SceneObject Root { get; init; }

    /// <summary>A name for what it saves, unique within the world.</summary>
    public required string Key { get; init; }

    /// <summary>The root of the world.</summary>
    public SceneObject World => _wiring.World;

    public WorldPlan Plan => _wiring.Plan;

    public Theme Theme => Plan.Theme;

    public Room Room => _wiring.Rooms[RoomPlan];

    public RoomPlan RoomPlan => Home ?? throw Fault("a place in the objects of a room");

    /// <summary>The world's place in the story, from 0; -1 outside the story.</summary>
    public int WorldIndex => World.Require<World>().worldNumber - 1;

    /// <summary>
    /// Raised at each load after the quests, whether or not the object is active: the time to read saves.
    /// </summary>
    public WiredEvent OnLoaded => World.Require<World>().onLoaded;

    public ObjectRole Role { get; } = new();

    /// <summary>The moving part that takes the objects which ride on it.</summary>
    public SceneObject? Carrier { get; set; }

    internal RoomPlan? Home { get; init; }

    /// <summary>Null for the site of a room itself.</summary>
    internal ObjectDescription? Description { get; init; }

    internal string Id { get; }

    internal string Title { get; }

    internal Dictionary<string, ObjectEvent> Events { get; } = [];

    internal Dictionary<string, ObjectAction> Actions { get; } = [];

    /// <summary>Declares an event that marks a moment. Several sources may share a name.</summary>
    public void Raises<T>(string name, WiredEvent<T> source) => EventNamed(name).Add(source);

    /// <summary>Declares an event that reports a state, and is raised again each time the world is loaded.</summary>
    public void Reports<T>(string name, WiredEvent<T> source)
    {
        Raises(name, source);
        Events[name].IsRepeatedAtLoad = true;
    }

    /// <summary>Declares an action that may safely be called again. As with any wire, it captures nothing.</summary>
    public void Takes<T>(string name, T target, Action<T> call) where T : class =>
        Actions[name] = new ObjectAction<T>(this, name, target, call);

    /// <summary>Declares an action that gives or counts something. No reported state may be wired to it.</summary>
    public void Counts<T>(string name, T target, Action<T> call) where T : class =>
        Actions[name] = new ObjectAction<T>(this, name, target, call) { IsCounted = true };

    /// <summary>Refuses the file unless the condition holds: <c>Expect(Delay > 0, "a delay above 0")</c>.</summary>
    public void Expect(bool condition, string expected)
    {
        if (!condition) throw Fault(expected);
    }

    /// <summary>Refuses the file unless a spot lies at least this many metres inside the walls of its room.</summary>
    public void ExpectInRoom(Spot spot, float clearance) => Expect(
        MathF.Abs(spot.X) + clearance <= RoomPlan.Size.X / 2 && MathF.Abs(spot.Z) + clearance <= RoomPlan.Size.Z / 2,
        $"the spot {spot} inside the walls");

    /// <summary>Refuses the file unless these are amounts of the world's own loot, or of key items.</summary>
    public void ExpectPrice(Dictionary<LootType, int> price) => Expect(
        price.Count > 0
        && price.All(part => part.Value > 0 && (Plan.Description.Loot.Contains(part.Key) || part.Key.IsKeyItem())),
        "amounts above 0 of the world's own loot or of key items");

    /// <summary>A spot of its room, in its own space.</summary>
    public Vector3 ToOwn(Spot spot) => Root.Transform.ToLocal(RoomPlan.Center + spot.Position);

    /// <summary>A part of the object or room with this id.</summary>
    public T Find<T>(string id) where T : class =>
        FindAll<T>(id) is [var only] ? only : throw Fault($"\"{id}\" to be a single object");

    /// <summary>A part of each object with one of these ids, which are separated by spaces.</summary>
    public T[] FindAll<T>(string ids) where T : class =>
    [
        .. from id in WorldWiring.Words(ids)
        from site in _wiring.SitesOf(id, this)
        select site.Root.FindBelow<T>(includeInactive: true) ?? throw Fault($"a {typeof(T).Name}, not {site.Title}"),
    ];

    /// <summary>The one component of this class on the world's root, added at the first call.</summary>
    public T OnWorld<T>() where T : SceneComponent, new() => World.Get<T>() ?? World.Add(new T());

    /// <summary>Makes a part of it solid for the hero, for shots and for the enemies' navigation.</summary>
    public SceneObject AddObstacle(Bounds box) => Root.AddObstacle(box);

    internal bool IsWired(string action) => _wiring.IsWired(Actions[action]);

    /// <summary>The reported events that a list names: "id.event", or "id" for its "done".</summary>
    internal IEnumerable<ObjectEvent> StatesOf(string list) =>
        from parts in WorldWiring.Words(list).Select(word => word.Split('.'))
        let name = parts.ElementAtOrDefault(1) ?? "done"
        from site in _wiring.SitesOf(parts[0], this)
        select site.Events.GetValueOrDefault(name) is { IsRepeatedAtLoad: true } state
            ? state
            : throw Fault($"objects that report \"{name}\", not {site.Title}");

    internal InvalidDataException Fault(string expected) =>
        Plan.Error(Home?.Name, Description is null ? expected : $"for {Title} {expected}");

    private ObjectEvent EventNamed(string name) =>
        Events.TryGetValue(name, out var known) ? known : Events[name] = new ObjectEvent();
}
