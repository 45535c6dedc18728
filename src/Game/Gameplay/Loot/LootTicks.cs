namespace Grimhold.Gameplay;

/// <summary>A sound that climbs a scale while it comes in quick succession, so that a stream of loot sings.</summary>
internal sealed class LootTicks
{
    private const double SameTick = 0.04;
    private const double StreakPause = 0.7;
    private const int HighestSemitone = 12;

    private double _lastTick = double.NegativeInfinity;
    private int _semitone;

    public void Play(string soundKey)
    {
        var pause = Time.Game.Seconds - _lastTick;
        if (pause < SameTick) return;

        _lastTick = Time.Game.Seconds;
        _semitone = pause > StreakPause ? 0 : Math.Min(_semitone + 1, HighestSemitone);
        Sound.Play(soundKey, pitch: MathF.Pow(2, _semitone / 12f));
    }
}
