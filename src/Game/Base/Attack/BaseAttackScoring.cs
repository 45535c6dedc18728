namespace Grimhold.Base;

/// <summary>What a raid on a target costs, and what has to be collected there.</summary>
/// <param name="Price">The bet, in brain power.</param>
/// <param name="Milestones">The brain power for ratings 1, 2 and 3.</param>
public sealed record BaseAttackScoring(int Price, int[] Milestones)
{
    /// <param name="targetRating">The target's score.</param>
    public static BaseAttackScoring CreateAttackScoreConfig(int targetRating)
    {
        var config = BaseDefence.Config;
        var share = targetRating < config.MinRatingToPrice
            ? 0
            : (int)MathF.Floor(config.AttackPricePercentage * targetRating);

        // The cap applies to the bet only: the milestones go on growing with the target.
        var price = config.MaxAttackPrice < 1 ? share : Math.Min(share, config.MaxAttackPrice);
        var first = Math.Max(config.MinBetCalc, share);
        return new BaseAttackScoring(price, [first, 2 * first, 3 * first]);
    }

    public static int GetRevengeRatingPrice(BaseDefenceData baseData) =>
        baseData.InvasionRating < 0 ? 0 : CreateAttackScoreConfig(baseData.BaseUserData.UserBase.PlayerScore).Price;

    /// <summary>The number of milestones that this amount reaches.</summary>
    public int GetRating(int collected) => Milestones.TakeWhile(milestone => milestone <= collected).Count();
}
