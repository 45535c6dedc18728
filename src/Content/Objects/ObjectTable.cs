using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>What chests and pallets are worth and when they return, as <c>data/objects.json</c> has it.</summary>
public sealed record ObjectTable
{
    private const string FileName = "objects.json";

    /// <summary>Seconds from one chest to the next.</summary>
    [JsonProperty] public float ChestSeconds { get; init; }

    /// <summary>The most chests that time brings to a world at once.</summary>
    [JsonProperty] public int MostChests { get; init; }

    /// <summary>The share of a world's coins that a chest holds.</summary>
    [JsonProperty] public float ChestShare { get; init; }

    /// <summary>The share of a chest that can be taken for nothing.</summary>
    [JsonProperty] public float ChestFreeShare { get; init; }

    [JsonProperty] public int ChestGems { get; init; }

    /// <summary>Seconds until a pallet is full again, and the same for a VIP.</summary>
    [JsonProperty] public float PalletSeconds { get; init; }

    [JsonProperty] public float PalletVipSeconds { get; init; }

    /// <summary>The share of what a world's rooms ask of a material that a pallet of it holds.</summary>
    [JsonProperty] public float PalletShare { get; init; }

    public static ObjectTable Read() => DataFiles.Read<ObjectTable>(FileName) switch
    {
        { ChestSeconds: <= 0 } or { PalletSeconds: <= 0 } or { PalletVipSeconds: <= 0 } =>
            throw DataFiles.Fault(FileName, null, "times above 0"),
        { ChestShare: <= 0 } or { PalletShare: <= 0 } or { ChestFreeShare: <= 0 or > 1 } or { ChestGems: < 1 } =>
            throw DataFiles.Fault(FileName, null, "shares between 0 and 1, and a price in gems"),
        var table => table,
    };
}
