namespace Grimhold.Store;

/// <summary>Picks the store among those that are bound. Without one, every purchase fails.</summary>
public sealed class PurchaseHandlerProvider(Container container) : IInitializable
{
    public void Initialize()
    {
        if (GetHandler() is null) Log.Error("There are no purchase handlers!");
    }

    public IPurchaseHandler? GetHandler() => container.ResolveAll<IPurchaseHandler>().FirstOrDefault();
}
