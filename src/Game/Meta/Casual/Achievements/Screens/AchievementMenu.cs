/*
 * Builds a row for each achievement from a template and redraws the rows on request. Init comes
 * first, and calling it again replaces the rows.
 */
namespace Grimhold.Meta;

/// <summary>The page of the achievements.</summary>
public sealed class AchievementMenu : SceneComponent
{
    [Authored] public ScrollView Scroll = null!;
    [Authored] public AchievementItem achievementItemTemplate = null!;

    public List<AchievementItem> achievementItems { get; private set; } = [];

    public void Init(List<AchievementData> achievements)
    {
        // Without this the old rows would stay in the scroll view beside the new ones.
        foreach (var row in achievementItems) row.Object.Destroy();
        achievementItems = achievements.ConvertAll(achievement =>
        {
            var row = achievementItemTemplate.Copy(Scroll.Content.Object, active: true);
            row.SetAchievement(achievement);
            return row;
        });
    }

    public void RefreshAchievements()
    {
        foreach (var row in achievementItems) row.UpdateVisual();
        Scroll.VerticalPosition = 1;
    }
}
