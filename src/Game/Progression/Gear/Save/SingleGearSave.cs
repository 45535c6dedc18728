using Newtonsoft.Json;

namespace Grimhold.Progression;

/// <summary>One owned piece, under a preference key of its own.</summary>
public sealed class SingleGearSave
{
    private const string KeyPrefix = "ZT_InvSave_Gear_";

    [JsonProperty(Order = 0)] public string ID = "";
    [JsonProperty(Order = 1)] public string ConfigID = "";
    [JsonIgnore] public Rarity Rarity;

    /// <summary>Counted from 0.</summary>
    [JsonProperty(Order = 3)] public int Level;

    [JsonProperty(Order = 4)] public bool IsNew = true;

    [JsonProperty(nameof(Rarity), Order = 2)]
    private int RarityNumber { get => (int)Rarity; set => Rarity = (Rarity)value; }

    /// <summary>Null when the record is missing or invalid.</summary>
    public static SingleGearSave? Load(string id)
    {
        if (!Json.TryRead<SingleGearSave>(Prefs.GetString(KeyPrefix + id), out var gear)) return null;

        gear.ID = id;
        return gear is { ConfigID: not null, Level: >= 0 } && Enum.IsDefined(gear.Rarity) ? gear : null;
    }

    public void Save() => Prefs.SetString(KeyPrefix + ID, Json.Write(this));

    public void Delete() => Prefs.Delete(KeyPrefix + ID);
}
