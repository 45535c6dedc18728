namespace Grimhold.Engine;

/// <summary>How a move gathers and loses speed: "in" begins gently, "out" ends gently.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
}

/// <summary>The curves behind the eases. Each family is one curve, which "out" mirrors and "in-out" joins.</summary>
public static class Easing
{
    /// <summary>Makes "back" go 10 % beyond its end.</summary>
    public const float UsualOvershoot = 1.70158f;

    /// <summary>The share of the way that is done after a share of the time: exactly 0 and 1 at the ends.</summary>
    public static float At(this Ease ease, float share, float overshoot = UsualOvershoot)
    {
        if (share <= 0) return 0;
        if (share >= 1) return 1;
        if (ease == Ease.Linear) return share;

        var variant = (ease - Ease.InSine) % 3;
        var family = ease - variant;
        if (variant == 0) return In(family, share, overshoot);
        if (variant == 1) return 1 - In(family, 1 - share, overshoot);

        // Each half covers only half of the way, so it needs a stronger swing to overshoot by as much.
        overshoot *= 1.525f;
        return share < 0.5f ? In(family, 2 * share, overshoot) / 2 : 1 - In(family, 2 - 2 * share, overshoot) / 2;
    }

    private static float In(Ease family, float t, float overshoot) => family switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => float.Exp2(10 * (t - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InElastic => float.Exp2(10 * (t - 1)) * MathF.Cos((t - 1) * MathF.Tau / 0.3f),
        Ease.InBack => t * t * (t + overshoot * (t - 1)),
        _ => HeightOfBall(2.75f * (1 - t)),
    };

    /// <summary>A ball that is dropped from height 1, lands at time 1 and bounces three times.</summary>
    private static float HeightOfBall(float time)
    {
        var (topTime, halfFlight) = time switch
        {
            < 1 => (0f, 1f),
            < 2 => (1.5f, 0.5f),
            < 2.5f => (2.25f, 0.25f),
            _ => (2.625f, 0.125f),
        };
        return halfFlight * halfFlight - (time - topTime) * (time - topTime);
    }
}
