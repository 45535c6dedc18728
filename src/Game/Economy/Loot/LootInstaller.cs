namespace Grimhold.Economy;

/// <summary>Binds the catalogue of loot and the service that spends it.</summary>
public static class LootInstaller
{
    public static void Install(Container container)
    {
        container.Bind<LootDataProvider>().FromAsset();
        container.DeclareSignal<LootSpendMoreOptionsSignal>();
        container.BindService<LootSpendRequestHandler>().UnlessBound();
    }
}
