namespace Grimhold.Gameplay;

/// <summary>One layer of a bar in the world: it faces the camera and fills from the left, with round ends.</summary>
public sealed class BarRenderer : Renderer
{
    /// <summary>The material value that says how full it is, from 0 to 1.</summary>
    public const string FillAmount = "_FillAmount";

    /// <summary>A pill whose ends are half circles.</summary>
    [Authored] public Sprite Sprite = null!;

    /// <summary>Width and height in metres when it is full.</summary>
    [Authored] public Vector2 Size;

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, Size.X / 2);

    protected override void Draw(Frame frame)
    {
        var fill = Mathf.Clamp01(Values.GetFloat(FillAmount));
        if (fill == 0) return;

        var view = frame.View;
        var size = Size * Transform.WorldScale.Y;
        var left = Transform.Position - view.Right * size.X / 2;
        var toTop = view.Up * size.Y / 2;
        var length = size.X * fill;
        var end = MathF.Min(size.Y, length) / 2;

        var pixels = size.Y * view.PixelsPerMetre(left) * Sprite.Width / Sprite.Height;
        var pill = frame.Atlas.GetAbout(Sprite, pixels).Area;
        var cap = pill.Height / 2;
        AddPiece(0, end, 0, cap);
        AddPiece(end, length - 2 * end, cap, pill.Width - 2 * cap);
        AddPiece(length - end, end, pill.Width - cap, cap);

        void AddPiece(float from, float width, float sourceFrom, float sourceWidth) => frame.OverlayQuads.Add(
            left + view.Right * (from + width / 2), view.Right * width / 2, toTop,
            pill with { X = pill.X + sourceFrom, Width = sourceWidth }, Tint, Tint);
    }
}
