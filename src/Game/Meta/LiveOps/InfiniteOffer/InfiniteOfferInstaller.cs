namespace Grimhold.Meta;

/// <summary>Binds the services of the infinite offer.</summary>
public static class InfiniteOfferInstaller
{
    public static void Install(Container container) { }
}
