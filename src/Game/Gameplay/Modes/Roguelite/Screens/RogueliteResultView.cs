/*
 * Writes a run's stats into three labels; the win and the lose panel both call Show as they open.
 */
namespace Grimhold.Gameplay;

/// <summary>The world, the time and the kills of a run.</summary>
public sealed class RogueliteResultView : Element
{
    [Authored] public Label _currentDurationText = null!;
    [Authored] public Label _killedEnemyText = null!;
    [Authored] public Label _worldText = null!;

    /// <summary>
    /// Minutes run on past an hour: 125 gives 02:05 and 3600 gives 60:00.
    /// </summary>
    public static string FormatSeconds(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    public void Show(RogueliteRunStats runStats)
    {
        _currentDurationText.Text = FormatSeconds(runStats.DurationSeconds);
        _killedEnemyText.SetNumber(runStats.EnemiesKillCount);
        _worldText.Text = LocaHelper.GetText("stage_number", runStats.WorldNum);
    }
}
