namespace Grimhold.Gameplay;

/// <summary>Plays a sound one step higher on a scale each time that it repeats in quick succession.</summary>
internal sealed class LootTicks
{
    private const double SameTick = 0.04;
    private const double StreakPause = 0.7;

    private double _lastTick = double.NegativeInfinity;
    private int _index;

    public void Play(string soundKey)
    {
        var pause = Time.Game.Seconds - _lastTick;
        if (pause < SameTick) return;

        _lastTick = Time.Game.Seconds;
        _index = pause > StreakPause ? 0 : _index + 1;
        Sound.Play(soundKey, pitch: SoundScale.PitchOf(_index));
    }
}
