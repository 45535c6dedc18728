namespace Grimhold.Gameplay;

/// <summary>A piece of floor that is painted red for as long as it is dangerous. It hurts nobody by itself.</summary>
public sealed class DangerArea : SceneComponent
{
    [Authored] public GroundSector Shape = null!;
}
