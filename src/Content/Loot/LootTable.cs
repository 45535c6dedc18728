using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The numbers of loot, as <c>data/loot.json</c> has them.</summary>
[JsonObject(MemberSerialization.Fields, ItemRequired = Required.Always)]
public sealed class LootTable
{
    private const string FileName = "loot.json";

    /// <summary>Metres from which loot is drawn to the hero.</summary>
    public float reach;

    /// <summary>The same in the protector mission.</summary>
    public float protectorReach;

    /// <summary>The same for key items, which he has to walk up to.</summary>
    public float questReach;

    /// <summary>The key items. They are taken away at the end of a world.</summary>
    public LootType[] questLoot = [];

    /// <summary>Metres that a pickup flies from whatever dropped it.</summary>
    public ValueInterval dropDistance;

    /// <summary>Metres from which loot that vanishes with time flies onto a heap of its kind.</summary>
    public float heapReach;

    /// <summary>Seconds until a dropped pickup lands.</summary>
    public ValueInterval dropTime;

    /// <summary>Seconds of the flight to the hero.</summary>
    public ValueInterval collectTime;

    /// <summary>Seconds of a piece's flight into a zone.</summary>
    public float depositTime;

    /// <summary>Seconds between two such pieces.</summary>
    public float depositDelay;

    /// <summary>The height of their arc in metres.</summary>
    public float depositHeight;

    /// <summary>The most pieces that one kind of a price takes: higher prices are paid in larger pieces.</summary>
    public int piecesPerPrice;

    /// <summary>The share of the carried loot that a death drop takes, from 0 to 1.</summary>
    public float deathShare;

    /// <summary>How many death drops can lie in a world.</summary>
    public int deathDrops;

    public LootType[] keptInDeath = [];

    /// <summary>The most icons that fly to a bar at once.</summary>
    public int iconsPerBurst;

    /// <exception cref="InvalidDataException">A number is missing, or would keep a zone from being paid.</exception>
    public static LootTable Read() => DataFiles.Read<LootTable>(FileName).Checked();

    public LootTable Checked() => depositDelay > 0 && piecesPerPrice > 0
        ? this
        : throw DataFiles.Fault(FileName, place: null, "a depositDelay and piecesPerPrice above 0");
}
