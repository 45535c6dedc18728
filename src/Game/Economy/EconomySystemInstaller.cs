namespace Grimhold.Economy;

/// <summary>Binds the service that spends currencies, and declares its signals.</summary>
public static class EconomySystemInstaller
{
    public static void Install(Container container)
    {
        container.DeclareSignal<CurrencySpendRequestSignal>();
        container.DeclareSignal<CurrencySpendRequestResultSignal>();
        container.DeclareSignal<CurrencyChangedSignal>();
        container.BindService<CurrencySpendRequestHandler>();
    }
}
