/*
 * Builds a JSON tree out of spreadsheet cells. ConvertToToken turns the rows into one Column per
 * path, GetArray cuts those columns into row ranges, one per record, and GetObject fills a record
 * from its range. Dotted paths go through ProcessSubPath, which picks a shape for the group and,
 * for nested records, strips the shared prefix and calls GetArray or GetObject again one level
 * deeper.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Grimhold.Publisher;

/// <summary>
/// Builds JSON from columns that are named by paths: <c>id</c>, <c>price.amount</c>, <c>tags[]</c> down a column,
/// <c>values[].0</c> along a row, and <c>rewards[].type</c> for records on rows of their own.
/// </summary>
public static class CsvToJsonConverter
{
    /// <summary>
    /// Counted after the free row has been dropped: paths are row 0, types row 1, and data starts
    /// at row 2.
    /// </summary>
    private const int FirstDataRow = 2;

    public static JToken ConvertToToken(List<List<string>> rows, Type targetType, int pathsRowIndex, int typesRowIndex)
    {
        var data = rows.Skip(FirstDataRow).ToList();
        // Indexing by i needs rows of equal width; CsvRowSizeRectifier pads them before
        // DefaultCsvConverter calls this.
        List<Column> columns =
        [
            .. rows[pathsRowIndex].Select((path, i) =>
                new Column(path, rows[typesRowIndex][i], data.ConvertAll(row => row[i]))),
        ];

        var isList = Json.Serializer().ContractResolver.ResolveContract(targetType) is JsonArrayContract;
        return isList ? GetArray(columns) : GetObject(columns);
    }

    /// <summary>A record begins wherever the first column has a value.</summary>
    private static JArray GetArray(List<Column> columns)
    {
        var array = new JArray();
        var first = columns.FirstOrDefault()?.Cells ?? [];
        // With a first column of "a", "", "b" the ranges are 0..2 and 2..3. Row 0 opens a record
        // even if its first cell is empty.
        for (int start = 0, end = 1; end <= first.Count; end++)
        {
            if (end < first.Count && first[end] == "") continue;

            var record = GetObject(columns.ConvertAll(column => column with { Cells = column.Cells[start..end] }));
            if (record.Count > 0) array.Add(record);
            start = end;
        }

        return array;
    }

    private static JObject GetObject(List<Column> columns)
    {
        var record = new JObject();
        foreach (var column in columns)
        {
            var key = GetSubPathKey(column.Path);
            if (column.Path.Contains('.'))
            {
                // The first column of a group adds the whole group, so later columns find the key
                // and are skipped. An empty list is left out.
                if (!record.ContainsKey(key) && ProcessSubPath(key, columns) is var group and not JArray { Count: 0 })
                    record.Add(key, group);
            }
            else if (column.Path.Contains("[]"))
            {
                record.Add(key, ProcessValueArray(column));
            }
            else if (column.FirstCell != "")
            {
                // An empty cell never gets here: its property is left out, and the target keeps
                // its default when deserialized.
                record.Add(column.Path, GetValue(column.FirstCell, column.Type));
            }
        }

        return record;
    }

    private static JToken ProcessSubPath(string key, List<Column> columns)
    {
        // The whole key must match, or "reward" would take the columns of "rewards".
        var group = columns.FindAll(column => GetSubPathKey(column.Path) == key);
        // The first column's path decides for the whole group. The digit case must precede the
        // general "[]." case, which would match it too and read the numbers as property names.
        return group[0].Path[key.Length..] switch
        {
            ['[', ']', '.', >= '0' and <= '9', ..] => ProcessHorizontalValueArray(group),
            ['[', ']', '.', ..] => GetArray(Below($"{key}[].")),
            ['[', ..] => ProcessValueArray(group[0]),
            _ => GetObject(Below($"{key}.")),
        };

        List<Column> Below(string prefix) =>
            group.ConvertAll(column => column with { Path = ConversionUtil.ReplaceFirst(column.Path, prefix, "") });
    }

    private static JArray ProcessValueArray(Column column) => ValuesOf(column.Cells, column.Type);

    private static JArray ProcessHorizontalValueArray(List<Column> group) =>
        ValuesOf(group.Select(column => column.FirstCell), group[0].Type);

    /// <summary>
    /// Blanks close up: "3", "", "5" gives [3, 5].
    /// </summary>
    private static JArray ValuesOf(IEnumerable<string> cells, string type) =>
        [.. cells.Where(cell => cell != "").Select(cell => GetValue(cell, type))];

    private static string GetSubPathKey(string path) => path.Split('.', '[', ']')[0];

    /// <summary>
    /// A failed parse falls through to the throw, which must pass on the same string instance:
    /// CsvConverterBase.Convert finds the row and column by reference.
    /// </summary>
    private static JValue GetValue(string cell, string type) => type switch
    {
        "int" when int.TryParse(cell, CultureInfo.InvariantCulture, out var whole) => new(whole),

        // No group separators: "2,9" must not be read as 29.
        "float" when float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            && float.IsFinite(number) => new(number),
        "bool" when bool.TryParse(cell, out var flag) => new(flag),
        "string" => new(cell),
        _ => throw new BadCellException(cell, $"{type} expected but got {cell}"),
    };

    private sealed record Column(string Path, string Type, List<string> Cells)
    {
        public string FirstCell => Cells.FirstOrDefault() ?? throw new FormatException("The sheet has no row of data.");
    }
}
