/*
 * Describes a base in two forms, whole for a raid and without its layout for a list, each wrapped
 * in a ranked-player record that adds the user id and rank. RivalTable.ToBase builds the whole
 * form, and the defence league messages carry both. Records compare their lists by reference, so
 * two bases with equal contents are not equal.
 */
namespace NakamaHttp;

/// <summary>
/// RivalTable.ToBase puts the row, counted from the bottom of the plan, in X and the column in Y.
/// </summary>
public sealed record AttackDefendVector2(int X = 0, int Y = 0);

/// <summary>
/// ToBase fills X and Y in whole metres from the middle of the plan: row 0, column 0 of a 10 by 10
/// plan gives X 5 and Y -5.
/// </summary>
public sealed record AttackDefendVector3(int X = 0, int Y = 0, int Z = 0);

/// <summary>
/// ToBase leaves all four at 0, W included, so a reader cannot count on a unit quaternion.
/// </summary>
public sealed record AttackDefendQuaternion(int X = 0, int Y = 0, int Z = 0, int W = 0);

public sealed record AttackDefendTransformData(
    AttackDefendVector3? Position = null,
    AttackDefendQuaternion? Rotation = null);

/// <summary>One object placed in a base.</summary>
public sealed record AttackDefendGridObjectData(
    AttackDefendVector2? Coordinate = null,
    AttackDefendTransformData? TransformData = null,
    string? ObjectId = null,
    int Level = 0,
    string? GridId = null);

/// <summary>
/// ToBase writes one entry for each distinct ObjectId, however often that object is placed.
/// </summary>
public sealed record AttackDefendUnitData(string? UnitType = null, int UpgradeLevel = 0);

/// <summary>A whole base, enough to raid it.</summary>
public sealed record AttackDefendPlayerBaseData(
    List<AttackDefendGridObjectData>? ObjectData = null,
    List<AttackDefendUnitData>? UnitData = null,
    long PlayerScore = 0,
    string? PlayerBaseName = null,
    int BaseLevelIndex = 0,
    int BaseDefenseRating = 0);

public sealed record AttackDefendRankedPlayer(
    AttackDefendPlayerBaseData? BaseData = null,
    string? UserId = null,
    int Rank = 0,
    bool IsBot = false);

/// <summary>A base without its layout, for lists.</summary>
public sealed record AttackDefendLeaderboardPlayerBaseData(
    long PlayerScore = 0,
    string? PlayerBaseName = null,
    int BaseLevelIndex = 0,
    int BaseDefenseRating = 0);

public sealed record AttackDefendLeaderboardRankedPlayer(
    AttackDefendLeaderboardPlayerBaseData? BaseData = null,
    string? UserId = null,
    int Rank = 0,
    bool IsBot = false);
