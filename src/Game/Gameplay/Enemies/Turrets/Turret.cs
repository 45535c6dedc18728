namespace Grimhold.Gameplay;

/// <summary>Stand-in for the hostile turrets: no world has one, and this one never fires.</summary>
public sealed class Turret : SceneComponent
{
    /// <summary>What it shoots at.</summary>
    public EnemyTarget? target { get; set; }
}
