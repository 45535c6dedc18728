/*
 * Draws one tile with two sprites: the tile itself, coloured by availability, and an outline for
 * highlighting. SetState decides the colour and the Visible flag, SetVisibility the alpha and the
 * Enabled flag, so either can be called without undoing the other.
 */
namespace Grimhold.Base;

/// <summary>Shows whether one tile is free, and marks it under the object that the player holds.</summary>
[HookOrder(110)]
public sealed class GridTileView : SceneComponent
{
    private const float Seconds = 0.25f;
    private const float LongestDelay = 0.5f;

    [Authored] public SpriteRenderer tileRenderer = null!;
    [Authored] public SpriteRenderer outlineRenderer = null!;
    [Authored] public Color availableColor;
    [Authored] public Color occupiedColor;

    private Color _defaultOutline;
    private Tween? _sequence;

    public void SetState(TileAvailabilityState state)
    {
        // The alpha is controlled by showing and hiding.
        var color = state == TileAvailabilityState.Occupied ? occupiedColor : availableColor;
        tileRenderer.Color = color.WithAlpha(tileRenderer.Color.A);
        tileRenderer.Visible = state != TileAvailabilityState.Disabled;
    }

    /// <summary>Each tile has its own timing, so that the grid ripples in and out.</summary>
    public void SetVisibility(bool state, bool animate)
    {
        // Ends a running animation first, so that two never write the alpha at once.
        _sequence?.Finish();
        // The target is the alpha of availableColor for occupied tiles too; the one in
        // occupiedColor isn't used.
        var alpha = state ? availableColor.A : 0;
        if (!animate)
        {
            // OnWake leaves the scale at zero, so a tile shown without animation would otherwise
            // have no size.
            if (state) Transform.LocalScale = Vector3.One;
            SetAlpha(alpha);
            return;
        }

        // A delay of up to 0.5 s and a tween of 0.25 s let the whole grid settle within 0.75 s.
        var delay = Rng.Looks.Float() * LongestDelay;
        var sequence = new Sequence();
        if (state)
        {
            // Must precede the tween below, which takes its starting alpha from the renderer.
            SetAlpha(0);
            Transform.LocalScale = Vector3.Zero;
            sequence.Insert(delay, Transform.TweenScale(1, Seconds).SetEase(Ease.OutBack));
        }

        _sequence = sequence.Insert(delay, Tween.Number(tileRenderer.Color.A, alpha, Seconds, SetAlpha)).EndWith(this);
    }

    /// <summary>
    /// A colour with alpha 0 switches the outline off.
    /// </summary>
    public void Highlight(Color color) => (outlineRenderer.Color, outlineRenderer.Visible) = (color, color.A > 0);

    public void ResetHighlight() => Highlight(_defaultOutline);

    protected override void OnWake()
    {
        // Stored before any highlight can overwrite it, since ResetHighlight returns to this
        // colour.
        _defaultOutline = outlineRenderer.Color;
        Transform.LocalScale = Vector3.Zero;
        ResetHighlight();
    }

    private void SetAlpha(float alpha) =>
        (tileRenderer.Color, tileRenderer.Enabled) = (tileRenderer.Color.WithAlpha(alpha), alpha > 0);
}
