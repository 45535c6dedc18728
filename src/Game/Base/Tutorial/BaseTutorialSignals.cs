namespace Grimhold.Base;

/// <summary>Shows or hides the area that opens the grid's editor.</summary>
public sealed record T3ToggleGridAreaSignal(bool State);

/// <summary>The grid is ready to receive the signal that shows or hides its area.</summary>
public sealed record T3InitializeGridSignal;

/// <summary>The player has done what the tutorial's hand pointed at.</summary>
public sealed record T3HandClickSignal;

/// <summary>Presses the upgrade button of the base station.</summary>
public sealed record TutorialFreeBaseUpgradeSignal;

/// <summary>Presses the upgrade button of the first barricade.</summary>
public sealed record TutorialFreeUnitUpgradeSignal;

/// <summary>Presses the upgrade button of the first weapon.</summary>
public sealed record TutorialFreeWeaponUpgradeSignal;

/// <summary>The signals of the base's tutorial.</summary>
public static class BaseTutorialSignals
{
    public static void Declare(Container container)
    {
        container.DeclareSignal<T3ToggleGridAreaSignal>();
        container.DeclareSignal<T3InitializeGridSignal>();
        container.DeclareSignal<T3HandClickSignal>();
        container.DeclareSignal<TutorialFreeBaseUpgradeSignal>();
        container.DeclareSignal<TutorialFreeUnitUpgradeSignal>();
        container.DeclareSignal<TutorialFreeWeaponUpgradeSignal>();
    }
}
