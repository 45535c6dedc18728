namespace Grimhold.Ui;

/// <summary>Tells the <see cref="WorldGuide"/> that an object of a world is on the way to its exit.</summary>
public sealed class GuideMark : SceneComponent
{
    /// <summary>A zone that is to be paid.</summary>
    [Authored] public LootDropArea? Zone;

    /// <summary>A button that is to be pressed.</summary>
    [Authored] public ObjectButton? Button;

    /// <summary>A fight goes on here while the mark is active.</summary>
    [Authored] public bool IsFight;

    /// <summary>The game time at which it last appeared.</summary>
    public double ShownAt { get; private set; }

    protected override void OnEnabled() => ShownAt = Time.Game.Seconds;
}
