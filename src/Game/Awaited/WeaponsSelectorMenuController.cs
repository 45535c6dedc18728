namespace Grimhold.Progression;

public sealed class WeaponsSelectorMenuController { public static WeaponsSelectorMenuController instance = new(); public void SwitchOpen() { } }
