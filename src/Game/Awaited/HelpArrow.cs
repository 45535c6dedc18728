/*
 * Has no members of its own and is found by its component type.
 */
namespace Grimhold.Gameplay;

public sealed class HelpArrow : SceneComponent;
