namespace Grimhold.Base;

/// <summary>Turns a base into the form in which players exchange it.</summary>
public static class BaseDataAdapter
{
    public static UserBaseData ToBaseUserData(IDefenceBaseSaveDataProvider data, uint defenseRating) => new()
    {
        BaseDefenseRating = int.CreateSaturating(defenseRating),
        BaseLevel = (int)data.BaseLevel,
        GridObjects = [.. data.ObjectData],
        UnitData = GetUnitData(data),
        PlayerBaseName = data.BaseName,
        PlayerScore = int.CreateSaturating(data.Rating),
    };

    public static UserBaseRankedData ToUserBaseRankedData(IDefenceBaseSaveDataProvider data, bool isBot, int rank) =>
        new() { UserBase = ToBaseUserData(data, defenseRating: 3), IsBot = isBot, Rank = rank };

    /// <summary>The level of each kind of object on the base, in the order of their first appearance.</summary>
    public static UnitData[] GetUnitData(IDefenceBaseSaveDataProvider data) =>
    [
        .. data.ObjectData.Select(record => record.ObjectId).Distinct()
            .Select(id => new UnitData { UnitType = id, UpgradeLevel = (int)data.GetUpgradeLevel(id).CurrentValue }),
    ];
}
