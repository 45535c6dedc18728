namespace Grimhold.Base;

/// <summary>
/// Introduces the base to a player who reaches its level outside it: first the profile, then brain power, then the
/// button that leads there. The game stays paused until that button restarts the scene.
/// </summary>
public sealed class BaseButtonController : SceneComponent
{
    private const float Delay = 2;

    [Inject] private readonly UIManager _uiManager = null!;

    /// <summary>Whether the introduction is due or under way. Other introductions wait for the next world.</summary>
    public static bool IsShowing() =>
        !BaseTutorialSave.IsBaseButtonShown() && BaseDefence.Config.IsEnabled
        && LevelController.instance.totalLvl >= BaseDefence.Config.UnlockLevel && !GameModeController.isInBaseMode;

    protected override void OnEnabled() => LevelController.OnWorldCreated += OnLevelStarted;

    protected override void OnDisabled()
    {
        LevelController.OnWorldCreated -= OnLevelStarted;
        TimeManager.Unpause(this);
        _uiManager.TryClose<IProfileButtonIntro>();
        _uiManager.TryClose<IT1BrainPowerPanel>();
        _uiManager.TryClose<IBaseButtonIntro>();
    }

    private void OnLevelStarted()
    {
        if (GameModeController.isInMissionMode) return;

        if (GameModeController.isInBaseMode) UI.Legacy.UIManager.weaponSelect?.Object.SetActive(false);
        if (IsShowing()) Run(Introduce());
    }

    private IEnumerator<Wait> Introduce()
    {
        UI.Legacy.UIManager.canvasMain.PrepareProfileTutorial();
        yield return Wait.Seconds(Delay);
        yield return ScreenOwner.Turn();

        BaseTutorialSave.SetTutorialIndex(0);
        TimeManager.Pause(this);
        var isAnswered = false;
        void Answer() => isAnswered = true;

        var profile = _uiManager.Open<IProfileButtonIntro>()!.ProfileButtonHandler;
        profile.OnClicked += Answer;
        yield return Wait.Until(() => isAnswered);
        profile.OnClicked -= Answer;
        UI.Legacy.UIManager.canvasMain.PrepareBaseTutorial();
        _uiManager.TryClose<IProfileButtonIntro>();

        isAnswered = false;
        var next = _uiManager.Open<IT1BrainPowerPanel>()!.ContinueButton.OnClick;
        next.Add(Answer);
        yield return Wait.Until(() => isAnswered);
        next.Remove(Answer);
        _uiManager.TryClose<IT1BrainPowerPanel>();
        _uiManager.Open<IBaseButtonIntro>();
    }
}
