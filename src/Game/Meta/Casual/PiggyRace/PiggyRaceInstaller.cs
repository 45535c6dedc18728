namespace Grimhold.Meta;

/// <summary>Binds the services of the piggy race.</summary>
public static class PiggyRaceInstaller
{
    public static void Install(Container container) => PiggyRaceSignals.Install(container);
}
