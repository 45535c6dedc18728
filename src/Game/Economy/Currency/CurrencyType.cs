namespace Grimhold.Economy;

/// <summary>What the currency wallet holds.</summary>
public enum CurrencyType
{
    None = 0,
    SkipIts = 1,
    KeyBasic = 2,
    KeyRare = 3,
    KeyLegendary = 4,
}
