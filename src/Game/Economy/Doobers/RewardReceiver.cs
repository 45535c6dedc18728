using HelperSystems.DooberSystem;

namespace Grimhold.Economy;

/// <summary>
/// Attracts the icons of a reward to its object while that is shown. The counter beside it keeps its old value while
/// <see cref="WillReceive"/> is set, and catches up at <see cref="OnReceivedReward"/>.
/// </summary>
public sealed class RewardReceiver : SceneComponent, IRewardReceiver
{
    private const float PulseScale = 1.15f;
    private const float PulseSeconds = 0.15f;

    /// <summary>Takes its identifier from <see cref="_idProvider"/>, and not from a counter.</summary>
    [Authored] public bool _standAlone;

    [Authored] public RewardData? _idProvider;

    /// <summary>Pulses once for each icon that lands.</summary>
    [Authored] public bool _playFeedback;

    [Authored] public int _priority;

    private IDisposable? _subscriptions;
    private Tween? _seq;

    public event Action? OnReceivedReward;

    public RewardIdentifier Identifier { get; private set; }

    /// <summary>Icons are on their way.</summary>
    public bool WillReceive { get; internal set; }

    public Vector2 ScreenPosition => Transform.Position.AsVector2();

    public int Priority => _priority;

    public void SetIdentifier(RewardIdentifier identifier)
    {
        // Icons sent for the previous identifier would never clear the flag.
        if (identifier != Identifier) WillReceive = false;
        Identifier = identifier;

        RewardReceiverRegistry.Unregister(this);
        if (_subscriptions is not null && identifier.RewardType != RewardType.None)
            RewardReceiverRegistry.Register(this);
    }

    public void ReceivedDoober(RewardData rewardData)
    {
        if (!WillReceive) return;

        Release();
        if (_playFeedback) PlayReceivedDooberFeedback(Math.Min(rewardData.Amount, DooberAnimationParams.MostIcons));
    }

    protected override void OnEnabled()
    {
        if (!SceneContextHelper.TryResolveUsingDi(SceneContextType.Project, out SignalBus? bus)) return;

        _subscriptions = R3.Disposable.Combine(
            bus.Subscribe<WillSendDoobersSignal>(OnWillSend), bus.Subscribe<DoobersReceivedSignal>(OnLandedElsewhere));
        SetIdentifier(_standAlone && _idProvider is not null ? _idProvider.RewardIdentifier : Identifier);
    }

    protected override void OnDisabled()
    {
        RewardReceiverRegistry.Unregister(this);
        WillReceive = false;
        _subscriptions?.Dispose();
        _subscriptions = null;
    }

    private void OnWillSend(WillSendDoobersSignal signal) => WillReceive |= signal.Reward.IsIdentifiedBy(Identifier);

    private void OnLandedElsewhere(DoobersReceivedSignal signal)
    {
        if (WillReceive && signal.Reward.IsIdentifiedBy(Identifier)) Release();
    }

    private void Release()
    {
        WillReceive = false;
        OnReceivedReward?.Invoke();
    }

    private void PlayReceivedDooberFeedback(int count)
    {
        _seq?.Finish();
        _seq = Transform.TweenScale(PulseScale, PulseSeconds).SetEase(Ease.InOutQuad).Loop(Math.Max(count, 1))
            .InRealTime().AsTransition().OnComplete(() => Transform.LocalScale = Vector3.One);
    }
}
