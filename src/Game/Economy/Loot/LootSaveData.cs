/*
 * Keeps the stored amount of each kind and, beside it, the part that is reserved. The balance is
 * the difference, so reserving lowers it without touching what is saved, and a new start forgets
 * the reserves. Amounts are expected to be zero or more; requests beyond the balance or the
 * reserve are cut down, which keeps the reserve between 0 and the stored amount.
 */
using Newtonsoft.Json;

namespace Gameplay.Loot.Save;

/// <summary>One wallet. Removing, reserving and releasing return how much they really moved.</summary>
public sealed class LootSaveData
{
    private readonly Dictionary<LootType, BigInteger> _reservedLoot = [];

    [JsonProperty("loot_data")] private Dictionary<LootType, BigInt> _lootDictionary = [];

    public BigInteger Get(LootType type) =>
        _lootDictionary.TryGetValue(type, out var stored) ? stored.Value - GetReserved(type) : 0;

    public BigInteger GetReserved(LootType type) => _reservedLoot.GetValueOrDefault(type);

    public void Add(LootType type, BigInteger amount)
    {
        if (_lootDictionary.TryGetValue(type, out var stored)) stored.Value += amount;
        else _lootDictionary[type] = new BigInt(amount);
    }

    public BigInteger Remove(LootType type, BigInteger amount)
    {
        // With 100 stored and 30 reserved, a request for 90 removes 70 and leaves the reserved 30.
        var removed = BigInteger.Min(amount, Get(type));
        // A kind without an entry has a balance of 0, so the lookup is not reached for it.
        if (!removed.IsZero) _lootDictionary[type].Value -= removed;
        return removed;
    }

    public BigInteger Reserve(LootType type, BigInteger amount)
    {
        var balance = Get(type);
        if (amount > balance)
        {
            Log.Error(
                $"Tried to reverse more than there is! {type} has {balance} but requested {amount} to be removed.");
            amount = balance;
        }

        if (!amount.IsZero) _reservedLoot[type] = GetReserved(type) + amount;
        return amount;
    }

    public BigInteger Release(LootType type, BigInteger amount)
    {
        if (!_reservedLoot.TryGetValue(type, out var reserved))
        {
            LogMissingReserve(type, amount);
            return 0;
        }

        if (amount > reserved)
        {
            Log.Error($"Trying to remove more reserve than existing! {type} existing {reserved}, removed {amount}");
            amount = reserved;
        }

        // The entry stays even at 0, so a further release is reported as too large and not as a
        // missing reserve.
        _reservedLoot[type] = reserved - amount;
        return amount;
    }

    internal static void LogMissingReserve(LootType type, BigInteger amount) =>
        Log.Error($"Tried to remove {amount} reserved {type} but there is no reserve!");
}
