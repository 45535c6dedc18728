namespace Grimhold.Progression;

public sealed class NewUpgradeController { public static NewUpgradeController Instance = new(); public void ResetPrestige() { } }
