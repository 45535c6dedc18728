namespace Grimhold.Gameplay;

/// <summary>Stand-in for the side missions: there is one, and it never waits.</summary>
public sealed class MissionsController : StandIn<MissionsController>
{
    private readonly Mission _first = new();

    public Mission GetFirstMission() => _first;

    public void SetUILadderActive(bool value) { }
}
