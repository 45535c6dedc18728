/*
 * Accepts notice that a zone was left and changes nothing in response.
 */
namespace Grimhold.Gameplay;

public sealed class PlayerLootDropperToDropArea : SceneComponent { public void OnZoneExit() { } }
