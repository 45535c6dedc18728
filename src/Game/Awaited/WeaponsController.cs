/*
 * Publishes the current weapon, which stays null after Init until something assigns it.
 */
namespace Grimhold.Progression;

public sealed class WeaponsController { public static WeaponsController instance = new(); public Weapon? currentWeapon; public WeaponType currWeaponType; public void Init() { } }
