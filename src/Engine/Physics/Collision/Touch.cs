namespace Grimhold.Engine.Collision;

/// <summary>In the order in which a step reports them.</summary>
public enum TouchPhase : byte
{
    Exit,
    Enter,
    Stay,
}

/// <summary>Two colliders that touch, or no longer do. The one created first comes first.</summary>
public readonly record struct Touch(ColliderId First, ColliderId Second, TouchPhase Phase);
