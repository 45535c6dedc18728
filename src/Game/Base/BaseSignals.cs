namespace Grimhold.Base;

/// <summary>The messages by which the pieces of the base talk to each other.</summary>
public static class BaseSignals
{
    public static void DeclareSignals(Container container)
    {
        container.DeclareSignal<InvadeBaseRequestSignal>();
        container.DeclareSignal<BaseUpgradeRequestSignal>();
        container.DeclareSignal<BaseFinishUpgradeSignal>();
        container.DeclareSignal<BaseQueueChangeSignal>();
        container.DeclareSignal<BaseWeaponChangedSignal>();
        container.DeclareSignal<BaseUsersToAttackRequestSignal>();
        container.DeclareSignal<BaseUsersToAttackUpdatedSignal>();
        container.DeclareSignal<BaseUsersToRevengeRequestSignal>();
        container.DeclareSignal<BaseUsersToRevengeUpdatedSignal>();
        container.DeclareSignal<BaseAttackLandedSignal>();
        container.DeclareSignal<BaseLeaderboardSyncedSignal>();
        container.DeclareSignal<BaseMultiplierUpdateRequestSignal>();
        container.DeclareSignal<BaseMultiplierUpdatedSignal>();
        container.DeclareSignal<OpenGridRequestSignal>();
        container.DeclareSignal<BaseSkipUpgradeTimeSignal>();
        container.DeclareSignal<BaseUpgradeFinishedSignal>();
        container.DeclareSignal<UnitUpgradeFinishedSignal>();
        container.DeclareSignal<BaseWeaponUpgradeFinishedSignal>();
        container.DeclareSignal<BasePlayerUpgradeFinishedSignal>();
        container.DeclareSignal<BaseUpgradeStartedSignal>();
        container.DeclareSignal<UnitUpgradeStartedSignal>();
        container.DeclareSignal<BaseWeaponUpgradeStartedSignal>();
        container.DeclareSignal<BasePlayerUpgradeStartedSignal>();
    }

    /// <summary>Asks for an invasion of this opponent.</summary>
    public sealed record InvadeBaseRequestSignal(UserBaseRankedData Data);

    /// <summary>Asks to upgrade a target, or to finish its running upgrade now.</summary>
    public sealed record BaseUpgradeRequestSignal(string TargetId);

    /// <summary>An upgrade is complete and has to be applied.</summary>
    public sealed record BaseFinishUpgradeSignal(string TargetId);

    /// <summary>The content or the timing of a queue has changed.</summary>
    public sealed record BaseQueueChangeSignal(string QueueId);

    /// <summary>The base's weapon or its level has changed.</summary>
    public sealed record BaseWeaponChangedSignal;

    /// <summary>Asks for a new list of opponents.</summary>
    public sealed record BaseUsersToAttackRequestSignal(bool IsFree);

    /// <summary>The list of opponents was replaced.</summary>
    public sealed record BaseUsersToAttackUpdatedSignal;

    /// <summary>Asks to refresh the list of attacks that can be avenged.</summary>
    public sealed record BaseUsersToRevengeRequestSignal;

    /// <summary>The list of attacks that can be avenged was rebuilt.</summary>
    public sealed record BaseUsersToRevengeUpdatedSignal;

    /// <summary>A simulated attack has hit the player's base.</summary>
    public sealed record BaseAttackLandedSignal(BaseDefenceData Attack);

    /// <summary>The result of a league sync has arrived.</summary>
    public sealed record BaseLeaderboardSyncedSignal;

    /// <summary>Asks to work out the base's multiplier again.</summary>
    public sealed record BaseMultiplierUpdateRequestSignal;

    /// <summary>The base's multiplier has this value now.</summary>
    public sealed record BaseMultiplierUpdatedSignal(float Multiplier);

    /// <summary>Asks to open the grid's editor.</summary>
    public sealed record OpenGridRequestSignal;

    /// <summary>Brings the end of a queue's running upgrade one hour closer.</summary>
    public sealed record BaseSkipUpgradeTimeSignal(string QueueId);

    /// <summary>An upgrade of any kind has been applied.</summary>
    public interface IBaseUpgradeFinishedSignal
    {
        string TargetId { get; }
    }

    public abstract record BaseUpgradeFinishedSignalBase(string TargetId) : IBaseUpgradeFinishedSignal;

    public sealed record BaseUpgradeFinishedSignal() : BaseUpgradeFinishedSignalBase(BaseDefence.BaseStation);

    public sealed record UnitUpgradeFinishedSignal(string TargetId) : BaseUpgradeFinishedSignalBase(TargetId);

    public sealed record BaseWeaponUpgradeFinishedSignal(WeaponType WeaponType)
        : BaseUpgradeFinishedSignalBase(WeaponType.ToString());

    public sealed record BasePlayerUpgradeFinishedSignal(NewUpgradeEnum UpgradeType)
        : BaseUpgradeFinishedSignalBase(UpgradeType.ToString());

    /// <summary>An upgrade of any kind has entered its queue.</summary>
    public interface IBaseUpgradeStartedSignal
    {
        string TargetId { get; }
    }

    public abstract record BaseUpgradeStartedSignalBase(string TargetId) : IBaseUpgradeStartedSignal;

    public sealed record BaseUpgradeStartedSignal() : BaseUpgradeStartedSignalBase(BaseDefence.BaseStation);

    public sealed record UnitUpgradeStartedSignal(string TargetId) : BaseUpgradeStartedSignalBase(TargetId);

    public sealed record BaseWeaponUpgradeStartedSignal(WeaponType WeaponType)
        : BaseUpgradeStartedSignalBase(WeaponType.ToString());

    public sealed record BasePlayerUpgradeStartedSignal(NewUpgradeEnum UpgradeType)
        : BaseUpgradeStartedSignalBase(UpgradeType.ToString());
}
