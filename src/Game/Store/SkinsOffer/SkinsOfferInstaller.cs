/*
 * Registers SkinsOfferHandler as an eager service in the caller's container.
 */
namespace Grimhold.Store;

/// <summary>Binds the skins offer.</summary>
public static class SkinsOfferInstaller
{
    public static void Install(Container container) => container.BindService<SkinsOfferHandler>().Eager();
}
