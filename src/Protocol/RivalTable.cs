using System.Text.Json;
using System.Text.Json.Serialization;
using NakamaHttp;

namespace Grimhold.Protocol;

/// <summary>
/// The bases of <c>data/rivals.json</c>. Both ends read it: the server fills its league from them, and the game takes
/// its simulated opponents from them.
/// </summary>
/// <param name="Signs">The unit that each letter of a plan stands for.</param>
/// <param name="Layouts">In rising order of their scores.</param>
/// <param name="Names">One for each rival of the league.</param>
public sealed record RivalTable(Dictionary<char, string> Signs, RivalRow Tutorial, RivalRow[] Layouts, string[] Names)
{
    private const string FileName = "rivals.json";

    /// <summary>A free tile, the brain, a flower bed, and a further tile of a large unit.</summary>
    private const string Ground = ".B#+";

    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
    };

    /// <exception cref="InvalidDataException">Names the layout at fault and what was expected.</exception>
    public static RivalTable Read()
    {
        var text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "data", FileName));
        var table = JsonSerializer.Deserialize<RivalTable>(text, Options)!;
        foreach (var layout in table.Layouts.Prepend(table.Tutorial))
        {
            if (table.FaultOf(layout) is { } expected)
                throw new InvalidDataException($"data/{FileName}, at {layout.Name}: expected {expected}.");
        }

        return table;
    }

    /// <summary>One base for each name. Those that share a layout have scores from its own up to the next's.</summary>
    public IEnumerable<AttackDefendPlayerBaseData> Rivals() => Names.Select((name, number) =>
    {
        var (index, remainder) = Math.DivRem(number * Layouts.Length, Names.Length);
        var layout = Layouts[index];
        var nextScore = index + 1 < Layouts.Length ? Layouts[index + 1].Score : layout.Score * 3 / 2;
        var score = layout.Score + (nextScore - layout.Score) * remainder / Names.Length;
        return ToBase(layout) with { PlayerBaseName = name, PlayerScore = score };
    });

    public AttackDefendPlayerBaseData ToBase(RivalRow layout)
    {
        var (rows, columns) = (layout.Plan.Length, layout.Plan[0].Length);
        var objects = new List<AttackDefendGridObjectData>();
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                if (!Signs.TryGetValue(layout.Plan[rows - 1 - row][column], out var unit)) continue;

                // In the grid's own frame, and cut to whole metres like every position on the wire.
                var pose = new AttackDefendTransformData(new(columns / 2 - column, row - rows / 2), new());
                objects.Add(new(new(row, column), pose, unit, Level: 1, $"{layout.Ground}_A"));
            }
        }

        var units = objects.Select(placed => placed.ObjectId).Distinct()
            .Select(unit => new AttackDefendUnitData(unit, layout.UnitLevel));
        return new AttackDefendPlayerBaseData(objects, [.. units], layout.Score, layout.Name, layout.Level);
    }

    private string? FaultOf(RivalRow layout)
    {
        if (layout.Plan.Length == 0 || layout.Plan.Any(row => row.Length != layout.Plan[0].Length))
            return "rows of one length";

        return layout.Plan.All(row => row.All(sign => Ground.Contains(sign) || Signs.ContainsKey(sign)))
            ? null
            : "only the signs of the ground and those listed under \"signs\"";
    }
}

/// <summary>One base that was built by hand.</summary>
/// <param name="Level">Of its base station.</param>
/// <param name="Ground">The index of the ground plan that belongs to this level.</param>
/// <param name="Plan">As seen from above, with the way in at the bottom.</param>
public sealed record RivalRow(string Name, int Score, int Level, int Ground, int UnitLevel, string[] Plan);
