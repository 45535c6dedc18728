/*
 * Draws the state that ShopAdGemsController holds and keeps no progress of its own. The ladder's
 * change event redraws the bars, while the timer is written in every frame. The claim button
 * reports the start of a purchase back to the ladder, which notes the step to be paid.
 */
namespace Grimhold.Store;

/// <summary>Shows the ladder of free gems, its claim button and the time until it begins again.</summary>
public sealed class ShopFreeGemsView : Element
{
    /// <summary>Enough for the longest ladder that the settings allow.</summary>
    [Authored] public ShopFreeGemBar[] _shopFreeGemBars = [];

    [Authored] public SceneObject[] _daisyRows = [];
    [Authored] public PurchaseButton claimButton = null!;
    [Authored] public SceneObject soldOutObj = null!;
    [Authored] public Label _daisyResetTimer = null!;

    private ShopAdGemsController _ladder = null!;
    private int _shownSteps;

    /// <summary>
    /// The handler is added once, on waking, and reads the ladder only when it runs, because the
    /// field is not set until the view is enabled.
    /// </summary>
    protected override void OnWake() => claimButton.OnPurchaseStarted += () => _ladder.BeginClaim();

    protected override void OnEnabled()
    {
        _ladder = ShopAdGemsController.instance;
        _ladder.onChanged += Refresh;
        Refresh();
    }

    protected override void OnUpdate()
    {
        // The no-ads purchase may turn the ladder into one fixed step.
        if (_shownSteps != _ladder.StepCount) Refresh();

        // Each format drops the larger units, so the total picks it: 90 minutes need hours and
        // show as 01:30:00, not 30:00.
        var left = _ladder.TimeToReset;
        _daisyResetTimer.SetTime(
            left, left.TotalDays >= 1 ? @"dd\:hh\:mm\:ss" : left.TotalHours >= 1 ? @"hh\:mm\:ss" : @"mm\:ss");
    }

    protected override void OnDisabled() => _ladder.onChanged -= Refresh;

    private void Refresh()
    {
        _shownSteps = _ladder.StepCount;
        foreach (var (index, bar) in _shopFreeGemBars.Index())
        {
            bar.Object.SetActive(index < _shownSteps);
            if (index < _shownSteps)
                bar.Show(index, _shownSteps, _ladder.currCollectsCount, _ladder.GetGemsAmount(index));
            else
                bar.uINotific.SetActiveNotific(false);
        }

        // A row stays if its first step exists: with 6 steps, rows 0 and 1 start at 0 and 4 and
        // show, while row 2 would start at 8 and is hidden.
        foreach (var (index, row) in _daisyRows.Index())
            row.SetActive(index * ShopFreeGemBar.DaisyRowButtonCount < _shownSteps);

        claimButton.Object.SetActive(!_ladder.soldOut);
        soldOutObj.SetActive(_ladder.soldOut);
    }
}
