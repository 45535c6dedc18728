namespace Grimhold.Gameplay;

/// <summary>Binds the services of limited lives.</summary>
public static class LimitedLifeSystemInstaller
{
    public static void Install(Container container)
    {
        container.BindService<LimitedLivesSystemController>();
        container.BindService<LimitedLifeSystemUiController>();
    }
}
