using System.Globalization;

namespace Grimhold.Store;

/// <summary>
/// Reads the product list from a sheet. Each row holds one reward; a row without an id, or with the same one,
/// continues the product above it.
/// </summary>
public sealed class ProductConfigCsvConverter : RawSheetConverter
{
    private const int BundleIdColumn = 0;
    private const int UsdPriceColumn = 1;
    private const int RewardColumn = 2;
    private const int AmountColumn = 3;
    private const int RewardBundleIdColumn = 5;

    /// <param name="rows">The first is the header.</param>
    public static DataDictionary<IAPProductConfig> ConvertInternal(IEnumerable<IReadOnlyList<string>> rows)
    {
        var products = new List<IAPProductConfig>();
        var open = new IAPProductConfig();
        foreach (var row in rows.Skip(1))
        {
            string Cell(int column) => column < row.Count ? row[column].Trim() : "";

            if (Cell(BundleIdColumn) is not "" and var id && id != open.BundleId)
            {
                // Without separators of thousands, as which the comma in "4,99" would make it 499.
                if (!double.TryParse(
                    Cell(UsdPriceColumn), NumberStyles.Float, CultureInfo.InvariantCulture, out var price))
                    Log.Error($"Couldn't parse price for {id}!");

                // Rewards above the first product belong to it.
                if (open.BundleId != "") CloseProduct();
                open = open with { BundleId = id, UsdPrice = price };
            }

            if (open.RewardBundleId == "") open = open with { RewardBundleId = Cell(RewardBundleIdColumn) };
            if (Cell(RewardColumn) == "") continue;

            var amount = uint.TryParse(Cell(AmountColumn), out var parsed) ? parsed : 0;
            open.Rewards.Add(RewardUtil.GetInstanceWith(Cell(RewardColumn), amount));
        }

        if (open.BundleId != "") CloseProduct();
        return new DataDictionary<IAPProductConfig>(products);

        void CloseProduct()
        {
            products.Add(open with { Rewards = open.Rewards.AggregateRewards() });
            open = new IAPProductConfig();
        }
    }

    protected override object ConvertInternal(List<List<string>> rows, Type targetType) => ConvertInternal(rows);
}
