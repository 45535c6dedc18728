/*
 * Recognises keys by the text "key" in the enum member's name, so renaming or adding a member can
 * change KeyTypes.
 */
namespace Grimhold.Economy;

/// <summary>Tells which currencies are keys.</summary>
public static class CurrencyUtil
{
    public static IReadOnlyList<CurrencyType> KeyTypes { get; } = [.. Enum.GetValues<CurrencyType>().Where(IsKey)];

    public static bool IsKey(this CurrencyType currencyType) =>
        currencyType.ToString().Contains("key", StringComparison.OrdinalIgnoreCase);
}
