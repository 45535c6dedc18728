namespace Grimhold.Base;

/// <summary>Opens and drives the screens of a raid.</summary>
public sealed class BaseAttackViewController(UIManager uiManager, BaseInvasionHandler invasion)
{
    private const float SlowMotion = 0.25f;
    private const float HintSeconds = 3.5f;

    private IBaseInvasionPanel? _panel;
    private Tween? _hint;

    /// <summary>Screens outlive the scene, so each new scene closes those that the previous one left open.</summary>
    public void Reset()
    {
        ClosePanels();
        uiManager.TryClose<IBaseInvasionStartScreen>();
        uiManager.TryClose<IBaseInvasionResultScreen>();

        var isRaid = BaseAttackController.IsInvasionState;
        if (isRaid) UI.Legacy.UIManager.canvasMain.ButtonsLayout.SetActive(false);

        if (!isRaid && GameModeController.isInBaseMode && BaseDefence.Config.IsActive)
            uiManager.TryOpen<IBaseWeaponSelectPanel>(new BaseWeaponSelectPanelProperties());
        else uiManager.TryClose<IBaseWeaponSelectPanel>();
    }

    public void ShowInvasion(UserBaseRankedData player, ITimerProvider timerProvider, int[] ratingMilestones)
    {
        var target = invasion.Current!;
        _panel = uiManager.TryOpen<IBaseInvasionPanel>(
            new BaseInvasionProperties(target, player, timerProvider, ratingMilestones));
        uiManager.TryOpen<IBaseInvasionStartScreen>(new BaseInvasionStartScreenProperties(target, player));
    }

    public void SetCollected(int brainPowerCollected) => _panel?.UpdateRating(brainPowerCollected);

    /// <summary>Four real seconds, the last three in slow motion. A scene load also resets the time scale.</summary>
    public async Task ShowFinish(bool isWin, bool isDead, CancellationToken token)
    {
        await Wait.RealSeconds(1, token);
        TimeManager.SetTimeScale(SlowMotion, 0.15f);

        // In fixed steps, whatever walks or falls would move in one frame of four.
        var steps = new SceneObject("Slow motion").Add<PhysicsSimulateController>();
        if (isWin) _panel?.ShowWin();
        else if (isDead) _panel?.ShowPlayerDead();
        else _panel?.ShowTimeOut();

        await Wait.RealSeconds(3, token);
        steps.Object.Destroy();
        TimeManager.ResetTimeScale();
        ClosePanels();
    }

    public void ShowResult(int collected, BaseAttackScoring scoreConfig, Action callback)
    {
        var target = invasion.Current!;
        var stars = target.UserBase.BaseDefenseRating;
        uiManager.TryOpen<IBaseInvasionResultScreen>(
            new BaseInvasionResultScreenProperties(target, collected, scoreConfig.Milestones, stars)
            {
                OnClosed = callback,
            });
    }

    public void ShowDieHint() => ShowHint(static panel => panel.DieText);

    public void ShowTimeoutHint() => ShowHint(static panel => panel.HintText);

    private void ShowHint(Func<IT2InGameTextsPanel, SceneObject> textOf)
    {
        _hint?.Finish();
        if (uiManager.TryOpen<IT2InGameTextsPanel>() is not { } panel) return;

        var text = textOf(panel);
        text.SetActive(true);
        _hint = Tween.Delay(HintSeconds, () =>
        {
            text.SetActive(false);
            uiManager.TryClose<IT2InGameTextsPanel>();
        }).AsTransition();
    }

    private void ClosePanels()
    {
        // A hint counts game time, and the result pauses that.
        uiManager.TryClose<IT2InGameTextsPanel>();
        uiManager.TryClose<IBaseInvasionPanel>();
        _panel = null;
    }
}
