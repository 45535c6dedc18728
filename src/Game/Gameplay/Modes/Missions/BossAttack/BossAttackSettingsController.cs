namespace Grimhold.Gameplay;

/// <summary>The boss of a season that begins in one story world.</summary>
public sealed record BossStatsSettings(BigInteger startHP, BigInteger startDamage, BigInteger damagePlusPerLvl);

/// <summary>A range of places in the ranking, and what they are paid at the season's end.</summary>
public sealed record BossAttackRankData(MinMaxSliderInt rankRange, BossAttackRankData.RankReward rankReward)
{
    /// <param name="amount">Gems.</param>
    public sealed record RankReward(int amount, bool skinReward);
}

/// <summary>The numbers of the boss attack: how the boss grows, and which place a score takes.</summary>
public sealed class BossAttackSettingsController : SceneService<BossAttackSettingsController>
{
    private const string SeasonStatsKey = "BossAttack_CurrBossStatSettingID";

    /// <summary>One for each story world.</summary>
    [Authored] public BossStatsSettings[] bossStatsSettings = [];

    [Authored] public int hpMulPerLvl;
    [Authored] public BigInteger bossMaxHP, bossMaxDamage, tokensFromBoss;
    [Authored] public int firstPlaceScore;

    /// <summary>The best places first.</summary>
    [Authored] public BossAttackRankData[] bossAttackRankDatas = [];

    /// <summary>The settings of the world in which the season's boss was first viewed.</summary>
    public BossStatsSettings currBossStatSetting
    {
        get
        {
            var index = Math.Clamp(Prefs.GetInt(SeasonStatsKey, WorldIndex), 0, bossStatsSettings.Length - 1);
            Prefs.SetInt(SeasonStatsKey, index);
            return bossStatsSettings[index];
        }
    }

    private static int LevelsGained => Math.Max(MissionBossAttack.instance.currLvl - 1, 0);

    private int WorldIndex => Math.Clamp(LevelController.instance.worldNum - 1, 0, bossStatsSettings.Length - 1);

    public static void ForgetSeasonStats() => Prefs.Delete(SeasonStatsKey);

    public BigInteger GetTotalHealth() =>
        BigInteger.Min(currBossStatSetting.startHP * BigInteger.Pow(hpMulPerLvl, LevelsGained), bossMaxHP);

    public BigInteger GetDamage() => BigInteger.Min(
        currBossStatSetting.startDamage + bossStatsSettings[WorldIndex].damagePlusPerLvl * LevelsGained, bossMaxDamage);

    /// <summary>The scores up to the first place's are shared evenly among the other ranges.</summary>
    public int CalculateRank(int score)
    {
        var last = bossAttackRankDatas.Length - 1;
        var step = (float)firstPlaceScore / Math.Max(last, 1);
        var climbed = (int)MathF.Min(score / step, last);
        var range = bossAttackRankDatas[last - climbed].rankRange;
        var share = step > 1 ? Mathf.Clamp01((score - step * climbed) / (step - 1)) : 1;
        return (int)MathF.Floor(range.maxVal + share * (range.minVal - range.maxVal));
    }
}
