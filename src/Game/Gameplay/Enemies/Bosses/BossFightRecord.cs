namespace Grimhold.Gameplay;

/// <summary>The statistics of the arena boss's fight. They add up over all attempts, until the boss falls.</summary>
public sealed class BossFightRecord
{
    public const string PPKeyBossDuration = "Level_11_boss_duration";
    public const string PPKeyBossPlayerDeaths = "Level_11_boss_player_deaths";
    public const string PPKeyBossMinionsKilled = "Level_11_boss_minions_killed";

    private double? _fightStartTime;

    public void Begin() => _fightStartTime = Time.Now;

    public void CountPlayerDeath() => Count(PPKeyBossPlayerDeaths);

    public void CountMinion() => Count(PPKeyBossMinionsKilled);

    /// <summary>Stores the time of this attempt. Further calls add nothing.</summary>
    public void Suspend()
    {
        if (_fightStartTime is not { } start) return;

        _fightStartTime = null;
        Prefs.SetFloat(PPKeyBossDuration, Prefs.GetFloat(PPKeyBossDuration) + (float)(Time.Now - start));
    }

    /// <summary>Reports the whole fight and forgets it.</summary>
    public void Report()
    {
        Suspend();
        ZKAnalytics.SendBossDefeated(
            Prefs.GetFloat(PPKeyBossDuration), Prefs.GetInt(PPKeyBossPlayerDeaths),
            Prefs.GetInt(PPKeyBossMinionsKilled));
        Prefs.Delete(PPKeyBossDuration);
        Prefs.Delete(PPKeyBossPlayerDeaths);
        Prefs.Delete(PPKeyBossMinionsKilled);
    }

    // Minions that outlive their master must not open the record of the next fight.
    private void Count(string key)
    {
        if (_fightStartTime is not null) Prefs.SetInt(key, Prefs.GetInt(key) + 1);
    }
}
