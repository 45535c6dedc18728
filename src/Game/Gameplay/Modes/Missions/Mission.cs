namespace Grimhold.Gameplay;

/// <summary>Stand-in for a side mission: it has no waiting time to end.</summary>
public sealed class Mission
{
    public void AdsReset() { }
}
