namespace Grimhold.Meta;

public interface ILuckWheelTutorialWidgetScreen : IScreen;

public interface ILuckyWheelIntroScreen : IScreen;

/// <summary>The wheel's button flies to its place on the heads-up display, and waits there to be pressed.</summary>
public sealed class LuckWheelTutorialWidgetScreen : UIScreen, ILuckWheelTutorialWidgetScreen
{
    [Authored] public ButtonIntro intro = null!;

    protected override void OnCreated() => intro.button.OnClick.Add(UI_Close);

    protected override void OnOpening() => intro.targetElement = UI.Legacy.UIManager.canvasMain.LuckyWheelWidget;
}

/// <summary>Explains the wheel, and leads on to the first spin.</summary>
public sealed class LuckyWheelIntroScreen : UIScreen, ILuckyWheelIntroScreen
{
    [Authored] public Button closeButton = null!;

    [Inject] private readonly LuckyWheelManager _manager = null!;
    [Inject] private readonly SignalBus _signalBus = null!;

    protected override void OnCreated() => closeButton.OnClick.Add(Complete);

    private void Complete()
    {
        if (!IsStaying) return;

        _manager.Data.SetIntroduced(true);
        UI.Legacy.UIManager.canvasMain.LuckyWheelWidget?.Require<Group>().Alpha = 1;
        UI_Close();
        _signalBus.Fire<LuckyWheelSignals.LuckyWheelOpenRequestSignal>();
    }
}
