namespace Grimhold.Meta;

/// <summary>
/// Reads the prices of the boxes from a sheet. Each row holds one way to pay; a row without an id, or with the same
/// one, continues the box above it.
/// </summary>
public sealed class PurchaseConfigurationCsvConverter : RawSheetConverter
{
    /// <param name="rows">The first is the header. One whose price cannot be read is left out.</param>
    public static DataDictionary<ItemPurchaseConfigurationData> ConvertInternal(IEnumerable<IReadOnlyList<string>> rows)
    {
        var (boxes, prices) = (new List<ItemPurchaseConfigurationData>(), new List<PurchaseConfigurationData>());
        var openId = "";

        foreach (var row in rows.Skip(1).Where(row => row.Count > 0))
        {
            if (row[0].Trim() is not "" and var id && id != openId)
            {
                // Prices above the first box belong to it.
                if (openId != "") CloseBox();
                openId = id;
            }

            if (row.Skip(1).ToList().TryParsePurchaseConfiguration(out var price)) prices.Add(price);
        }

        CloseBox();
        return new(boxes);

        void CloseBox()
        {
            if (prices.Count > 0) boxes.Add(new(openId, prices));
            prices.Clear();
        }
    }

    protected override object ConvertInternal(List<List<string>> rows, Type targetType) => ConvertInternal(rows);
}
