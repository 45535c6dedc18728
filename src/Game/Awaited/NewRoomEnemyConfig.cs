/*
 * Holds a single switch, which is off until something sets it.
 */
namespace Grimhold.Gameplay;

public sealed class NewRoomEnemyConfig { public bool IsEnabled; }
