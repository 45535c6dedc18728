/*
 * Shows a mission's text, progress and state, and forwards the collect button to the mission
 * controller. The row listens to its mission only while enabled, and redraws on enabling to catch
 * up with what it missed.
 */
namespace Grimhold.Meta;

/// <summary>The row of a mission.</summary>
public sealed class MissionItem : SceneComponent
{
    [Authored] public Image icon = null!;
    [Authored] public Label rewardText = null!;
    [Authored] public Label descriptionText = null!;
    [Authored] public Label advancementText = null!;
    [Authored] public Image advancementSlider = null!;
    [Authored] public Button completeButton = null!;
    [Authored] public SceneObject collectedView = null!;

    public MissionData? Mission { get; private set; }

    /// <summary>Call it while the row is hidden.</summary>
    public void SetMission(MissionData? missionData)
    {
        // Null or the same mission changes nothing. The subscription is made in OnEnabled, so a
        // swap on a visible row would leave the handler on the old mission.
        if (missionData is null || missionData == Mission) return;

        Mission = missionData;
        (icon.Sprite, rewardText.Text) = (missionData.Icon, $"+{missionData.missionPoints}");
        UpdateVisual();
    }

    public void UpdateVisual()
    {
        if (Mission is not { target: var target, currentState: var state }) return;

        // Progress beyond the target is cut: 7 of 5 reads "5/5" with a full bar.
        var reached = MathF.Min(Mission.currentAdvancementValue, target);
        descriptionText.Text = Mission.GetLocalizedDescription();
        advancementText.Text = $"{reached}/{target}";
        // A target of 0 counts as reached, which avoids the division by zero.
        advancementSlider.Fill = target > 0 ? reached / target : 1;
        completeButton.Object.SetActive(state == MissionData.State.Completed);
        collectedView.SetActive(state == MissionData.State.Collected);
        // A completed mission moves to the front of the list, ahead of those that completed
        // earlier.
        if (state == MissionData.State.Completed) Object.SiblingIndex = 0;
    }

    public void OnCollect()
    {
        if (Mission is not null) MissionAchievementController.instance.CollectMission(Mission);
    }

    protected override void OnEnabled()
    {
        Mission?.OnStateChanged += UpdateVisual;
        UpdateVisual();
    }

    protected override void OnDisabled() => Mission?.OnStateChanged -= UpdateVisual;
}
