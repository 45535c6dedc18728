namespace Grimhold.Meta;

/// <summary>A chest on a bar, in one of three looks. A press previews its contents, or opens it.</summary>
public abstract class ChestDocks : SceneComponent
{
    [Authored] public SceneObject _lockedDock = null!;
    [Authored] public SceneObject _availableDock = null!;
    [Authored] public SceneObject _claimedDock = null!;

    protected IMissionAchievementMenu Menu => FindAbove<MissionAchievementMenuController>()!;

    protected abstract MissionRewardData Contents { get; }

    public void OnShowRewards() => Menu.ShowChestPreview(Contents.rewards, Object.Rect);

    public abstract void OnCollect();

    protected void Show(MissionRewardData.State state)
    {
        _lockedDock.SetActive(state == MissionRewardData.State.Locked);
        _availableDock.SetActive(state == MissionRewardData.State.Collectable);
        _claimedDock.SetActive(state == MissionRewardData.State.Collected);
    }
}
