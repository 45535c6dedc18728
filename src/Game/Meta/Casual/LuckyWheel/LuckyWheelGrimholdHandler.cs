/*
 * Links the lucky wheel to the game through three small interfaces and the signal bus. Each new
 * world reports its level, and a change between normal and special worlds also toggles the widget.
 * The wheel asks back whether it is unlocked, whether the gems suffice and what a configured
 * reward becomes when granted.
 */
using static Grimhold.Meta.LuckyWheelSignals;

namespace Grimhold.Meta;

public interface ILuckyWheelUnlockChecker
{
    bool IsUnlocked();
}

public interface ILuckyWheelPremiumPriceHandler
{
    /// <summary>
    /// Only compares the balance with the amount and takes nothing.
    /// </summary>
    bool CanSpendPremium(uint amount);
}

public interface ILuckyWheelRewardProcessor
{
    /// <summary>Returns the reward to grant in place of a configured one.</summary>
    RewardData ProcessReward(RewardData reward);
}

/// <summary>Tells the wheel what it needs to know of this game: levels, modes, gems and loot.</summary>
public sealed class LuckyWheelGrimholdHandler(SignalBus signalBus, DataManager dataManager)
    : ILuckyWheelUnlockChecker, ILuckyWheelPremiumPriceHandler, ILuckyWheelRewardProcessor, IInitializableAfterAll,
        IDisposable
{
    /// <summary>
    /// Starts as false, so a first world that is a normal one sends no visibility signal.
    /// </summary>
    private bool _isSpecialWorld;

    public void OnAllInitFinished()
    {
        LevelController.OnWorldCreated += HandleLevel;
        // A world may exist before this subscribes, and its event would be missed.
        if (LevelController.IsInitialized) HandleLevel();
    }

    public void Dispose() => LevelController.OnWorldCreated -= HandleLevel;

    public bool IsUnlocked() => LevelController.instance.totalLvl >= LuckyWheelManager.Config.UnlockLevel;

    public bool CanSpendPremium(uint amount) => dataManager.Get<LootDataContainer>().GetLoot(LootType.Gem_1) >= amount;

    /// <summary>Where tickets cannot be used, a prize of them is paid in gems.</summary>
    public RewardData ProcessReward(RewardData reward)
    {
        // A pack that yields no loot is returned as it is.
        if (reward is DynamicLootReward pack) return pack.TryGetLootReward(out var loot) ? loot : reward;

        var tickets = ConfigManager.Instance.Get<SkipItsConfiguration>();
        // With a price of 50 gems, 3 tickets become 150 gems.
        return reward is CurrencyReward { CurrencyType: CurrencyType.SkipIts } && !tickets.IsActive
            ? new LootReward(LootType.Gem_1, reward.Amount * tickets.SkipItsPriceAsGem)
            : reward;
    }

    public void HandleProgressionLevelUpdate(int level) =>
        signalBus.Fire(new LuckyWheelUnlockLevelUpdatedSignal(level));

    public void HandleLevel()
    {
        var isSpecial = BaseAttackController.IsInvasionState || GameModeController.isInMissionMode;
        if (isSpecial != _isSpecialWorld) signalBus.Fire(new LuckyWheelWidgetToggleVisibilitySignal(!isSpecial));
        _isSpecialWorld = isSpecial;
        // Sent for each world even if the level is unchanged, since listeners also use it to retry
        // the introduction and to pay leftover spins.
        HandleProgressionLevelUpdate(LevelController.instance.totalLvl);
    }
}
