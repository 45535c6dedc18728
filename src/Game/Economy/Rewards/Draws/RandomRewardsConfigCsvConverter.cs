using System.Globalization;

namespace Grimhold.Economy;

/// <summary>
/// Reads the table of draws, which runs down its columns: notes, types, reward ids, amounts, and then the weights of
/// one package in each, under its id.
/// </summary>
public sealed class RandomRewardsConfigCsvConverter : CsvConverterBase
{
    public override int PathsRowIndex => -1;

    public override int TypesRowIndex => 1;

    protected override IEnumerable<ICsvPreprocessor> GetCsvPreprocessors() =>
        [new CsvTransposer(), .. base.GetCsvPreprocessors()];

    protected override object ConvertInternal(List<List<string>> rows, Type targetType) => new RandomRewardConfigData(
        [.. rows[1].Skip(1)],
        NumbersOf(rows[2], fallback: 1),
        [.. rows.Skip(3).Select(row => new RandomDrawConfig { RandomDrawId = row[0], Weights = NumbersOf(row, 0f) })]);

    private static T[] NumbersOf<T>(List<string> row, T fallback) where T : struct, INumber<T> =>
        [.. row.Skip(1).Select(cell => T.TryParse(cell, CultureInfo.InvariantCulture, out var read) ? read : fallback)];
}
