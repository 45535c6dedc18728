namespace Grimhold.Meta;

/// <summary>The tab of a page.</summary>
public sealed class MissionAchievementMenuSwitchButton : SceneComponent
{
    /// <summary>Shown while the page is.</summary>
    [Authored] public SceneObject aBGObject = null!;

    /// <summary>Shown otherwise.</summary>
    [Authored] public SceneObject dBGObject = null!;

    public void SetActiveButton(bool value)
    {
        aBGObject.SetActive(value);
        dBGObject.SetActive(!value);
    }
}
