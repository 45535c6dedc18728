/*
 * Registers the asset container and the three services of the infinite offer with the container,
 * from which other classes have them injected.
 */
namespace Grimhold.Meta;

/// <summary>Binds the services of the infinite offer.</summary>
public static class InfiniteOfferInstaller
{
    public static void Install(Container container)
    {
        container.Bind<InfiniteOfferAssetContainer>().FromAsset();
        container.BindService<InfiniteOfferRestorationHandler>();
        container.BindService<InfiniteOfferEventScheduler>();
        container.BindService<InfiniteOfferCashier>();
    }
}
