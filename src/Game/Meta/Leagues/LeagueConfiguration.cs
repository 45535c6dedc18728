namespace Grimhold.Meta;

/// <summary>Stand-in for the configuration of the leagues: it has only their switch.</summary>
public sealed class LeagueConfiguration
{
    public bool IsEnabled;
}
