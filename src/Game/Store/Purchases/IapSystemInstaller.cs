namespace Grimhold.Store;

/// <summary>Binds the purchase service.</summary>
public static class IapSystemInstaller
{
    public static void Install(Container container) { }
}
