/*
 * Flattens a JSON tree into sheet rows. FillCells walks the tree and notes each plain value as a
 * Cell with its path and row; ConvertToCsv then groups the cells by path into columns, writes them
 * into a grid of empty strings and puts paths and types on top.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Grimhold.Publisher;

/// <summary>The inverse of <see cref="CsvToJsonConverter"/>: lays JSON out as the rows of a sheet.</summary>
public static class JsonToCsvConverter
{
    /// <summary>A row of paths, a row of types, and the data. To be read again it needs a free row on top.</summary>
    public static List<List<string>> ConvertToCsv(JToken token)
    {
        if (token is not (JObject or JArray)) throw new NotSupportedException("Only records and lists make a sheet.");

        var cells = new List<Cell>();
        var rowCount = FillCells(token, path: "", row: 0, cells);
        // Shallow paths go first, because CsvToJsonConverter starts a new record at each value of
        // the first column: with rewards[].type in front of id, every reward would open a record
        // of its own.
        var columns = cells.GroupBy(cell => cell.Path).OrderBy(column => column.Key.Count('.')).ToList();
        var rows = Enumerable.Range(0, rowCount).Select(_ => columns.ConvertAll(_ => "")).ToList();
        foreach (var (index, column) in columns.Index())
        {
            foreach (var cell in column) rows[cell.Row][index] = cell.Value.ToString(CultureInfo.InvariantCulture);
        }

        return [columns.ConvertAll(column => column.Key), columns.ConvertAll(GetFieldType), .. rows];
    }

    /// <summary>Returns the number of rows that the token takes.</summary>
    private static int FillCells(JToken token, string path, int row, List<Cell> cells)
    {
        switch (token)
        {
            case JObject record:
                var prefix = path == "" ? "" : path + ".";
                // Members start on the same row and the tallest sets the height: an id beside two
                // flat rewards takes 2 rows. The appended 1 keeps a row for an empty record.
                return record.Properties()
                    .Select(member => FillCells(member.Value, prefix + member.Name, row, cells)).Append(1).Max();
            case JArray array:
                var taken = 0;
                foreach (var item in array.Where(item => item.Type != JTokenType.Null))
                {
                    if (item is JArray) throw new NotSupportedException("Nested arrays are not supported");
                    // Items stack downwards, each below the rows taken so far. A root list adds
                    // nothing to the path.
                    taken += FillCells(item, path == "" ? "" : path + "[]", row + taken, cells);
                }

                return taken;
            default:
                if (path == "") throw new NotSupportedException("A list of plain values has no column to stand in.");
                cells.Add(new Cell(path, row, (JValue)token));
                return 1;
        }
    }

    /// <summary>
    /// The first value that is not null decides for the column; a column of nulls becomes "string".
    /// </summary>
    private static string GetFieldType(IEnumerable<Cell> column) =>
        column.Select(cell => cell.Value.Type).FirstOrDefault(type => type != JTokenType.Null) switch
        {
            JTokenType.Integer => "int",
            JTokenType.Float => "float",
            JTokenType.Boolean => "bool",
            _ => "string",
        };

    private sealed record Cell(string Path, int Row, JValue Value);
}
