namespace Grimhold.Gameplay;

/// <summary>Stand-in for the menu of side missions: it does not open.</summary>
public sealed class UIMissionsController : StandIn<UIMissionsController>
{
    public void EnableMenu() { }
}
