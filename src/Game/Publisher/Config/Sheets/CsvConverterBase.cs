namespace Grimhold.Publisher;

/// <summary>
/// Turns the cells of a sheet into one field of a configuration record. Only the authoring tool converts: the game
/// reads the JSON that comes of it.
/// </summary>
public abstract class CsvConverterBase
{
    public virtual int RowsToDiscardFromBeginning => 1;

    /// <summary>Counted from 0 in the raw sheet.</summary>
    public virtual int PathsRowIndex => 1;

    /// <inheritdoc cref="PathsRowIndex"/>
    public virtual int TypesRowIndex => 2;

    /// <exception cref="FormatException">Names the row and column of a cell that cannot be read.</exception>
    public object? Convert(IEnumerable<IEnumerable<string>> sheetValues, Type targetType)
    {
        // Every cell becomes a string of its own, so that it can be found again after rows and columns have moved.
        var sheet = sheetValues.Select(row => row.Select(cell => new string(cell.AsSpan())).ToList()).ToList();
        var rows = sheet.ConvertAll(row => row.ToList());
        try
        {
            foreach (var preprocessor in GetCsvPreprocessors()) rows = preprocessor.Preprocess(rows, this);
            return ConvertInternal(rows, targetType);
        }
        catch (BadCellException fault)
        {
            var row = sheet.FindIndex(cells => cells.Exists(IsCulprit));
            var column = ConversionUtil.ColumnName(sheet[row].FindIndex(IsCulprit));
            throw new FormatException($"row {row + 1}, column {column}: {fault.Message}");

            bool IsCulprit(string cell) => ReferenceEquals(cell, fault.Cell);
        }
    }

    protected abstract object? ConvertInternal(List<List<string>> rows, Type targetType);

    protected virtual IEnumerable<ICsvPreprocessor> GetCsvPreprocessors() =>
    [
        new CsvRowDiscarder(RowsToDiscardFromBeginning),
        new TypeBasedCsvColumnDiscarder(TypesRowIndex - RowsToDiscardFromBeginning),
        new CsvRowSizeRectifier(),
    ];
}

/// <summary>The base of converters for sheets with a custom layout, which receive the raw cells.</summary>
public abstract class RawSheetConverter : CsvConverterBase
{
    protected sealed override IEnumerable<ICsvPreprocessor> GetCsvPreprocessors() => [];
}

/// <summary>Reads a sheet with a free row, a row of JSON paths, a row of types, and then the data.</summary>
public sealed class DefaultCsvConverter : CsvConverterBase
{
    protected override object? ConvertInternal(List<List<string>> rows, Type targetType) => CsvToJsonConverter
        .ConvertToToken(
            rows, targetType, PathsRowIndex - RowsToDiscardFromBeginning, TypesRowIndex - RowsToDiscardFromBeginning)
        .ToObject(targetType, Json.Serializer());
}

/// <summary>Names the converter of a field whose sheet does not have the default layout.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CsvConverterAttribute(Type converterType) : Attribute
{
    public Type ConverterType { get; } = converterType.IsSubclassOf(typeof(CsvConverterBase))
        ? converterType
        : throw new ArgumentException($"{converterType.Name} does not inherit CsvConverterBase");
}

/// <summary>A cell of the sheet does not hold what its column says.</summary>
public sealed class BadCellException(string cell, string message) : FormatException(message)
{
    public string Cell => cell;
}
