namespace Grimhold.Gameplay;

/// <summary>The player has taken his loot out of the grave.</summary>
public readonly record struct LostLootClaimedSignal;

/// <summary>Declares the signal of the grave.</summary>
public static class PlayerGraveInstaller
{
    public static void Install(Container container) => container.DeclareSignal<LostLootClaimedSignal>();
}
