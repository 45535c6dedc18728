namespace Grimhold.Gameplay;

/// <summary>Binds the services of the grave.</summary>
public static class PlayerGraveInstaller
{
    public static void Install(Container container) { }
}
