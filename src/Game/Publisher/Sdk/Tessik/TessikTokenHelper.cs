/*
 * Turns the token's lists, amounts and dates into stored text and back, for TessikTokenAdsInfo and
 * TessikTokenAppInfo. Objects are kept as JSON under the caller's key, and counts as plain
 * integers. Read gives a new object when nothing is stored or the JSON cannot be read, so a
 * damaged value costs its history but does not stop the token.
 */
using Newtonsoft.Json;

namespace Zentar.Tessik.Internal;

/// <summary>Reads and writes what the token keeps in the preferences. An unreadable value is reset.</summary>
internal static class TessikTokenHelper
{
    /// <summary>How many ads or purchases a list of the token holds.</summary>
    public const int ListCapacity = 20;

    /// <summary>
    /// Converted to UTC first, so that the Z is true for any offset: 14:00 at +02:00 becomes
    /// 12:00:00.000Z.
    /// </summary>
    public static string DateText(DateTimeOffset time) => time.UtcDateTime.ToString("yyyy-MM-ddTHH:mm:ss.fffZ");

    /// <summary>
    /// Stored JSON may hold null entries; OfType drops them, so callers can use each ad without a
    /// check.
    /// </summary>
    public static List<TessikAdData> GetAdsSession(string key) =>
        [.. Read<List<TessikAdData?>>(key, nameof(GetAdsSession)).OfType<TessikAdData>()];

    public static TessikAdsAmount GetAdsRevenue(string key) => Read<TessikAdsAmount>(key, nameof(GetAdsRevenue));

    public static TessikAttributionData GetAttributionData(string key) =>
        Read<TessikAttributionData>(key, nameof(GetAttributionData));

    public static int GetAdsCount(string key) => Prefs.GetInt(key);

    public static void SaveAdsSession(string key, List<TessikAdData> ads) => Write(key, ads);

    public static void SaveAdsRevenue(string key, TessikAdsAmount amount) => Write(key, amount);

    public static void SaveAttributionData(string key, TessikAttributionData data) => Write(key, data);

    public static void SaveAdsCount(string key, int count) => Prefs.SetInt(key, count);

    /// <summary>Stores the date and returns the one before it.</summary>
    public static string GetAndUpdateSessionDate(string key, string date)
    {
        // Must be read before the next line overwrites it.
        var previous = Prefs.GetString(key);
        Prefs.SetString(key, date);
        return previous;
    }

    public static TokenObject[] GetUserPurchases() =>
    [
        .. ZentarKit.GetPurchasedProducts().Take(ListCapacity).Select(product =>
        {
            // A product of unknown type gets neither price nor currency; TokenObject leaves out
            // the null values.
            var hasPrice = product.ProductType != PurchaseProductType.Unknown;
            return new TokenObject
            {
                { "id", product.ProductId }, { "type", product.ProductType.ToString() },
                { "price", hasPrice ? product.Price : null }, { "currency", hasPrice ? product.Currency : null },
            };
        }),
    ];

    public static TokenObject[] ToDictionaryList(IEnumerable<TessikAdData> ads) =>
        [.. ads.Select(ad => ad.ToDictionary())];

    private static void Write(string key, object value) => Prefs.SetString(key, Json.Write(value));

    private static T Read<T>(string key, string operation) where T : new()
    {
        try
        {
            // Only JSON errors are caught below; another exception goes on to the caller.
            return Prefs.GetString(key) is { Length: > 0 } text ? Json.Read<T>(text) : new T();
        }
        catch (JsonException error)
        {
            const string tag = nameof(TessikTokenHelper);
            ZentarLog.LogError(SdkModule.ADS, tag, $"{tag} {operation} error: {error.Message}");
            // The unreadable text stays in the preferences until the next save under this key
            // replaces it.
            return new T();
        }
    }
}
