namespace Grimhold.Engine;

/// <summary>What kind of thing an object is, for queries and for the table of who meets whom.</summary>
public static class Layers
{
    public const int Default = 0;
    public const int Floor = 1;
    public const int Wall = 2;
    public const int Player = 3;
    public const int Enemy = 4;

    /// <summary>An enemy that is still rising from the ground, and is neither aimed at nor hit.</summary>
    public const int ArrivingEnemy = 5;

    public const int Prop = 6;
    public const int Turret = 7;
    public const int Bullet = 8;
    public const int Loot = 9;
    public const int Zone = 10;
    public const int Area = 11;

    /// <summary>A floor that moves. Navigation ignores it.</summary>
    public const int Deck = 12;

    /// <summary>Stops those who walk, and lets sight and shots through.</summary>
    public const int Rail = 13;

    /// <summary>What can be tapped on the grid of a base.</summary>
    public const int Grid = 21;

    /// <summary>Parts of a model that may reach over the tiles next to it, such as a turret's barrel.</summary>
    public const int Overhang = 22;

    /// <summary>The mask of all layers.</summary>
    public const uint All = uint.MaxValue;

    /// <summary>
    /// The pairs that neither stop nor notice each other; all others do. The hero walks through enemies, since a crowd
    /// that gives no way would press him through walls.
    /// </summary>
    internal static readonly (int, int)[] Strangers =
    [
        (Player, Enemy), (Player, ArrivingEnemy), (Player, Bullet),
        (Floor, Zone), (Floor, Area), (Floor, Loot),
        (Wall, Zone), (Wall, Area), (Wall, Loot),
        (Deck, Zone), (Deck, Area), (Deck, Loot),
        (Rail, Zone), (Rail, Area), (Rail, Loot),
        (Loot, Loot), (Bullet, Bullet),
    ];

    /// <summary>A set of layers, as queries take it: <c>Layers.Mask(Layers.Wall, Layers.Enemy)</c>.</summary>
    public static uint Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0u;
        foreach (var layer in layers) mask |= 1u << layer;
        return mask;
    }

    public static bool IsIn(int layer, uint mask) => (mask & 1u << layer) != 0;
}

/// <summary>The words by which a trigger knows what it has touched.</summary>
public static class Tags
{
    public const string Player = "Player";
    public const string Enemy = "Enemy";
    public const string Turret = "Turret";
    public const string LootDropArea = "LootDropArea";
    public const string RPESPA = "RPESPA";
    public const string ActionArea = "ActionArea";
    public const string FreezingZone = "FreezingZone";
    public const string OxygedDrainZone = "OxygedDrainZone";
}
