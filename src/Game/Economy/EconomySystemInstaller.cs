namespace Grimhold.Economy;

/// <summary>Binds the spending of currencies.</summary>
public static class EconomySystemInstaller
{
    public static void Install(Container container) { }
}
