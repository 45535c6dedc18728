namespace UI.HelperComponents;

/// <summary>Fills an image by a ratio.</summary>
public sealed class ProgressBar : SceneComponent
{
    /// <summary>Without one it is the image of the same object.</summary>
    [Authored] public Image? fillImage;

    /// <summary>The image's fill at the ratios 0 and 1, for a bar whose ends are covered.</summary>
    [Authored] public Vector2 fillInterval = new(0, 1);

    public float FillRatio
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            (fillImage ??= Require<Image>()).Fill = fillInterval.X + field * LengthInPercentage;
        }
    }

    public float LengthInPercentage => fillInterval.Y - fillInterval.X;
}
