namespace Grimhold.Base;

/// <summary>For designers: turns the rows of a cost sheet into energy tables. Costs begin in the second cell.</summary>
public sealed class EnergyConfigurationCsvConverter : RawSheetConverter
{
    /// <summary>The costs of the sheet's first row.</summary>
    public static EnergyConfigurationData ToDefault(IReadOnlyList<IReadOnlyList<string>> sheet) => CostsOf(sheet[0]);

    /// <summary>One object for each row below the headers, with its id in the first cell.</summary>
    public static List<ObjectEnergyConfigurationData> ToObjects(IReadOnlyList<IReadOnlyList<string>> sheet) =>
        [.. sheet.Skip(1).Select(row => new ObjectEnergyConfigurationData(row[0], CostsOf(row)))];

    protected override object ConvertInternal(List<List<string>> rows, Type targetType) =>
        targetType == typeof(EnergyConfigurationData) ? ToDefault(rows) : ToObjects(rows);

    private static EnergyConfigurationData CostsOf(IReadOnlyList<string> row) =>
        EnergyConfigurationData.Of(row.Index().Skip(1).Select(cell => Parse(cell.Index, cell.Item)));

    private static uint Parse(int index, string cell)
    {
        if (!uint.TryParse(cell, out var cost))
            Log.Error($"Element index {index} on given row is not type of uint! [val:{cell}]");

        return cost;
    }
}
