using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Grimhold.Economy;

/// <summary>Reads prices and amounts from the rows of a spreadsheet.</summary>
public static partial class SheetConverterExtensions
{
    /// <summary>Reads a row of: way of paying, what is paid with, amount.</summary>
    public static bool TryParsePurchaseConfiguration(
        this IReadOnlyList<string> row, [NotNullWhen(true)] out PurchaseConfigurationData? purchaseConfigurationData)
    {
        purchaseConfigurationData = row.Count > 0 && row[0].TryParse(out PurchaseType type) ? Read(type, row) : null;
        return purchaseConfigurationData is not null;
    }

    /// <summary>
    /// Reads a number above 0, with "." as the decimal point. Decimal, as a float loses digits above 2^24.
    /// </summary>
    public static bool TryParseAmount(this string? amountStr, out decimal amount)
    {
        // Only a comma between thousands may be dropped: dropping the one in "2,9" would ask for ten times the price.
        var digits = ThousandsComma().Replace(amountStr ?? "", "");
        decimal.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var read);
        amount = Math.Max(read, 0);
        return amount > 0;
    }

    [GeneratedRegex(@"(?<=\d),(?=\d{3}\b)")]
    private static partial Regex ThousandsComma();

    private static PurchaseConfigurationData? Read(PurchaseType type, IReadOnlyList<string> row)
    {
        if (type == PurchaseType.Free) return new(type);
        if (row.Count < 3) return null;

        var hasId = !string.IsNullOrWhiteSpace(row[1]);
        var hasCost = row[2].TryParseAmount(out var amount) && amount <= uint.MaxValue;
        var cost = hasCost ? (uint)amount : 0;
        switch (type)
        {
            case PurchaseType.Currency:
                return hasCost && row[1].TryParse(out CurrencyType currency) ? new(type, currency, cost) : null;
            case PurchaseType.Loot:
                return hasCost && row[1].TryParse(out LootType loot) ? new(type, loot, cost) : null;
            case PurchaseType.Shard:
                return hasCost && hasId ? new(type, row[1], cost) : null;
            case PurchaseType.IAP:
                return hasId ? new(type, row[1]) : null;
            case PurchaseType.RewardedVideo:
                return new(type);
            case PurchaseType.None:
                Log.Error("None type shouldn't be used as a purchase type, check your data!");
                return null;
            default:
                Log.Exception(new NotImplementedException($"Sheet parsing of {type} is not implemented!"));
                return null;
        }
    }
}
