/*
 * Opens the missions menu and tracks that impression, and gives both variants of its button one
 * shared visibility, worked out at the start and at each later call of UpdateButtonActive.
 */
namespace Grimhold.Gameplay;

/// <summary>The menu of side missions, and the button of the heads-up display that opens it.</summary>
public sealed class UIMissionsController : SceneService<UIMissionsController>
{
    private const int FirstWorld = 2;

    [Authored] public UIMenu menu = null!;
    [Authored] public SceneObject buttonObj = null!;
    [Authored] public SceneObject buttonObjAlternate = null!;

    public void EnableMenu()
    {
        menu.Open();
        ZKAnalytics.TrackMissionImpression();
    }

    public void UpdateButtonActive()
    {
        // In base mode the buttons keep the state they have.
        if (GameModeController.isInBaseMode) return;

        // The alternate layout shows them even in world 1 or during a mission.
        var isShown = CanvasMain.UsesAlternateLayout
            || (LevelController.instance.worldNum >= FirstWorld && !GameModeController.isInMissionMode);

        buttonObj.SetActive(isShown);
        buttonObjAlternate.SetActive(isShown);
    }

    protected override void OnStarted() => UpdateButtonActive();
}
