namespace Grimhold.Gameplay;

/// <summary>The point from which an object's loot is thrown.</summary>
public sealed class GenericLootDropper : SceneComponent
{
    [Authored] public Transform lootDropTransform = null!;
}
