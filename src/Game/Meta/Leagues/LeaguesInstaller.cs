namespace Grimhold.Meta;

/// <summary>Binds the services of the leagues.</summary>
public static class LeaguesInstaller
{
    public static void Install(Container container) { }
}
