namespace Grimhold.Gameplay;

/// <summary>The ranking of the boss attack, with one bar for each range of places.</summary>
public sealed class BossAttackRankBars : SceneComponent
{
    [Authored] public BossAttackRankBar[] bossAttackRankBars = [];

    public void SetData(BossAttackRankData[] ranks, int score, int rank)
    {
        foreach (var (data, bar) in ranks.Zip(bossAttackRankBars)) bar.SetData(data, score, rank);
    }
}
