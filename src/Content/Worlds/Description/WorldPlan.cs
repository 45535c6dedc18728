/*
 * Turns a world's description into rooms with positions and doors, or throws. The constructor
 * finds the theme, lays out the rooms one by one, each against a wall of an earlier one, and then
 * runs WorldChecks over the result. A mistake in the layout throws at once, whereas the faults
 * from the checks are gathered into one message. The order of the rooms matters, because names are
 * looked up among those already laid out.
 */
namespace Grimhold.Content;

/// <summary>A world's description, laid out and checked.</summary>
public sealed class WorldPlan
{
    /// <summary>Metres between neighbours: enough that a high wall hides nothing of the room behind it.</summary>
    public const float Gap = 2;

    private const float LongestPassage = 8;

    private readonly string _file;

    /// <param name="file">Names the description in errors.</param>
    /// <param name="isStory">A world outside the story needs no exit.</param>
    /// <exception cref="InvalidDataException">Names the file, the room and what was expected.</exception>
    public WorldPlan(string file, WorldDescription description, bool isStory = true)
    {
        (_file, Description, IsStory) = (file, description, isStory);
        Theme = Themes.All.FirstOrDefault(theme => theme.Key == description.Theme)
            ?? throw Error(null, $"one of the themes {string.Join(", ", Themes.All.Select(theme => theme.Key))}");

        foreach (var room in description.Rooms) Rooms.Add(LayOut(room));

        var faults = WorldChecks.FaultsOf(this).Select(fault => Error(fault.Room?.Name, fault.Expected).Message);
        if (string.Join('\n', faults) is { Length: > 0 } all) throw new InvalidDataException(all);
    }

    /// <summary>The story's worlds in their order, which is that of their file names.</summary>
    public static string[] Files => DataFiles.List("worlds");

    public WorldDescription Description { get; }

    public bool IsStory { get; }

    /// <summary>Whether building it also checks that every room and key item can be reached.</summary>
    public bool IsRehearsed { get; init; }

    public Theme Theme { get; }

    public List<RoomPlan> Rooms { get; } = [];

    /// <summary>Those of the world itself, then those of its rooms.</summary>
    public IEnumerable<ObjectDescription> Objects =>
        Description.Objects.Concat(Description.Rooms.SelectMany(room => room.Objects));

    /// <summary>
    /// A file outside the story's list can be read too, but needs no exit and is not rehearsed.
    /// </summary>
    public static WorldPlan Read(string file) =>
        new(file, DataFiles.Read<WorldDescription>(file), Files.Contains(file)) { IsRehearsed = Files.Contains(file) };

    internal InvalidDataException Error(string? room, string expected) =>
        DataFiles.Fault(_file, room is null ? null : $"room \"{room}\"", expected);

    private RoomPlan LayOut(RoomDescription description)
    {
        var name = description.Name;
        // The new room joins Rooms only after this method returns, so Find sees just the earlier
        // ones: no room can be entered from itself or a later one.
        if (name == "" || Find(name) is not null) throw Error(name, "a name of its own");
        if (Rooms.Count == 0)
            return description.Entrance is null ? new(description, default) : throw Error(name, "no entrance");

        var entrance = description.Entrance ?? throw Error(name, "an entrance");
        var before = Find(entrance.From) ?? throw Error(name, $"an earlier room, not \"{entrance.From}\"");
        var side = entrance.Side;
        var door = before.Center + before.ToWall(side) + side.Along * entrance.At;
        var depth = side.Outwards * new Vector3(description.Width, 0, description.Length);
        var gap = entrance.Water > 0 ? entrance.Water : Gap;
        // Example: east of a 12 m wide room at 0,0, with At 1, the door is at 6,1. Over a gap of
        // 2, a new room 8 m wide with Shift -3 gets its middle at x = 6 + 2 + 4 = 12 and z = 1 - 3
        // = -2.
        var room = new RoomPlan(description, door + side.Outwards * gap + depth / 2 + side.Along * entrance.Shift);

        // The entrance must be connected before the shortcut: RoomPlan.Entrance is Doors[0], and
        // AddShortcut follows it through LiesBehind.
        Connect(before, room, side, door, gap, isWater: entrance.Water > 0);
        if (description.Shortcut is { } shortcut) AddShortcut(room, shortcut);
        return room;
    }

    private void AddShortcut(RoomPlan room, string to)
    {
        if (Find(to) is not { } before || !room.LiesBehind(before))
            throw Error(room.Name, $"a shortcut to a room on the way here, not to \"{to}\"");

        // Along a facing wall, low to high is the stretch that both rooms share. With x from -6 to
        // 6 and from 0 to 12 it runs from 0 to 6, and the door goes to x = 3.
        var (low, high) = (Vector3.Max(before.Area.Min, room.Area.Min), Vector3.Min(before.Area.Max, room.Area.Max));
        foreach (var side in Enum.GetValues<Side>())
        {
            var wall = before.Center + before.ToWall(side);
            // Above zero only if the room lies beyond this wall, which rules out the other
            // directions.
            var gap = Vector3.Dot(room.Center + room.ToWall(side.Opposite) - wall, side.Outwards);
            if (gap is <= 0 or > LongestPassage || Vector3.Dot(high - low, side.Along) < Door.Width) continue;

            Connect(before, room, side, wall + side.Along * ((low + high) / 2 - wall), gap, isWater: false);
            return;
        }

        throw Error(room.Name, $"a wall that faces one of \"{to}\", at most {LongestPassage} m away");
    }

    /// <summary>
    /// Adds both ends of one passage, each counted from the middle of its own room. Only the
    /// earlier room's door leads on.
    /// </summary>
    private static void Connect(RoomPlan before, RoomPlan room, Side side, Vector3 door, float length, bool isWater)
    {
        var farEnd = door + side.Outwards * length;
        before.Doors.Add(new Door(side, door - before.Center, room, LeadsOn: true, length) { IsWater = isWater });
        room.Doors.Add(new Door(side.Opposite, farEnd - room.Center, before, false, length) { IsWater = isWater });
    }

    private RoomPlan? Find(string name) => Rooms.Find(room => room.Name == name);
}
