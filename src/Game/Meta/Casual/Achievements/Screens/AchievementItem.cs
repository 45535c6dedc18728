/*
 * Draws one achievement and lets the player claim its step through the menu's reward popup. The
 * controller does the paying, after which the row redraws itself with the next step. Position
 * among the siblings doubles as sorting: reached rows move to the front, and a claimed one goes to
 * the end.
 */
namespace Grimhold.Meta;

/// <summary>The row of an achievement. A press collects its step once that is reached.</summary>
public sealed class AchievementItem : SceneComponent
{
    [Authored] public Image icon = null!;
    [Authored] public Label descriptionText = null!;
    [Authored] public SceneObject? notificationImage;
    [Authored] public AchievementRewardItem rewardItem = null!;
    [Authored] public Image backgroundImage = null!;
    [Authored] public Sprite notCompletedBackgroundSprite = null!;
    [Authored] public Sprite completedBackgroundSprite = null!;
    [Authored] public SceneObject backgroundShine = null!;

    public AchievementData? Achievement { get; private set; }

    public void SetAchievement(AchievementData? achievementData)
    {
        // Setting the same achievement again does not redraw the row; call UpdateVisual for new
        // values.
        if (achievementData is null || achievementData == Achievement) return;

        (Achievement, icon.Sprite) = (achievementData, achievementData.Icon);
        UpdateVisual();
    }

    public void UpdateVisual()
    {
        if (Achievement is not { } data) return;

        var isReached = data.CanRewardBeCollected();
        // The cast drops the fraction, so 12.7 shows as 12.
        descriptionText.Text = $"{data.GetLocalizedDescription()}{LocaHelper.Colon()}{(BigInteger)data.currentAdvancementValue}";
        notificationImage?.SetActive(isReached);
        backgroundImage.Sprite = isReached ? completedBackgroundSprite : notCompletedBackgroundSprite;
        backgroundShine.SetActive(isReached);
        rewardItem.Refresh(data);
        if (isReached) Object.SiblingIndex = 0;
    }

    public void OnRewardClicked()
    {
        if (Achievement is not { } data || !data.CanRewardBeCollected()) return;

        FindAbove<MissionAchievementMenuController>()!.RewardPopup.Open(data, isClaimed =>
        {
            if (!isClaimed) return;

            MissionAchievementController.instance.CollectReward(data);
            UpdateVisual();
            // Tests the next step, which may be reached too. With a value of 120 and targets 50,
            // 100 and 200, claiming 50 keeps the row in front, and claiming 100 sends it to the
            // end.
            if (!data.CanRewardBeCollected()) Object.SiblingIndex = Object.Parent!.ChildCount - 1;
        });
    }
}
