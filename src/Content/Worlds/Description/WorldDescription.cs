namespace Grimhold.Content;

/// <summary>A file of <c>data/worlds</c>. Lengths are metres; x runs to the right and z away from the viewer.</summary>
public sealed class WorldDescription
{
    /// <summary>The key of one of the <see cref="Themes"/>.</summary>
    public string Theme = "";

    /// <summary>The kinds of loot that are found here, and shown at the top of the screen.</summary>
    public LootType[] Loot = [];

    /// <summary>Factor on the health of all enemies.</summary>
    public float EnemyHealth = 1;

    /// <summary>Dropped coins are multiplied by it, dropped materials divided.</summary>
    public float LootFactor = 1;

    /// <summary>The highest level that can be bought for a weapon while the player is here.</summary>
    public Dictionary<WeaponType, int> WeaponLimits = [];

    /// <summary>In the order in which a newcomer is led to them. Saves count on it: add new ones last.</summary>
    public RoomDescription[] Rooms = [];

    /// <summary>The rules that belong to no room, such as quests. They run from the start.</summary>
    public ObjectDescription[] Objects = [];

    /// <summary>How the hero leaves through the exit.</summary>
    public FinishKind Exit = FinishKind.Rise;
}

/// <summary>One room. All its spots are counted from its middle.</summary>
public sealed class RoomDescription
{
    public string Name = "";
    public float Width;
    public float Length;

    /// <summary>One of the theme's floors.</summary>
    public string Floor = "";

    /// <summary>The sides whose walls are low and let sight and shots through, as towards a passing ferry.</summary>
    public Side[] Shores = [];

    /// <summary>Where it lies. Only the first room has none.</summary>
    public EntranceDescription? Entrance;

    /// <summary>An earlier room on the way here that lies next to it, and gets a second door to it.</summary>
    public string? Shortcut;

    /// <summary>
    /// What its zone asks for. Without a price a wire opens it or, if none does, the fall of the boss before it.
    /// </summary>
    public Dictionary<LootType, int> Price = [];

    /// <summary>The share of the price that is asked while the remote settings switch alternate prices on.</summary>
    public float? AlternatePriceShare;

    /// <summary>The key of a text over its zone. A room on the way through a world needs none.</summary>
    public string Title = "";

    /// <summary>Its zone is not there until a wire calls the room's action <c>offer</c>.</summary>
    public bool Withheld;

    /// <summary>How many of each kind are in the room at a time.</summary>
    public Dictionary<EnemieType, int> Enemies = [];

    /// <summary>Seconds until a killed enemy is replaced.</summary>
    public float RespawnDelay = 5;

    /// <summary>Where enemies come out of the floor.</summary>
    public Spots Spawns = [];

    /// <summary>Waits in the far half of the room.</summary>
    public EnemieType? Boss;

    public Dictionary<Fixture, Spots> Fixtures = [];

    /// <summary>Where each kind of <see cref="Art.Props"/> stands.</summary>
    public Dictionary<string, Spots> Props = [];

    public RugDescription[] Rugs = [];

    /// <summary>What else is played with here. It appears once the room has built itself up.</summary>
    public ObjectDescription[] Objects = [];

    /// <summary>For each event of the room, the actions to call.</summary>
    public Dictionary<string, string> On = [];
}

/// <summary>The door through which a room is first entered.</summary>
public sealed class EntranceDescription
{
    /// <summary>The name of an earlier room.</summary>
    public string From = "";

    /// <summary>The wall of that room which gets the door.</summary>
    public Side Side;

    /// <summary>From the middle of that wall to the door, to the east or north.</summary>
    public float At;

    /// <summary>From the door to the middle of the new room's wall, to the east or north.</summary>
    public float Shift;

    /// <summary>
    /// This many metres of water lie between the two rooms, in place of a passage. A ferry crosses it.
    /// </summary>
    public float Water;
}

/// <summary>A patch of another floor.</summary>
public sealed class RugDescription
{
    public string Floor = "";
    public float X, Z, Width, Length;
}

/// <summary>The things in a room that the player uses.</summary>
public enum Fixture
{
    /// <summary>Where the hero returns after a death. The first one of a world is also where he arrives.</summary>
    Respawn,
    WeaponBench,
    Exit,
}

/// <summary>A wall of a room. North is away from the viewer.</summary>
public enum Side
{
    North,
    East,
    South,
    West,
}
