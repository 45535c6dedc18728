/*
 * Repaints the button from the current league's skin, once at the start and then whenever the
 * leaderboard update brings a different league index. The index last handled is kept, so updates
 * within the same league cost nothing.
 */
namespace Grimhold.Meta;

/// <summary>Gives the leagues button the colours and the emblem of the player's league.</summary>
public sealed class LeagueWidgetColorChanger : SceneComponent
{
    /// <summary>A white sprite, which is tinted.</summary>
    [Authored] public Image _uiGradient = null!;

    [Authored] public Image _emblem = null!;

    [Inject] private readonly LeagueManager _leagueManager = null!;

    /// <summary>
    /// No league has the index -1, so the first update with active leagues gets past the
    /// comparison.
    /// </summary>
    private int _currentLeagueIndex = -1;

    protected override void OnStarted()
    {
        _leagueManager.OnUpdateLeaderboard += UpdateLook;
        UpdateLook();
    }

    protected override void OnGone() => _leagueManager.OnUpdateLeaderboard -= UpdateLook;

    private void UpdateLook()
    {
        if (!_leagueManager.Config.IsActive || _currentLeagueIndex == _leagueManager.CurrentLeagueIndex) return;

        // Stored before the skin is looked up, so a league without one warns once and keeps the
        // previous look.
        _currentLeagueIndex = _leagueManager.CurrentLeagueIndex;
        if (_leagueManager.CurrentSkin is not { } skin)
        {
            Log.Warning("No skin data found for the current league tier.");
            return;
        }

        (_uiGradient.Color, _uiGradient.LowerColor) = (skin.WidgetColor.Evaluate(0), skin.WidgetColor.Evaluate(1));
        _emblem.Sprite = skin.Sprite;
    }
}
