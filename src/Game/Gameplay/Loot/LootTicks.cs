namespace Grimhold.Gameplay;

/// <summary>Plays a sound one step higher on a scale each time that it repeats in quick succession.</summary>
internal sealed class LootTicks
{
    private const double SameTick = 0.04;
    private const double StreakPause = 0.7;

    /// <summary>In semitones. A long streak begins at the bottom again: staying at the top would be shrill.</summary>
    private static readonly int[] Scale = [0, 2, 4, 7, 9, 12];

    private double _lastTick = double.NegativeInfinity;
    private int _step;

    public void Play(string soundKey)
    {
        var pause = Time.Game.Seconds - _lastTick;
        if (pause < SameTick) return;

        _lastTick = Time.Game.Seconds;
        _step = pause > StreakPause ? 0 : (_step + 1) % Scale.Length;
        Sound.Play(soundKey, pitch: MathF.Pow(2, Scale[_step] / 12f));
    }
}
