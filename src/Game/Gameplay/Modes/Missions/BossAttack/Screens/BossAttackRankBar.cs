/*
 * Fills one row of the ranking from its range, its reward and the player's standing.
 * BossAttackRankBars calls SetData on each row it has data for, then looks for the one with
 * isSelected to scroll to it.
 */
namespace Grimhold.Gameplay;

/// <summary>A range of places and its reward. The one that holds the player also shows his score and place.</summary>
public sealed class BossAttackRankBar : SceneComponent
{
    [Authored] public SceneObject selectedObj = null!;
    [Authored] public Label rangeText = null!;

    /// <summary>Stands for a range of a single place.</summary>
    [Authored] public SceneObject placeImage = null!;

    [Authored] public Label rewardText = null!;
    [Authored] public Image skinImage = null!;
    [Authored] public Label scoreText = null!;
    [Authored] public Label rankText = null!;

    /// <summary>
    /// Holds the result of the last SetData and is false before the first.
    /// </summary>
    public bool isSelected { get; private set; }

    public void SetData(BossAttackRankData data, int score, int rank)
    {
        var (best, worst, word) = (data.rankRange.minVal, data.rankRange.maxVal, LocaHelper.GetText("l_rank"));
        rangeText.Text = $"{word} {StringFormats.FormatBigInt(best)} - {StringFormats.FormatBigInt(worst)}";
        // A range of 4 to 10 shows its text, while 1 to 1 hides it and shows the place image
        // instead.
        rangeText.Object.SetActive(best < worst);
        placeImage.SetActive(best >= worst);

        rewardText.Text = $"<sprite=0>{StringFormats.FormatBigInt(data.rankReward.amount)}";
        skinImage.Object.SetActive(data.rankReward.skinReward);
        if (data.rankReward.skinReward)
        {
            // The skin belongs to the current preset, so the picture changes with the season's
            // boss.
            var skin = MissionBossAttackPresets.instance.GetFirstPlaceSkinKey();
            skinImage.Sprite = ShopSkinsController.instance.GetShopSkinByKey(skin)?.icoSprite;
        }

        isSelected = data.rankRange.IsBetweenRange(rank);
        selectedObj.SetActive(isSelected);
        var scoreWord = LocaHelper.GetText("l_score").ToUpperInvariant();
        // Score and place are written on the row whether or not it is selected.
        scoreText.Text = $"{scoreWord}{LocaHelper.Colon(isSpaced: false)}<sprite=0>{score}";
        rankText.Text = $"{word} {rank}";
    }
}
