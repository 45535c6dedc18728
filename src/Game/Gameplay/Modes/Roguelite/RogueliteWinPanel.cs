namespace Grimhold.Gameplay;

/// <summary>Stand-in for the screen that sums up a won roguelite run: no screen answers to it yet.</summary>
public interface IRogueliteWinPanel : IScreen;

public sealed class RogueliteWinPanelProperties(RogueliteRunStats runStats) : ScreenPropertiesBase
{
    public RogueliteRunStats RunStats => runStats;
}

/// <summary>How a run through one world went.</summary>
public readonly record struct RogueliteRunStats(int WorldNum, float DurationSeconds, int EnemiesKillCount);
