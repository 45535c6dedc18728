namespace Grimhold.Publisher;

/// <summary>Binds the ads service and the owner of the no-ads state.</summary>
public static class AdsInstaller
{
    public static void Install(Container container)
    {
        container.BindService<ZKAdsManager>().Eager();
        container.BindService<AdsController>().FromFactory(_ => AdsController.instance);
    }
}
