namespace HelperSystems.DooberSystem;

/// <summary>A doober is a small icon that flies from where a reward was earned to the counter that shows it.</summary>
public abstract record DooberSignalBase(RewardData Reward);

/// <summary>Icons are going to fly: the reward's counters keep their old value until they land.</summary>
public sealed record WillSendDoobersSignal(RewardData Reward) : DooberSignalBase(Reward);

/// <summary>Asks for the flight of a reward's icons.</summary>
/// <param name="StartPos">In pixels; the middle of the window unless given.</param>
/// <param name="Receiver">The registered receiver of the reward unless given.</param>
public sealed record SendRewardDoobersSignal(
    RewardData Reward, Vector3? StartPos = null, IRewardReceiver? Receiver = null) : DooberSignalBase(Reward);

/// <summary>The first icon of a reward has landed.</summary>
public sealed record DoobersReceivedSignal(RewardData Reward) : DooberSignalBase(Reward);

/// <summary>Asks for the flight of any picture to the registered target of the receiver's type.</summary>
/// <param name="TargetDooberSize">In units; zero means the default size.</param>
public sealed record SendGenericDooberSignal(
    Vector3? StartPos, IGenericDooberReceiver? Receiver, Sprite? DooberSprite, int Count,
    Vector2 TargetDooberSize = default, DooberViewType DooberViewType = DooberViewType.LegacyRewardDoober);
