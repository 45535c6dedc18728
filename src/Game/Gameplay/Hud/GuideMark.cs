namespace Grimhold.Ui;

/// <summary>
/// Tells the <see cref="WorldGuide"/> of something in a world that is neither a room's zone nor an enemy.
/// </summary>
public sealed class GuideMark : SceneComponent
{
    /// <summary>A zone that is to be paid.</summary>
    [Authored] public LootDropArea? Zone;

    /// <summary>A button that is to be pressed.</summary>
    [Authored] public ObjectButton? Button;

    /// <summary>A material that can be had here.</summary>
    [Authored] public LootType? Yields;
}
