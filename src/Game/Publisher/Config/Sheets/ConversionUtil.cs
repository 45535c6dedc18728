using System.Reflection;

namespace Grimhold.Publisher;

/// <summary>What the sheet converters share.</summary>
public static class ConversionUtil
{
    private const int Letters = 26;

    public static Type GetConverterType(FieldInfo field) =>
        field.GetCustomAttribute<CsvConverterAttribute>()?.ConverterType ?? typeof(DefaultCsvConverter);

    public static CsvConverterBase GetConverter(FieldInfo field) =>
        (CsvConverterBase)Activator.CreateInstance(GetConverterType(field))!;

    public static bool HasCustomConverter(FieldInfo field) => GetConverterType(field) != typeof(DefaultCsvConverter);

    /// <summary>Null for a text that names none of the four types of a column.</summary>
    public static Type? GetType(string typeName) => typeName switch
    {
        "int" => typeof(int),
        "bool" => typeof(bool),
        "float" => typeof(float),
        "string" => typeof(string),
        _ => null,
    };

    public static string ReplaceFirst(string text, string search, string replacement) =>
        text.IndexOf(search, StringComparison.Ordinal) is >= 0 and var at
            ? text[..at] + replacement + text[(at + search.Length)..]
            : text;

    /// <summary>In the order of the elements, each at most once.</summary>
    public static List<T> GetElementsAtIndices<T>(IEnumerable<T> elements, IReadOnlyCollection<int> indices) =>
        [.. elements.Where((_, index) => indices.Contains(index))];

    /// <summary>As a spreadsheet shows it: column 0 is A, column 26 is AA.</summary>
    public static string ColumnName(int index) =>
        (index >= Letters ? ColumnName(index / Letters - 1) : "") + (char)('A' + index % Letters);
}
