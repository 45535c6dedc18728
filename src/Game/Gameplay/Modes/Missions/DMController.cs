namespace Grimhold.Gameplay;

/// <summary>Stand-in for the timed survival: it does not begin.</summary>
public sealed class DMController : StandIn<DMController>
{
    public void GoToDM() { }
}
