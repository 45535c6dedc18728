using Newtonsoft.Json;
using TimerTools;

namespace Grimhold.Base;

/// <summary>A base in the form in which players exchange it.</summary>
public sealed class UserBaseData
{
    [JsonProperty("player_score")] public int PlayerScore;
    [JsonProperty("player_base_name")] public string PlayerBaseName = "";
    [JsonProperty("base_level_index")] public int BaseLevel;
    [JsonProperty("base_defence_rating")] public int BaseDefenseRating;
    [JsonProperty("grid_objects")] public GridObjectData[] GridObjects = [];

    /// <summary>One entry for each kind of unit that stands on the base.</summary>
    [JsonProperty("unit_data")] public UnitData[] UnitData = [];

    private float _power;

    /// <summary>Which ground plan it is built on.</summary>
    public int LayoutIndex => BaseDefence.GetLayoutIndex(uint.CreateSaturating(BaseLevel));

    /// <summary>A bot with a copy of this base, which a raid is free to change.</summary>
    public UserBaseRankedData ToBot() =>
        new() { UserBase = GenericCopyMaker<UserBaseData>.GetDeepCopy(this), IsBot = true };

    public void CopyDefencesOf(UserBaseData other) =>
        (GridObjects, UnitData, _power) = ([.. other.GridObjects], [.. other.UnitData], 0);

    /// <summary>The sum of the defence power of its objects. It is worked out once.</summary>
    public float CalculatePower()
    {
        if (_power > 0) return _power;

        var tables = BaseDefence.Config.GetDeserialized();
        foreach (var kind in GridObjects.GroupBy(record => record.ObjectId))
        {
            var level = Array.Find(UnitData, unit => unit.UnitType == kind.Key)?.UpgradeLevel ?? 1;
            _power += kind.Count() * tables.GetUpgradeValue(kind.Key, BaseDefence.DefencePower, Math.Max(level, 0), 0);
        }

        return _power;
    }
}

/// <summary>A base together with its owner's place in the league.</summary>
public sealed class UserBaseRankedData
{
    [JsonProperty("user_base")] public UserBaseData UserBase = new();

    /// <summary>Empty in a record that was made on this device.</summary>
    [JsonProperty("user_id")] public string UserId = "";

    [JsonProperty("rank")] public int Rank;
    [JsonProperty("is_bot")] public bool IsBot;

    /// <summary>The player has begun an attack on it.</summary>
    [JsonProperty("is_invaded")] public bool IsInvaded;

    /// <summary>The score that this attack brought the player.</summary>
    [JsonProperty("stolen")] public int Stolen;

    /// <summary>What tells one attacker from another: the id, or the base's name for a bot that has none.</summary>
    public string Identity => string.IsNullOrEmpty(UserId) ? UserBase.PlayerBaseName : UserId;
}
