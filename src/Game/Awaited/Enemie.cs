/*
 * Marks a scene object as this kind by component type alone.
 */
namespace Grimhold.Gameplay;

public sealed class Enemie : SceneComponent;
