/*
 * Listens for doober signals and translates each into flight parameters for the collection view,
 * which spawns and moves the icons. A reward's picture comes from the reward container and its
 * destination from the signal or the receiver registry, while a generic flight brings its own
 * picture and looks up a target by type. Only reward flights report back, through OnLanded, when
 * their first icon arrives.
 */
namespace HelperSystems.DooberSystem;

public interface IDooberScreen : IScreen;

public sealed class DooberScreenProperties : ScreenPropertiesBase;

/// <summary>An invisible screen above all others that turns the doober signals into flights. It stays open.</summary>
public sealed class DooberScreen : UIScreen<DooberScreenProperties>, IDooberScreen
{
    [Authored] public DooberCollectionView _dooberCollectionView = null!;

    [Inject] private readonly SignalBus _bus = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private IDisposable? _subscriptions;

    private static Vector3 ScreenCentre => new(Screen.Width / 2f, Screen.Height / 2f, 0);

    protected override void OnCreated()
    {
        // Has to come before the subscriptions, which read the injected _bus.
        SceneContextHelper.Inject(this, SceneContextType.Project);
        _subscriptions = R3.Disposable.Combine(
            _bus.Subscribe<SendRewardDoobersSignal>(SendReward), _bus.Subscribe<SendGenericDooberSignal>(SendGeneric));
    }

    protected override void OnDestroyed() => _subscriptions?.Dispose();

    private void SendReward(SendRewardDoobersSignal signal)
    {
        var reward = signal.Reward;
        if (_rewardableContainer.GetByIdentifier(reward.RewardIdentifier) is not { ShowDoober: true } look) return;
        // A receiver named by the signal takes precedence over the registered one. With neither,
        // nothing flies and no landing is reported.
        if ((signal.Receiver ?? RewardReceiverRegistry.GetReceiver(look.RewardIdentifier)) is not { } receiver) return;

        // An amount of 250 sends 10 icons and an amount of 3 sends 3. The callback goes to the
        // first icon alone, so a flight reports its landing once.
        _dooberCollectionView.TriggerDoobers(new DooberAnimationParams(
            look.RewardsSprites.DooberSprite, signal.StartPos ?? ScreenCentre, new Vector3(receiver.ScreenPosition, 0),
            Math.Min(reward.Amount, DooberAnimationParams.MostIcons), () => OnLanded(reward, receiver)));
    }

    private void OnLanded(RewardData reward, IRewardReceiver receiver)
    {
        // The receiver may have gone during the flight. It is told before the signal fires: a
        // RewardReceiver clears its waiting flag here and so ignores the signal, which then serves
        // the other counters of the same reward.
        receiver.IfAlive()?.ReceivedDoober(reward);
        _bus.Fire(new DoobersReceivedSignal(reward));
    }

    private void SendGeneric(SendGenericDooberSignal signal)
    {
        if (signal.Receiver is null)
        {
            Log.Warning("Generic doober was requested without a receiver, terminating.");
            return;
        }

        // Only the type of the given receiver is used, so the icons fly to the registered target
        // with the smallest priority value, which may be a different object.
        var end = GenericDooberTargetRegistry.GetReceiver(signal.Receiver.TargetType)?.TargetObject.Position;
        _dooberCollectionView.TriggerDoobers(new DooberAnimationParams(
            signal.DooberSprite, signal.StartPos ?? ScreenCentre, end ?? Vector3.Zero,
            Math.Min(signal.Count, DooberAnimationParams.MostIcons), SpriteSize: signal.TargetDooberSize,
            DooberType: signal.DooberViewType));
    }
}

/// <summary>Opens the doober screen when the core scene starts.</summary>
public sealed class DooberScreenOpener(UIManager uiManager) : IInitializableAfterAll
{
    public void OnAllInitFinished() => uiManager.TryOpen<IDooberScreen>();
}
