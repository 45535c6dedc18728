namespace Grimhold.Ui;

public enum AnimationType
{
    Scale,
    Position,
    Fade,
    Rotate,
    PunchScale,
    PunchRotation,
    PunchPosition,
}

/// <summary>
/// One step of a <see cref="UIAnimation"/>. Only the fields of its type count. Angles are in degrees.
/// </summary>
public sealed class AnimatedProperties
{
    public AnimationType AnimationType;
    public Ease EaseType = Ease.OutQuad;

    /// <summary>Rounds of the whole animation, -1 for endless. Only the last step's count and type are used.</summary>
    public int LoopCount;

    public LoopMode LoopType;

    /// <summary>Seconds of rest after this step.</summary>
    public float LoopDelay;

    public Vector3 positionStart;
    public Vector3 positionEnd;

    public Vector3 scaleStart;
    public Vector3 scaleEnd;

    public float fadeStart;
    public float fadeEnd;

    public Vector3 startRotation;
    public Vector3 endRotation;

    /// <summary>Without it, 0 to 360 is a whole turn.</summary>
    public bool useShortestRotation;

    // A punch swings around its start value, by as much as its end value says.
    public Vector3 punchScaleStart;
    public Vector3 punchScaleEnd;
    public float punchScaleElasticity = 1;
    public int punchScaleVibration = 10;

    public Vector3 punchRotationStart;
    public Vector3 punchRotationEnd;
    public float punchRotationElasticity = 1;
    public int punchRotationVibration = 10;

    public Vector3 punchPositionStart;
    public Vector3 punchPositionEnd;
    public float punchPositionElasticity = 1;
    public int punchPositionVibration = 10;
}
