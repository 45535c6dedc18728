namespace Grimhold.Content;

/// <summary>Shows the state of a reward slot: a lock, a golden outline, or a tick over a faded picture.</summary>
public sealed class RewardSlotLook : SceneComponent
{
    [Authored] public Image Picture = null!;
    [Authored] public SceneObject Outline = null!;
    [Authored] public SceneObject Lock = null!;
    [Authored] public Transform Tick = null!;

    public void Show(RewardDisplayState state, bool isInit)
    {
        var isClaimed = state == RewardDisplayState.Claimed;
        Picture.Alpha = isClaimed ? 0.4f : 1;
        Outline.SetActive(state == RewardDisplayState.Active);
        Lock.SetActive(state == RewardDisplayState.Inactive);
        Tick.Object.SetActive(isClaimed);
        if (!isClaimed || isInit) return;

        Tick.LocalScale = Vector3.Zero;
        Tick.TweenScale(1, 0.35f).SetEase(Ease.OutBack, 4).InRealTime().AsTransition();
    }
}
