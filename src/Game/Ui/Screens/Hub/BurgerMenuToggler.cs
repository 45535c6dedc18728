namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>Shows the parts of the heads-up display that belong to its configured version.</summary>
public sealed class BurgerMenuToggler : SceneComponent
{
    [Authored] public List<SceneObject> _legacyUIElements = [];
    [Authored] public List<SceneObject> _newUIElements = [];

    /// <summary>For the new HUD with the updated mission rewards. The old HUD ignores them.</summary>
    [Authored] public List<SceneObject> _eventIterationOnItems = [];

    /// <summary>For the new HUD without that update.</summary>
    [Authored] public List<SceneObject> _eventIterationOffItems = [];

    protected override void OnEnabled() => Run(ApplyWhenConfigured());

    private IEnumerator<Wait> ApplyWhenConfigured()
    {
        while (ConfigManager.Instance is not { InitFinished: true }) yield return Wait.NextFrame();

        var isNew = CanvasMain.HubConfig.IsNewUIEnabled;
        Show(_legacyUIElements, !isNew);
        Show(_newUIElements, isNew);
        if (!isNew) yield break;

        Show(_eventIterationOnItems, !CanvasMain.UsesAlternateLayout);
        Show(_eventIterationOffItems, CanvasMain.UsesAlternateLayout);
    }

    private static void Show(List<SceneObject> parts, bool isShown)
    {
        foreach (var part in parts) part.SetActive(isShown);
    }
}
