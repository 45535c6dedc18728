using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>A power-up drink. Exactly one is granted whatever the amount says, so configure it as 1.</summary>
public sealed class PowerUpDrinkReward() : RewardData
{
    [JsonProperty("power_up_drink")] public PowerUpDrinkType PowerUpDrink;

    public PowerUpDrinkReward(PowerUpDrinkType drink, int amount) : this() => (PowerUpDrink, Amount) = (drink, amount);

    public override RewardIdentifier RewardIdentifier => new(RewardType.PowerUpDrink, PowerUpDrink.ToString());

    public override void InitializeWithCombinedId(string id) =>
        PowerUpDrink = ParseName<PowerUpDrinkType>(id, "PowerUpType");

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() =>
        CombinedIdsOf(Enum.GetValues<PowerUpDrinkType>());
}
