namespace Grimhold.Store;

/// <summary>Lets level packs sell under their non-consumable product ids.</summary>
public sealed class ProgressivePriceConfig
{
    public bool IsEnabled;
}
