namespace Grimhold.Progression;

/// <summary>How the picture of a chest moves while it is opened. It rests at its parent's origin.</summary>
internal static class ChestMotion
{
    public const float SecondsUntilWobble = 0.9f;
    public const float SecondsUntilOpen = 0.75f;

    private const float Tilt = 15;

    /// <summary>The heights of the wobble's hops, in units.</summary>
    private static readonly float[] Hops = [20, 5, 20, 5, 20, 0];

    public static void Rest(Transform chest) =>
        (chest.LocalPosition, chest.LocalRotation, chest.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    public static Tween Arrive(Transform chest)
    {
        chest.LocalScale = Vector3.Zero;
        return chest.TweenScale(1, 0.4f).SetEase(Ease.OutBack).InRealTime();
    }

    public static Tween Wobble(Transform chest)
    {
        var wobble = new Sequence();
        foreach (var angle in (float[])[-Tilt, Tilt, 0])
            wobble.Append(chest.TweenLocalRotation(new Vector3(0, 0, angle), 0.4f));
        foreach (var (index, height) in Hops.Index()) wobble.Insert(index * 0.2f, chest.TweenLocalY(height, 0.2f));
        return wobble.Interval(1).SetEase(Ease.OutQuad).Loop().InRealTime().EndWith(chest);
    }

    /// <summary>Squashes and stretches until the lid flies open, when the places of the cards appear.</summary>
    public static Tween Burst(Transform chest, Group cards) => new Sequence()
        .Insert(0, chest.TweenScaleY(0.6f, 0.25f).SetEase(Ease.InOutBack))
        .Insert(0, chest.TweenScaleX(1.2f, 0.15f).SetEase(Ease.InOutBack))
        .Insert(0.15f, chest.TweenScaleX(0.8f, 0.25f).SetEase(Ease.OutBack))
        .Insert(0.25f, chest.TweenScaleY(1.2f, 0.25f).SetEase(Ease.OutBack))
        .Insert(0.4f, chest.TweenScaleX(1.2f, 0.25f).SetEase(Ease.OutBack))
        .Insert(0.5f, chest.TweenScaleY(0.8f, 0.25f).SetEase(Ease.OutBack))
        .Insert(0.65f, chest.TweenScaleX(0.8f, 0.1f).SetEase(Ease.OutBack))
        .Insert(SecondsUntilOpen, chest.TweenScale(1.15f, 0.3f).SetEase(Ease.OutBack))
        .Insert(SecondsUntilOpen, cards.TweenAlpha(1, 0.25f))
        .InRealTime().EndWith(chest);
}
