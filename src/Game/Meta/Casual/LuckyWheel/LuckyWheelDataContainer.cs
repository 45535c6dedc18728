using Newtonsoft.Json;

namespace Meta.LuckyWheel;

/// <summary>The spins of the lucky wheel. A period runs from a free spin until the next one is available.</summary>
public sealed class LuckyWheelDataContainer : DataContainer
{
    [JsonProperty("unpaid_spins")] private readonly List<LuckyWheelType> _unpaidSpins = [];
    [JsonProperty("drawn_rewards")] private readonly Dictionary<LuckyWheelType, List<string>> _drawnRewards = [];
    [JsonProperty("free_spin_restore_time")] private DateTimeOffset _freeSpinRestoreTime;

    /// <summary>The moment from which the next free spin is available.</summary>
    public DateTimeOffset FreeSpinRestoreTime =>
        Read(ref _freeSpinRestoreTime, LuckyWheelManager.Config.FreeSpinPeriod);

    /// <summary>Premium spins bought in this period, for money or for gems.</summary>
    [JsonProperty("premium_spins_count")]
    public int PremiumSpinsCount { get; private set => Set(ref field, value); }

    [JsonProperty("is_introduced")]
    public bool IsIntroduced { get; private set => Set(ref field, value); }

    /// <summary>The total number of spins taken for a video.</summary>
    [JsonProperty("rv_spins_used")]
    public int RvSpinsUsed { get; private set => Set(ref field, value); }

    [JsonProperty("rv_spins_in_period")]
    public int RvSpinsInPeriod { get; private set => Set(ref field, value); }

    /// <summary>A VIP's further free spins in this period.</summary>
    [JsonProperty("vip_spins_used")]
    public int VipSpinsUsed { get; private set => Set(ref field, value); }

    /// <summary>Spins that the player has bought and whose prize he has not got yet.</summary>
    public IReadOnlyList<LuckyWheelType> UnpaidSpins => _unpaidSpins;

    public void SetFreeSpinRestoreTime(DateTimeOffset time) => Set(ref _freeSpinRestoreTime, time);

    public void SetIntroduced(bool value) => IsIntroduced = value;

    public void ResetSpinsCount() => VipSpinsUsed = PremiumSpinsCount = RvSpinsInPeriod = 0;

    public void AddVipSpinUsed() => VipSpinsUsed++;

    public void AddRvSpinUsed() => (RvSpinsUsed, RvSpinsInPeriod) = (RvSpinsUsed + 1, RvSpinsInPeriod + 1);

    public void AddPremiumSpinUsed() => PremiumSpinsCount++;

    public void AddUnpaidSpin(LuckyWheelType wheel)
    {
        _unpaidSpins.Add(wheel);
        SetDirty();
    }

    /// <summary>Keeps what the next unpaid spin has won, so that the player gets the prize that he has seen.</summary>
    public void AddDrawnReward(LuckyWheelType wheel, string rewardId)
    {
        GetOrCreate(_drawnRewards, wheel).Add(rewardId);
        SetDirty();
    }

    /// <summary>Takes an unpaid spin off the record, and returns the reward if one has been drawn for it.</summary>
    public string? RemoveUnpaidSpin(LuckyWheelType wheel)
    {
        if (_unpaidSpins.Remove(wheel)) SetDirty();
        if (_drawnRewards.GetValueOrDefault(wheel) is not [var rewardId, ..] drawn) return null;

        drawn.RemoveAt(0);
        SetDirty();
        return rewardId;
    }
}
