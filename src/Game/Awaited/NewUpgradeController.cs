/*
 * Answers upgrade queries with fixed values, 100 for Health, 8 for Radius and 1 for any other, so
 * ResetPrestige changes no value and just notifies listeners, naming Health alone.
 */
namespace Grimhold.Progression;

public sealed class NewUpgradeController { public static NewUpgradeController Instance = new(); public static event Action<NewUpgradeEnum>? OnUpgradeChanged; public void ResetPrestige() => OnUpgradeChanged?.Invoke(NewUpgradeEnum.Health);
    public double GetCurrentUpgrade(NewUpgradeEnum stat) => stat switch { NewUpgradeEnum.Health => 100, NewUpgradeEnum.Radius => 8, _ => 1 }; }
