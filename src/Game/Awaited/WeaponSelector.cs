/*
 * Shares one selector instance that holds no state to reset.
 */
namespace Grimhold.Progression;

public sealed class WeaponSelector { public static WeaponSelector instance = new(); public void ResetData() { } }
