using R3;
using static Grimhold.Base.BaseSignals;

namespace Grimhold.Base;

/// <summary>
/// The reward for a strong base: a factor on loot and on the speed of upgrades. It grows with the brain power, up to
/// what the base station can use. The service announces the player's own.
/// </summary>
public sealed class BaseMultiplierUtil(SignalBus signalBus) : IInitializableAfterAll, IDisposable
{
    private const float SameMultiplier = 0.001f;

    private DisposableBag _subscriptions;

    public static float GetBaseCurrentMultiplier() => GetBaseCurrentMultiplier(BaseDefence.Save.BaseLevel.CurrentValue);

    public static float GetBaseCurrentMultiplier(uint level) => GetBaseCurrentMultiplier(level, BaseDefence.Save.Score);

    public static float GetBaseCurrentMultiplier(uint level, uint rating)
    {
        var counted = Math.Min(rating, GetCapacity(level));
        var multiplier = 1f;
        foreach (var row in BaseDefence.Tables.MultiplierConfigs)
        {
            if (row.EfficientCells > counted) break;

            multiplier = row.MultiplierValue;
        }

        return multiplier;
    }

    public static float GetBaseMaxMultiplier(uint level) => GetBaseCurrentMultiplier(level, uint.MaxValue);

    /// <summary>The brain power that still counts at a level of the base station.</summary>
    public static int GetCapacity(uint level) => (int)BaseDefence.Tables.GetUpgradeValue(
        BaseDefence.BaseStation, BaseDefence.EfficientCells, int.CreateSaturating(level), 0);

    /// <summary>Returns 0 if the table has no such multiplier.</summary>
    public static int GetScoreForMultiplier(float multiplier) => BaseDefence.Tables.MultiplierConfigs
        .Find(row => MathF.Abs(row.MultiplierValue - multiplier) < SameMultiplier)?.EfficientCells ?? 0;

    /// <summary>The factor on what enemies drop in the current story world.</summary>
    public static float GetLevelLootDropModifier()
    {
        if (!BaseDefence.Config.IsActive) return 1;

        var byWorld = BaseDefence.Config.LevelLootModifiers;
        var index = Math.Min(Math.Max(LevelController.instance.worldNum - 1, 0), byWorld.Length - 1);
        return (index < 0 ? 1 : byWorld[index]) * GetBaseCurrentMultiplier();
    }

    public void OnAllInitFinished()
    {
        UpdateMultiplier();
        _subscriptions.Add(signalBus.Subscribe<BaseMultiplierUpdateRequestSignal>(UpdateMultiplier));
        _subscriptions.Add(BaseDefence.Save.BaseLevel.Skip(1).Subscribe(_ => UpdateMultiplier()));
        _subscriptions.Add(BaseDefence.Save.ScoreProperty.Skip(1).Subscribe(_ => UpdateMultiplier()));
    }

    public void UpdateMultiplier() => signalBus.Fire(new BaseMultiplierUpdatedSignal(GetBaseCurrentMultiplier()));

    public void Dispose() => _subscriptions.Dispose();
}
