/*
 * Registers the wheel's signals, then binds its manager, its introduction, its notifications and
 * its link to the game in one container.
 */
namespace Grimhold.Meta;

/// <summary>Binds the services of the lucky wheel.</summary>
public static class LuckyWheelInstaller
{
    public static void Install(Container container)
    {
        LuckyWheelSignals.Install(container);
        container.BindService<LuckyWheelManager>();
        container.BindService<LuckyWheelIntroduction>();
        container.BindService<LuckyWheelNotificationsHandler>();
        container.BindService<LuckyWheelGrimholdHandler>();
    }
}
