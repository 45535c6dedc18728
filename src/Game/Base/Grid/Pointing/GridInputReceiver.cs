namespace Grimhold.Base;

/// <summary>
/// An invisible button that covers one tile. Its events carry the button itself, which knows its tile.
/// </summary>
public abstract class GridInputReceiver : WorldSpaceButton
{
    public IGrid Grid { get; private set; } = null!;

    public GridCoordinate Coordinate { get; private set; }

    protected abstract Collider Collider { get; }

    public void Setup(int layer, IGrid grid, GridCoordinate coordinate)
    {
        (Grid, Coordinate, Collider.Object.Layer) = (grid, coordinate, layer);

        // A whole step, so that no tap falls into the gap between two tiles.
        InitializeCollider(grid.Step);
    }

    public void ToggleCollider(bool enabled) => IsInteractable = enabled;

    protected abstract void InitializeCollider(float sideLength);

    protected override void OnEnabled() => OnInteractionStateChanged();

    protected override void OnInteractionStateChanged() => Collider.Enabled = IsInteractable;
}

/// <summary>The receiver of a square tile.</summary>
public sealed class RectangularInputReceiver : GridInputReceiver
{
    [Authored] public BoxCollider boxCollider = null!;

    protected override Collider Collider => boxCollider;

    protected override void InitializeCollider(float sideLength) =>
        boxCollider.Size = new Vector3(sideLength, sideLength, 0.01f);
}
