/*
 * Sums the premium segments' weights by reward, turns the sums into shares of the total weight and
 * hands them to the probabilities screen in ascending order.
 */
namespace Meta.LuckyWheel.UI.Screens;

/// <summary>Makes the button on its object show the drop rates of the premium wheel, the rarest prize first.</summary>
public sealed class LuckyWheelProbabilitiesOpenButton : SceneComponent
{
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly LuckyWheelManager _manager = null!;

    public void Select()
    {
        var segments = LuckyWheelManager.Config.GetDeserialized().SegmentsPremium;
        var total = segments.Sum(segment => segment.Weight);
        var weights = segments.AggregateBy(segment => segment.RewardId, 0f, (sum, segment) => sum + segment.Weight);

        var chances = new OrderedDictionary<RewardData, float>();
        foreach (var (id, weight) in weights.OrderBy(entry => entry.Value))
        {
            // With weights 1, 1 and 2, the first two for the same reward, both rewards get 0.5. A
            // reward that cannot be resolved is left out while its weight stays in the total, so
            // the shares can add up to less than 1.
            if (_manager.GetSegmentReward(id) is { } reward) chances[reward] = total > 0 ? weight / total : 0;
        }

        _uiManager.TryOpen<IProbabilitiesScreen>(new ProbabilitiesScreenProperties(chances));
    }

    protected override void OnStarted() => Require<Button>().OnClick.Add(Select);
}
