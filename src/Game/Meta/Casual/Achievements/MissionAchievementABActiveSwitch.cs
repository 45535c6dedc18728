namespace Grimhold.Meta;

/// <summary>Shows the buttons of the tasks from their level on. The drawer's first form has them earlier.</summary>
public sealed class MissionAchievementABActiveSwitch : SceneComponent
{
    [Authored] public SceneObject buttonObj = null!;
    [Authored] public SceneObject buttonObjAlternate = null!;

    protected override void OnStarted()
    {
        var config = RemoteConfigLoader.MissionsAchivementsConfig;
        var isShown = config.enabled && (LevelController.instance.totalLvl >= config.visibleAtLevel
            || CanvasMain.HubConfig.IsNewUIWithoutEventIteration);
        buttonObj.SetActive(isShown);
        buttonObjAlternate.SetActive(isShown);
    }
}
