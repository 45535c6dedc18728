namespace Grimhold.Content;

/// <summary>Makes a sheet taller for as long as its own object is shown.</summary>
public sealed class SheetPart : SceneComponent
{
    [Authored] public Rect Sheet = null!;

    /// <summary>In units.</summary>
    [Authored] public float Height;

    protected override void OnEnabled() => Sheet.Size += new Vector2(0, Height);

    protected override void OnDisabled() => Sheet.Size -= new Vector2(0, Height);
}
