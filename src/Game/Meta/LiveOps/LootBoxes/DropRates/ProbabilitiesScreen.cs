namespace Meta.Probabilties;

public interface IProbabilitiesScreen : IScreen;

/// <summary>The key of each box's name, and under it the weight of each reward by its combined id.</summary>
public sealed class ProbabilitiesScreenProperties(
    OrderedDictionary<string, OrderedDictionary<string, float>> categories) : ScreenPropertiesBase
{
    public OrderedDictionary<string, OrderedDictionary<string, float>> Categories => categories;
}

/// <summary>Lists the drop rates of the loot boxes.</summary>
public sealed class ProbabilitiesScreen : UIScreen<ProbabilitiesScreenProperties>, IProbabilitiesScreen
{
    /// <summary>The hidden section that is copied for each box.</summary>
    [Authored] public ProbabilityCategoryView categorySample = null!;

    [Authored] public ScrollView scroll = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening()
    {
        foreach (var (titleKey, weights) in Properties.Categories)
            categorySample.Copy(categorySample.Object.Parent).Show(titleKey, weights);

        scroll.VerticalPosition = 1;
    }

    protected override void OnClosed()
    {
        foreach (var section in FindAllBelow<ProbabilityCategoryView>(includeInactive: true))
        {
            if (section != categorySample) section.Object.Destroy();
        }
    }
}

/// <summary>The rewards of one box.</summary>
public sealed class ProbabilityCategoryView : Element
{
    [Authored] public Label titleLabel = null!;

    /// <summary>The hidden item that is copied for each reward.</summary>
    [Authored] public ProbabilityItemView itemSample = null!;

    public void Show(string titleKey, OrderedDictionary<string, float> rewardsWithWeights)
    {
        titleLabel.Text = LocaHelper.GetText(titleKey);
        var total = rewardsWithWeights.Values.Sum();
        foreach (var (rewardId, weight) in rewardsWithWeights)
            itemSample.Copy(itemSample.Object.Parent).SetUp(rewardId, total > 0 ? weight / total : 0);

        Object.SetActive(true);
    }
}

/// <summary>One reward on its card, with its chance.</summary>
public sealed class ProbabilityItemView : Element
{
    [Authored] public Label titleLabel = null!, chanceLabel = null!;
    [Authored] public Rect cardContainer = null!;

    public void SetUp(string rewardId, float chance01)
    {
        Object.SetActive(true);
        chanceLabel.Text = Math.Round(chance01 * 100, 2).Percent("0.00");

        var reward = RewardUtil.GetInstanceWith(rewardId, 0);
        if (reward.FindRewardable() is not { } rewardable) return;

        titleLabel.Text = rewardable.GetRewardCardLocalizedName(reward);
        var card = rewardable.GetRewardCard()?.Copy(cardContainer.Object);
        card?.InitializeCard(reward, rewardable);
        card?.SetStatic();
    }
}
