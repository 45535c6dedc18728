namespace Grimhold.Base;

/// <summary>Keeps its object in the middle of the layout, and two markers on the corners, as the base grows.</summary>
public sealed class GridViewFrame : SceneComponent
{
    [Authored] public Transform LeftBottom = null!, RightTop = null!;

    /// <summary>Metres by which the markers stay inside the outermost tiles.</summary>
    [Authored] public Vector3 Inset;

    [Inject] private readonly IBaseDefenceLayoutProvider _layouts = null!;

    protected override void OnWake() => _layouts.OnLayoutChanged += Fit;

    protected override void OnGone() => _layouts.OnLayoutChanged -= Fit;

    private void Fit(BaseDefenceLayout layout)
    {
        var all = layout.Grids.SelectMany(grid => grid.Cells.Cast<Vector3>())
            .Aggregate(Bounds.Around(layout.Transform.Position, 0), (box, tile) => box.Encapsulating(tile));
        var reach = Vector3.Max(all.Extents - Inset, Vector3.Zero);

        Transform.Position = all.Center;
        (LeftBottom.Position, RightTop.Position) = (all.Center - reach, all.Center + reach);
    }
}
