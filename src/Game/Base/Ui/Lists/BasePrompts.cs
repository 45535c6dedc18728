namespace Grimhold.Base;

public interface IBaseDefenceWarningScreen : IScreen;

public interface IBaseImproveScreen : IScreen;

/// <summary>Says that the base has been attacked, and leads to the list of attackers.</summary>
public sealed class BaseDefenceWarningScreen : UIScreen, IBaseDefenceWarningScreen
{
    [Inject] private readonly UIManager _uiManager = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    public void Continue()
    {
        if (!IsStaying) return;

        UI_Close();
        _uiManager.TryOpen<IBaseAttackScreen>(
            new BaseAttackScreenProperties { State = BaseAttackScreen.State.Defence });
    }
}

/// <summary>Says that the base is too weak for its score, and leads to the grid's editor.</summary>
public sealed class BaseImproveScreen : UIScreen, IBaseImproveScreen
{
    [Inject] private readonly SignalBus _signalBus = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    public void GoImprove()
    {
        if (!IsStaying) return;

        _signalBus.Fire<BaseSignals.OpenGridRequestSignal>();
        UI_Close();
    }
}
