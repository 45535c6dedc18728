namespace Grimhold.Meta;

/// <summary>Shows the button of the battle pass from its level on.</summary>
public sealed class BattlePassABActiveSwitch : SceneComponent
{
    [Authored] public SceneObject buttonObj = null!;

    /// <summary>The button in the first form of the drawer.</summary>
    [Authored] public SceneObject buttonObjAlternate = null!;

    public SceneObject ButtonObj => CanvasMain.HubConfig.IsNewUIWithoutEventIteration ? buttonObjAlternate : buttonObj;

    protected override void OnStarted()
    {
        var config = RemoteConfigLoader.BattlePassConfig;
        ButtonObj.SetActive(config.enabled && LevelController.instance.totalLvl >= config.visibleAtLevel);
    }
}
