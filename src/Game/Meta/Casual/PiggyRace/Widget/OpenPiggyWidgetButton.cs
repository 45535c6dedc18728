namespace Grimhold.Meta;

/// <summary>Makes the button on its object open the screen that fits the state of the race.</summary>
public sealed class OpenPiggyWidgetButton : SceneComponent
{
    [Inject] private readonly SignalBus _signalBus = null!;

    public void Select() => _signalBus.Fire<PiggyRaceSignals.PiggyRaceOpenWidgetRequestSignal>();

    protected override void OnStarted() => Require<Button>().OnClick.Add(Select);
}
