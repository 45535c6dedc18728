namespace Grimhold.Ui;

/// <summary>A bar that fills by the size of a rectangle or by the fill of an image.</summary>
public sealed class UIFIllBar : SceneComponent
{
    /// <summary>Its size at the first call stands for a full bar.</summary>
    [Authored] public Rect? filLRectTransform;

    [Authored] public Image? fillImage;
    [Authored] public FillType fillType;

    private Vector2? _fullSize;

    public enum FillType
    {
        RectWidth = 0,
        RectHeight = 1,
        ImageFill = 2,
    }

    public float currFill { get; private set; }

    /// <param name="fillValue">From 0 to 1.</param>
    public void SetFill(float fillValue)
    {
        var full = (_fullSize ??= filLRectTransform?.Size) ?? Vector2.Zero;
        currFill = fillValue;
        switch (fillType)
        {
            case FillType.RectWidth: filLRectTransform?.Width = full.X * fillValue; break;
            case FillType.RectHeight: filLRectTransform?.Height = full.Y * fillValue; break;
            case FillType.ImageFill: fillImage?.Fill = fillValue; break;
        }
    }
}
