namespace Grimhold.Economy;

/// <summary>Shows a list of rewards as they are configured, one widget each. It grants nothing.</summary>
public sealed class RewardRow : Element
{
    /// <summary>The parent of the widgets.</summary>
    [Authored] public Transform Slots = null!;

    [Authored] public RewardWidgetView Template = null!;

    private readonly List<RewardWidgetView> _widgets = [];

    /// <summary>
    /// Replaces what is shown. Widgets are reused, so rows of a long list can be filled while it scrolls.
    /// </summary>
    public void Show(IEnumerable<RewardData?> rewards, RewardDisplayState state = RewardDisplayState.DisplayOnly)
    {
        var shown = 0;
        foreach (var reward in rewards.OfType<RewardData>())
        {
            if (shown == _widgets.Count) _widgets.Add(Template.Copy(Slots.Object, active: false));

            _widgets[shown].Show(reward, state);
            _widgets[shown++].Object.SetActive(true);
        }

        for (var i = shown; i < _widgets.Count; i++) _widgets[i].Object.SetActive(false);
    }
}
