/*
 * Fills a popup with the odds of each prize when it opens. OnOpening walks the dictionary in its
 * stored order, copies the sample row under the sample's own parent and hands each copy one reward
 * with its chance. The row then turns both into text and an icon, so the sample serves only as a
 * template.
 */
namespace Meta.LuckyWheel.UI.Screens;

public interface IProbabilitiesScreen : IScreen;

/// <summary>Each prize with its chance from 0 to 1, in the order in which they are shown.</summary>
public sealed class ProbabilitiesScreenProperties(OrderedDictionary<RewardData, float> rewardProbabilities01)
    : ScreenPropertiesBase
{
    public readonly OrderedDictionary<RewardData, float> RewardProbabilities01 = rewardProbabilities01;
}

/// <summary>The drop rates of a wheel.</summary>
public sealed class ProbabilitiesScreen : UIScreen<ProbabilitiesScreenProperties>, IProbabilitiesScreen
{
    [Authored] public ProbabilityItemView itemSample = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening()
    {
        foreach (var (reward, chance) in Properties.RewardProbabilities01)
            itemSample.Copy(itemSample.Object.Parent, active: true).SetUp(reward, chance);
    }
}

/// <summary>One prize and its chance.</summary>
public sealed class ProbabilityItemView : SceneComponent
{
    [Authored] public Label titleLabel = null!, amountLabel = null!, chanceLabel = null!;
    [Authored] public Image icon = null!;
    [Authored] public bool useAmountUnits = true;
    [Authored] public bool useMultiSign;

    public void SetUp(RewardData reward, float chance01)
    {
        icon.Sprite = reward.GetSpriteForReward();
        titleLabel.Text = reward.GetDisplayName();
        // The amount is formatted before the sign is added, so the X precedes the finished text,
        // as in X5.
        var amount = useAmountUnits ? reward.Amount.ReturnWithUnit() : $"{reward.Amount}";
        amountLabel.Text = useMultiSign ? $"X{amount}" : amount;
        // A chance of 0.1234 becomes 12.34 and then 12.3, while 0.0004 rounds down to 0.
        chanceLabel.Text = Math.Round(chance01 * 100, 1).Percent("0.0");
    }
}
