namespace Grimhold.Meta;

/// <summary>The gems of a completed tier, which pop out of the ladder and vanish.</summary>
public sealed class PiggyRaceTierRewardView : SceneComponent
{
    [Authored] public Label label = null!;

    public void Play(int rewardValue)
    {
        label.SetNumber(rewardValue);
        (Transform.LocalScale, Transform.LocalPosition) = (Vector3.Zero, Vector3.Zero);
        new Sequence().InRealTime().EndWith(Object)
            .Append(Transform.TweenScale(1, 0.35f))
            .Join(Transform.TweenLocalX(-130, 0.5f))
            .Interval(1)
            .Append(Transform.TweenScale(0, 0.25f).SetEase(Ease.InQuad))
            .OnComplete(Object.Destroy);
    }
}
