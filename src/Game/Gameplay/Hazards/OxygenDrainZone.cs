namespace Grimhold.Gameplay;

/// <summary>A trigger full of gas. Its object carries the tag <see cref="Tags.OxygedDrainZone"/>.</summary>
public sealed class OxygenDrainZone : SceneComponent
{
    /// <summary>Seconds between two breaths.</summary>
    [Authored] public float drainTimeDelay = 1;

    /// <summary>The oxygen that one breath takes.</summary>
    [Authored] public int drainAmount = 1;

    /// <summary>Hit points that a hero without oxygen loses in a second.</summary>
    [Authored] public float healthLosePercPerSec;
}
