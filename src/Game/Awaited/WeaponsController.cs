namespace Grimhold.Progression;

public sealed class WeaponsController { public static WeaponsController instance = new(); public void Init() { } }
