/*
 * Registers each service only if the container has no binding for it yet, and marks
 * IapPurchaseManager for creation without waiting for a first request.
 */
namespace Grimhold.Store;

/// <summary>Binds the purchase service and its payer.</summary>
public static class IapSystemInstaller
{
    public static void Install(Container container)
    {
        container.BindService<PurchaseHandlerProvider>().UnlessBound();
        container.Bind<PurchasePayer>().UnlessBound();
        container.BindService<IapPurchaseManager>().UnlessBound().Eager();
    }
}
