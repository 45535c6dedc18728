/*
 * Gives the boss room a component whose reset changes no state.
 */
namespace Grimhold.Gameplay;

public sealed class BossRoomSpawner : SceneComponent { public void ResetData() { } }
