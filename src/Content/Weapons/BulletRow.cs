using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>One type of bullet, as <c>data/bullets.json</c> has it.</summary>
public sealed class BulletRow
{
    private const string FileName = "bullets.json";

    [JsonProperty] public BulletType type;
    [JsonProperty] public BulletKind kind;

    /// <summary>It hits the hero instead of his enemies.</summary>
    [JsonProperty] public bool hostile;

    /// <summary>Metres a second.</summary>
    [JsonProperty] public float speed;

    /// <summary>Seconds of flight.</summary>
    [JsonProperty] public float life;

    /// <summary>Its thickness for hits, in metres.</summary>
    [JsonProperty] public float radius;

    /// <summary>Metres of its blast, flame or jump.</summary>
    [JsonProperty] public float reach;

    /// <summary>The share of its damage lost with each hit.</summary>
    [JsonProperty] public float loss;

    /// <summary>It ends in a fireball instead of a spark.</summary>
    [JsonProperty] public bool explodes;

    /// <summary>Factor on its model.</summary>
    [JsonProperty] public float size = 1;

    /// <summary>Key of the shot's sound.</summary>
    [JsonProperty] public string sound = "";

    /// <summary>Colour of its tracer, as "#RRGGBB"; without one it has none.</summary>
    [JsonProperty] public string trail = "";

    private string? Fault =>
        life <= 0 ? "a life above 0"
        : kind != BulletKind.Flame && speed <= 0 ? "a speed above 0"
        : kind is BulletKind.Simple or BulletKind.Blast or BulletKind.Beam && radius <= 0 ? "a radius above 0"
        : kind is BulletKind.Blast or BulletKind.Flame or BulletKind.Chain && reach <= 0 ? "a reach above 0"
        : trail != "" && !Color.TryParse(trail, out _) ? "a trail such as #FFCC00"
        : null;

    /// <exception cref="InvalidDataException">A row lacks a number that its kind needs.</exception>
    public static BulletRow[] ReadAll()
    {
        var rows = DataFiles.Read<BulletRow[]>(FileName);
        foreach (var row in rows)
        {
            if (row.Fault is { } fault) throw DataFiles.Fault(FileName, row.type, fault);
        }

        return rows;
    }
}

/// <summary>How a bullet moves and finds what it hits.</summary>
public enum BulletKind
{
    Simple,
    Blast,
    Flame,
    Beam,
    Chain,
}
