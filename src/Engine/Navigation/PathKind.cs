namespace Grimhold.Engine;

/// <summary>How well a path reaches its goal.</summary>
public enum PathKind
{
    /// <summary>One of the ends lies off the surface.</summary>
    None,

    /// <summary>The goal is out of reach. The path leads as near to it as possible.</summary>
    Partial,

    Complete,
}
