namespace Grimhold.Gameplay;

/// <summary>
/// Real seconds played in each kind of mode, kept in the preferences. The sums are doubles: after three days of play
/// a float can no longer add one frame.
/// </summary>
internal sealed class PlayTime
{
    public const string PP_GAME_TIME_CLASSIC = "GameTime_Clasic";
    public const string PP_GAME_TIME_HARDCORE = "GameTime_Hardcore";
    public const string PP_GAME_TIME_DEATH_MATCH = "GameTime_DeathMatch";

    private const double SaveInterval = 10;

    private double _countedUntil = Time.Real.Seconds;
    private double _timeBeforeGameTimeSave;

    public double Classic { get; private set; } = Prefs.GetFloat(PP_GAME_TIME_CLASSIC);

    public double Hardcore { get; private set; } = Prefs.GetFloat(PP_GAME_TIME_HARDCORE);

    public double DeathMatch { get; private set; } = Prefs.GetFloat(PP_GAME_TIME_DEATH_MATCH);

    /// <summary>Adds the time since the last call. The real clock stands still while the player is away.</summary>
    public void Count()
    {
        var step = Time.Real.Seconds - _countedUntil;
        _countedUntil = Time.Real.Seconds;
        if (GameModeController.isInMissionDM) DeathMatch += step;
        else if (GameModeController.isInHardcoreMode) Hardcore += step;
        else Classic += step;

        _timeBeforeGameTimeSave -= step;
        if (_timeBeforeGameTimeSave > 0) return;

        _timeBeforeGameTimeSave = SaveInterval;
        Save();
    }

    public void Save()
    {
        Prefs.SetFloat(PP_GAME_TIME_CLASSIC, (float)Classic);
        Prefs.SetFloat(PP_GAME_TIME_HARDCORE, (float)Hardcore);
        Prefs.SetFloat(PP_GAME_TIME_DEATH_MATCH, (float)DeathMatch);
    }

    public void ResetHardcore()
    {
        Hardcore = 0;
        Prefs.SetFloat(PP_GAME_TIME_HARDCORE, 0);
    }
}
