namespace Grimhold.Engine.Wayfinding;

/// <summary>The neighbours that a cell can be left for. East is towards larger x, north towards larger z.</summary>
[Flags]
internal enum Exits : byte
{
    None = 0,
    East = 1,
    North = 2,
    West = 4,
    South = 8,
    NorthEast = 16,
    NorthWest = 32,
    SouthWest = 64,
    SouthEast = 128,
}
