using HelperSystems.DooberSystem;

namespace Grimhold.Store;

/// <summary>A pack of tickets on sale. Once it is bought they fly from it to their counter.</summary>
public sealed class SkipItPack : SceneComponent
{
    [Authored] public CurrencyReward tickets = null!;
    [Authored] public PurchaseOptionsHandler purchaseOptionsHandler = null!;

    /// <summary>Not a registered receiver: those get their icons from the middle of the screen.</summary>
    [Authored] public DooberRewardReceiverMono counter = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    protected override void OnWake() => purchaseOptionsHandler.OnPurchaseConcluded += OnPurchaseConcluded;

    private void OnPurchaseConcluded(PurchaseOption option, bool isPaid)
    {
        if (isPaid) _signalBus.Fire(new SendRewardDoobersSignal(tickets, Transform.Position, counter));
    }
}
