namespace Grimhold.Gameplay;

/// <summary>Binds the services of the perks.</summary>
public static class RogueliteInstaller
{
    public static void Install(Container container)
    {
        container.BindService<RogueliteStateHandler>();
        container.BindService<RogueliteStageHandler>();
    }
}
