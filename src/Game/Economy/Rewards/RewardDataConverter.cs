using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.Economy;

/// <summary>
/// Reads a reward by its "combined_id" (data files) or its "reward_type" (saves). One that cannot be understood is
/// logged and reads as null, also inside a list, so that the rest of the file is kept.
/// </summary>
public sealed class RewardDataConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(RewardData));

    public override object? ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;

        var values = JObject.Load(reader);
        try
        {
            if (values[RewardData.CombinedIdJsonKey] is { } combinedId)
                return ReadCombined(combinedId.ToString(), values, serializer) ?? existingValue;

            return Enum.TryParse(values[RewardData.RewardTypeJsonKey]?.ToString(), out RewardType type)
                ? ReadTyped(type, values, serializer)
                : existingValue;
        }
        catch (Exception error) when (error is ArgumentException or JsonException)
        {
            Log.Error($"Skipping the reward at '{reader.Path}': {error.Message}");
            return null;
        }
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException("Rewards are written from their marked members.");

    private static RewardData? ReadCombined(string combinedId, JObject values, JsonSerializer serializer)
    {
        var (type, id) = RewardUtil.SplitCombinedId(combinedId);
        var reward = Read(type, values, serializer);
        if (reward is null) Log.Error($"Skipping the reward {combinedId}: there is no such kind.");

        reward?.InitializeWithCombinedId(id);
        return reward;
    }

    private static RewardData? ReadTyped(RewardType type, JObject values, JsonSerializer serializer)
    {
        var reward = Read(type, values, serializer);
        if (reward is null) Log.Error($"Could not find reward class for type {type}, add it to {nameof(RewardUtil)}");
        return reward;
    }

    private static RewardData? Read(RewardType type, JObject values, JsonSerializer serializer)
    {
        if (RewardUtil.Create(type) is not { } reward) return null;

        // No member has this key, and data files refuse unknown ones.
        values.Remove(RewardData.CombinedIdJsonKey);
        using var members = values.CreateReader();
        serializer.Populate(members, reward);
        return reward;
    }
}
