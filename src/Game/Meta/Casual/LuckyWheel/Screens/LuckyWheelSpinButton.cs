using static Grimhold.Meta.LuckyWheelSignals;

namespace Grimhold.Meta;

/// <summary>Turns the purchase button on its object into one way of paying for a spin.</summary>
public sealed class LuckyWheelSpinButton : SceneComponent
{
    [Authored] public LuckyWheelSpinType spinType;
    [Authored] public PurchaseButton button = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    protected override void OnWake()
    {
        button.OnPurchaseStarted += () => _signalBus.Fire(new LuckyWheelStartFlowSignal(spinType));
        button.OnPurchaseFailed += () => _signalBus.Fire<LuckyWheelEndFlowSignal>();
        button.OnPurchaseComplete += () => _signalBus.Fire(new LuckyWheelSpinPurchasedSignal(spinType, 1));
    }
}
