namespace Grimhold.Gameplay;

/// <summary>The signals that gameplay sends to the rest of the game.</summary>
public static class GameplaySignals
{
    public static void DeclareSignals(Container container)
    {
        container.DeclareSignal<PlayerDiedSignal>();
        container.DeclareSignal<UpgradesUIOpenedSignal>();
        container.DeclareSignal<UpgradesUIClosedSignal>();
    }

    /// <summary>The hero has died just now; not fired for one who starts without a life.</summary>
    public sealed class PlayerDiedSignal;

    /// <summary>The screen of an upgrade station has opened.</summary>
    public sealed class UpgradesUIOpenedSignal;

    /// <summary>The screen of an upgrade station has closed.</summary>
    public sealed class UpgradesUIClosedSignal;
}
