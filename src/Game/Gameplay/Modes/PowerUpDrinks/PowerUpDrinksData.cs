/*
 * Stores, for each kind of drink, the amount, the time of the next one without gems and whether
 * the gift was claimed. Entries are immutable records, so each change replaces the whole entry in
 * the dictionary. Public changes of the amount end in SetDrinkAmount, which tracks a transaction
 * if the stored number really changed. OnLoaded moves the fields of older saves into the
 * dictionary once, before which the dictionary does not reflect them.
 */
using Newtonsoft.Json;

namespace Gameplay.PowerUpDrinks.Data.Save;

/// <summary>What the player has of one kind of drink.</summary>
public sealed record DrinkSaveData
{
    [JsonProperty("amount")] public int Amount { get; init; }

    /// <summary>When, in UTC, the next one can be had without gems.</summary>
    [JsonProperty("enable_time")] public DateTime EnableTime { get; init; }

    /// <summary>The first one, which is a gift, has been claimed.</summary>
    [JsonProperty("is_free_obtained")] public bool IsFreeObtained { get; init; }
}

/// <summary>The drinks that the player owns.</summary>
public sealed class PowerUpDrinksData : DataContainer
{
    /// <summary>
    /// The setters write through the Set helpers of the base class instead of assigning to the
    /// dictionary directly.
    /// </summary>
    [JsonProperty("drink_save_data")] private Dictionary<PowerUpDrinkType, DrinkSaveData> _drinkSaveData = [];
    [JsonProperty("is_vending_machine_opened")] private bool _isVendingMachineOpened;
    [JsonProperty("is_migrated")] private bool _isMigrated;

    // Older saves have fields for each drink. They are read once, and stay as they are.
    [JsonProperty("adrenaline_amount")] private int _adrenalineAmount = 0;
    [JsonProperty("adrenaline_rewarded_enable_time")] private DateTime _adrenalineRewardedEnableTime = default;
    [JsonProperty("is_free_adrenaline_obtained")] private bool _isFreeAdrenalineObtained = false;
    [JsonProperty("magneto_amount")] private int _magnetoAmount = 0;
    [JsonProperty("magneto_rewarded_enable_time")] private DateTime _magnetoRewardedEnableTime = default;
    [JsonProperty("is_free_magneto_obtained")] private bool _isFreeMagnetoObtained = false;
    [JsonProperty("fire_amount")] private int _fireAmount = 0;
    [JsonProperty("fire_rewarded_enable_time")] private DateTime _fireRewardedEnableTime = default;
    [JsonProperty("is_free_fire_obtained")] private bool _isFreeFireObtained = false;

    /// <summary>The first visit to the machine is complete.</summary>
    public bool IsVendingMachineOpened
    {
        get => _isVendingMachineOpened;
        set => Set(ref _isVendingMachineOpened, value);
    }

    public DrinkSaveData GetOrCreateData(PowerUpDrinkType drink) => GetOrCreate(_drinkSaveData, drink);

    public int GetDrinkAmount(PowerUpDrinkType drink) => GetOrCreateData(drink).Amount;

    public DateTime GetEnableTime(PowerUpDrinkType drink) => GetOrCreateData(drink).EnableTime;

    public bool IsFreeObtained(PowerUpDrinkType drink) => GetOrCreateData(drink).IsFreeObtained;

    /// <summary>
    /// With no entries this is false.
    /// </summary>
    public bool AnyFreeObtained() => _drinkSaveData.Values.Any(entry => entry.IsFreeObtained);

    /// <summary>
    /// Asks only the entries that exist, so with none it is true.
    /// </summary>
    public bool AllFreeObtained() => _drinkSaveData.Values.All(entry => entry.IsFreeObtained);

    /// <summary>
    /// The copy keeps the amount and the gift flag as they were.
    /// </summary>
    public void SetEnableTime(PowerUpDrinkType drink, DateTime time) =>
        SetIfChanged(_drinkSaveData, drink, GetOrCreateData(drink) with { EnableTime = time });

    public void SetFreeObtained(PowerUpDrinkType drink, bool isObtained) =>
        SetIfChanged(_drinkSaveData, drink, GetOrCreateData(drink) with { IsFreeObtained = isObtained });

    public void AddDrink(PowerUpDrinkType drink, int amount, AnalyticsPlacement placement, EventContext? context = null)
    {
        // The sum is made in long and then clamped, so 2147483647 plus 1 stays 2147483647 instead
        // of turning negative. As the amount then has not changed, no transaction is tracked.
        if (amount < 0) Log.Error("Trying to add negative amount drink!");
        else SetDrinkAmount(drink, int.CreateSaturating((long)GetDrinkAmount(drink) + amount), placement, context);
    }

    public void RemoveDrink(
        PowerUpDrinkType drink, int amount, AnalyticsPlacement placement, EventContext? context = null)
    {
        if (amount < 0)
        {
            Log.Error("Trying to remove negative amount drink!");
            return;
        }

        // Removing too many is logged but still carried out, down to zero. With 2 owned and 5
        // removed, -3 is passed on, 0 is stored, and the tracked change is -2.
        if (amount > GetDrinkAmount(drink)) Log.Error("Trying to remove more drinks than exist!");
        SetDrinkAmount(drink, GetDrinkAmount(drink) - amount, placement, context);
    }

    /// <summary>
    /// Sets an absolute amount, with negative ones stored as 0. Unlike SetDrinkAmountInternal it
    /// also reports the change, so use it for what the player gains or spends.
    /// </summary>
    public void SetDrinkAmount(
        PowerUpDrinkType drink, int amount, AnalyticsPlacement placement, EventContext? context = null)
    {
        var before = GetDrinkAmount(drink);
        if (!SetDrinkAmountInternal(drink, amount)) return;

        // Read back rather than taken from the parameter, because the stored amount may have been
        // clamped. The tracked difference is negative for a removal.
        var after = GetDrinkAmount(drink);
        ZKAnalytics.TrackItemTransactionEvent(
            drink, after > before ? TransactionType.In : TransactionType.Out, placement, after - before, after,
            ItemType.consumable, context);
    }

    /// <summary>
    /// Without the flag, each load would overwrite the current supply with the old fields. It is
    /// set last, after all three kinds have been copied.
    /// </summary>
    public override void OnLoaded()
    {
        if (_isMigrated) return;

        Migrate(
            PowerUpDrinkType.Adrenaline, _adrenalineAmount, _adrenalineRewardedEnableTime, _isFreeAdrenalineObtained);
        Migrate(PowerUpDrinkType.Magneto, _magnetoAmount, _magnetoRewardedEnableTime, _isFreeMagnetoObtained);
        Migrate(PowerUpDrinkType.Fire, _fireAmount, _fireRewardedEnableTime, _isFreeFireObtained);
        Set(ref _isMigrated, true);
    }

    private void Migrate(PowerUpDrinkType drink, int amount, DateTime enableTime, bool isFreeObtained)
    {
        // Goes past SetDrinkAmount, so that carrying over an old supply is not tracked as a gain.
        SetDrinkAmountInternal(drink, amount);
        SetEnableTime(drink, enableTime);
        SetFreeObtained(drink, isFreeObtained);
    }

    /// <summary>
    /// Returns whether the stored amount changed, which decides if SetDrinkAmount tracks anything.
    /// The comparison uses the clamped number: with 0 owned, a request for -1 changes nothing and
    /// gives false.
    /// </summary>
    private bool SetDrinkAmountInternal(PowerUpDrinkType drink, int amount)
    {
        var entry = GetOrCreateData(drink);
        if (entry.Amount == Math.Max(0, amount)) return false;

        Set(_drinkSaveData, drink, entry with { Amount = Math.Max(0, amount) });
        return true;
    }
}
