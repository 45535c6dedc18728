/*
 * Switches the game between story and base, and decides whether the button is there at all. Once
 * the levels are initialized, Show sets the visuals for the current mode, hides the button if
 * ShouldDisable says so, and then polls the farms. A click sets the mode first and restarts the
 * game after.
 */
namespace Grimhold.Base;

/// <summary>The HUD button that travels between the story's world and the base.</summary>
public sealed class BaseButton : SceneComponent
{
    [Authored] public SceneObject GoToBaseVisual = null!, GoToStoryVisual = null!;

    /// <summary>Lit in the story while a farm is full.</summary>
    [Authored] public SceneObject Notif = null!;

    /// <summary>Seconds between two checks of the farms.</summary>
    [Authored] public float UpdateDelay = 5;

    /// <summary>
    /// Set by the prestige event and not cleared here, so clicks stay blocked from then on.
    /// </summary>
    private bool _isPrestigeTriggered;

    public static bool ShouldDisable()
    {
        var (defence, system) = (BaseDefence.Config, RemoteConfigLoader.BaseSystemConfig);
        if (GameModeController.isInMissionMode || GameModeController.isInHardcoreMode) return true;
        if (!defence.IsEnabled && !(system.IsEnable && system.UIButton)) return true;
        if (BaseTutorialSave.IsTutorialComplete()) return false;

        // Reached only while the tutorial is unfinished. With an UnlockLevel of 5, level 4 hides
        // the button and level 5 shows it, except in the base outside an invasion.
        return (GameModeController.isInBaseMode && !BaseAttackController.IsInvasionState)
            || LevelController.instance.totalLvl < defence.UnlockLevel;
    }

    public void OnButtonClicked()
    {
        if (_isPrestigeTriggered || GameController.isOnLoading || PlayerFinishActions.instance.isOnFinish) return;
        if (!BaseTutorialSave.IsBaseButtonShown()) return;

        // An invasion counts like the story here: the click leads to the base, not out of it.
        if (GameModeController.isInStoryMode || BaseAttackController.IsInvasionState)
        {
            ZKAnalytics.TrackBaseOpening();
            GameModeController.GoToBaseMode();
        }
        else
        {
            GameModeController.GoToStoryMode();
        }

        GameController.instance.Restart();
    }

    protected override void OnEnabled() => PrestigeController.instance.OnPrestigeTriggered += OnPrestigeTriggered;

    protected override void OnDisabled() => PrestigeController.instance?.OnPrestigeTriggered -= OnPrestigeTriggered;

    protected override void OnStarted() => Run(Show());

    private void OnPrestigeTriggered() => _isPrestigeTriggered = true;

    private IEnumerator<Wait> Show()
    {
        yield return Wait.Until(static () => LevelController.IsInitialized);
        GoToBaseVisual.SetActive(!GameModeController.isInBaseMode);
        GoToStoryVisual.SetActive(GameModeController.isInBaseMode);
        Notif.SetActive(false);
        if (ShouldDisable()) Object.SetActive(false);

        // Ends by itself once the button is hidden or the mode is not story, so in the base the
        // notification stays off.
        while (Object.IsActive && GameModeController.isInStoryMode)
        {
            Notif.SetActive(FarmController.AnyBaseFarmFull());
            yield return Wait.Seconds(UpdateDelay);
        }
    }
}
