/*
 * Returns the same shoot delay, 0.33, at every call.
 */
namespace Grimhold.Progression;

public sealed class WeaponLevelData { public float GetShootDelay() => 0.33f; }
