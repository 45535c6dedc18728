namespace Grimhold.Meta;

/// <summary>The current step of an achievement: its target, how near it is, and its gems.</summary>
public sealed class AchievementRewardItem : SceneComponent
{
    [Authored] public Label gemQuantity = null!;
    [Authored] public Label targetText = null!;
    [Authored] public Image slider = null!;

    public void Refresh(AchievementData data)
    {
        var (target, gems) = data.CurrentReward;
        gemQuantity.SetNumber(gems);
        targetText.Text = StringFormats.FormatBigInt((BigInteger)MathF.Min(target, float.MaxValue));
        slider.Fill = data.currentAdvancementValue / target;
    }
}
