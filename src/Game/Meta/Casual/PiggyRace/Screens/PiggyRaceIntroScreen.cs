namespace Grimhold.Meta;

public interface IPiggyRaceIntroScreen : IScreen;

/// <summary>Explains the race. Closing it joins a race that is ready.</summary>
public sealed class PiggyRaceIntroScreen : UIScreen, IPiggyRaceIntroScreen
{
    [Authored] public Image mainPrize = null!;

    /// <summary>Shown only while there is a hat to win.</summary>
    [Authored] public SceneObject mainPrizeStep = null!;

    [Inject] private readonly PiggyRaceManager _piggyRace = null!;
    [Inject] private readonly PiggyRaceViewController _viewController = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening() => _viewController.UpdateMainRewardIcon(mainPrize, true, mainPrizeStep);

    protected override void OnClosing()
    {
        if (_piggyRace.GetState() == PiggyRaceState.Ready) _piggyRace.ResetAndJoin();
    }
}
