namespace Grimhold.Gameplay;

/// <summary>Stand-in for the results of a protector mission: their buttons do nothing.</summary>
public sealed class MprotectorResultsController : StandIn<MprotectorResultsController>
{
    public void OnAdsButtonPressedClaimX2() { }

    public void OnNextButtonPressed() { }

    public void OnNoThanks() { }
}
