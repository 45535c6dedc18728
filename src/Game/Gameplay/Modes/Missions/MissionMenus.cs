namespace Grimhold.Gameplay;

/// <summary>Stand-in for the side missions: there is one, and it never waits.</summary>
public sealed class MissionsController : StandIn<MissionsController>
{
    private readonly Mission _first = new();

    public Mission GetFirstMission() => _first;

    public void SetUILadderActive(bool value) { }
}

/// <summary>Stand-in for a side mission: it has no waiting time to end.</summary>
public sealed class Mission
{
    public void AdsReset() { }
}

/// <summary>Stand-in for the menu of side missions: it does not open.</summary>
public sealed class UIMissionsController : StandIn<UIMissionsController>
{
    public void EnableMenu() { }
}

/// <summary>Stand-in for a mission's bar: it knows whether it is unlocked, and shows nothing.</summary>
public sealed class MissionUI : SceneComponent
{
    public bool isActive { get; private set; }

    public void SetActiveMenuBar(bool active) => isActive = active;
}

/// <summary>Stand-in for the timed survival: it does not begin.</summary>
public sealed class DMController : StandIn<DMController>
{
    public void GoToDM() { }
}

/// <summary>Stand-in for the results of the timed survival: there is nothing to claim.</summary>
public sealed class DMResultsController : StandIn<DMResultsController>
{
    public void RewardedClaimX2() { }
}

/// <summary>Stand-in for the results of a protector mission: their buttons do nothing.</summary>
public sealed class MprotectorResultsController : StandIn<MprotectorResultsController>
{
    public void OnAdsButtonPressedClaimX2() { }

    public void OnNextButtonPressed() { }

    public void OnNoThanks() { }
}
