using CsvHelper;

namespace Grimhold.ConfigTool;

/// <summary>Sheets as files that any spreadsheet program opens.</summary>
public static class CsvFiles
{
    public static List<List<string>> Read(string path)
    {
        // Empty lines count, so that a bad cell is reported in the row where the designer sees it.
        using var reader = CsvReader.FromFile(path, new CsvReaderOptions { HasHeader = false, SkipEmptyLines = false });
        var rows = new List<List<string>>();
        while (reader.Read()) rows.Add([.. reader.Current.ToArray()]);
        return rows;
    }

    public static void Write(string path, List<List<string>> rows)
    {
        using var text = new StringWriter();
        using (var writer = CsvWriter.Create(text, new CsvWriterOptions { ValidateFieldCount = false }))
            rows.ForEach(row => writer.WriteRecord(row.ToArray()));
        ShippedConfig.WriteWhole(path, text.ToString());
    }
}
