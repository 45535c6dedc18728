/*
 * Has a nullable static instance, so callers check it before updating or switching.
 */
namespace Grimhold.Progression;

public sealed class WeaponsSelectorMenuController { public static WeaponsSelectorMenuController? instance; public void UpdateBars() { } public void SwitchOpen() { } }
