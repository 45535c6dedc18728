using static Grimhold.Gameplay.PowerUpDrinksController;

namespace Grimhold.Gameplay;

/// <summary>
/// Sells drinks. The first visit begins with an introduction and, once a drink has been taken, ends with that of the
/// drinks bar.
/// </summary>
public sealed class PowerUpDrinksMachine : SceneComponent
{
    [Authored] public CameraFocuser _cameraFocuser = null!;

    /// <summary>Shown while there is a free drink to claim.</summary>
    [Authored] public SceneObject _helpArrow = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    private bool _isVisited;

    public void OpenBuyPanel()
    {
        if (!_isVisited) Visit().Forget();
    }

    protected override void OnStarted()
    {
        if (!IsEnabled || (LevelController.instance.totalLvl < EnableLevel && !IsAnyDrinkBought))
        {
            Object.SetActive(false);
            return;
        }

        UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.PowerUpDrink, Transform);
        SetHelpArrow();
    }

    private void SetHelpArrow() => _helpArrow.SetActive(!Data.AllFreeObtained());

    private async Task Visit()
    {
        var (isFirst, bar) = (!Data.IsVendingMachineOpened, PowerUpDrinksSelectPanel.instance);
        _isVisited = true;
        TimeManager.Pause(this);
        _cameraFocuser.BeginFocus();

        if (isFirst) await Show<IPowerUpDrinksIntroPanel>();
        await Show<IPowerUpDrinksBuyPanel>();
        _cameraFocuser.StopFocus();
        SetHelpArrow();

        if (isFirst) bar._particles.ClearParticles();
        else bar._particles.PlayParticles();

        if (isFirst && IsAnyDrinkBought)
        {
            await Show<IPowerUpDrinksSelectAnimationPanel>();
            Data.IsVendingMachineOpened = true;
            bar.SetFirstOpening();
        }

        TimeManager.Unpause(this);
        _isVisited = false;
    }

    /// <summary>A restart closes the screen too, and must end the visit instead of opening the next.</summary>
    private async Task Show<T>() where T : class, IScreen
    {
        await _uiManager.OpenAndWaitTillClosed<T>(LifeToken);
        if (IsGone || GameController.isOnLoading) throw new OperationCanceledException();
    }
}
