namespace Grimhold.Publisher;

/// <summary>One step that prepares the rows of a sheet for its converter.</summary>
public interface ICsvPreprocessor
{
    List<List<string>> Preprocess(List<List<string>> rows, CsvConverterBase converter);
}

/// <summary>Drops some rows from the top, and every row whose first cell begins with two slashes.</summary>
public sealed class CsvRowDiscarder(int count) : ICsvPreprocessor
{
    public List<List<string>> Preprocess(List<List<string>> rows, CsvConverterBase converter) =>
        [.. rows.Skip(count).Where(row => row is not [var first, ..] || !first.TrimStart().StartsWith("//"))];
}

/// <summary>Keeps the columns that have a type, so that all others are free for notes.</summary>
public sealed class TypeBasedCsvColumnDiscarder(int typesRowIndex) : ICsvPreprocessor
{
    public List<List<string>> Preprocess(List<List<string>> rows, CsvConverterBase converter)
    {
        if (typesRowIndex >= rows.Count) throw new FormatException("The sheet has no row of types.");

        var types = rows[typesRowIndex];
        var kept = Enumerable.Range(0, types.Count).Where(i => ConversionUtil.GetType(types[i]) is not null).ToList();
        return rows.ConvertAll(row => ConversionUtil.GetElementsAtIndices(row, kept));
    }
}

/// <summary>Pads short rows with empty cells.</summary>
public sealed class CsvRowSizeRectifier : ICsvPreprocessor
{
    public List<List<string>> Preprocess(List<List<string>> rows, CsvConverterBase converter)
    {
        var width = rows.Max(row => (int?)row.Count) ?? 0;
        foreach (var row in rows) row.AddRange(Enumerable.Repeat("", width - row.Count));
        return rows;
    }
}

/// <summary>Turns columns into rows. A row that ends early leaves no gap in the later columns.</summary>
public sealed class CsvTransposer : ICsvPreprocessor
{
    public List<List<string>> Preprocess(List<List<string>> rows, CsvConverterBase converter) =>
    [
        .. Enumerable.Range(0, rows.Max(row => (int?)row.Count) ?? 0)
            .Select(column => rows.Where(row => column < row.Count).Select(row => row[column]).ToList()),
    ];
}
