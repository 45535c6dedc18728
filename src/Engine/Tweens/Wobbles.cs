namespace Grimhold.Engine;

/// <summary>Offsets over a share of time that begin and end at exactly zero, for punches and shakes.</summary>
public static class Wobbles
{
    /// <summary>A swing needs four frames to be seen as one.</summary>
    private const float MostSwingsPerSecond = 15;

    /// <summary>Swings out by an amount, then to and fro by less and less.</summary>
    /// <param name="vibrato">The number of swings: at least one, and no more than the eye can follow.</param>
    /// <param name="elasticity">How far it swings to the other side of its start, from 0 to 1.</param>
    public static Func<float, Vector3> Punch(Vector3 amount, float seconds, int vibrato, float elasticity)
    {
        var swings = SwingsIn(seconds, vibrato);
        return share =>
        {
            var along = (share - MathF.Floor(share)) * swings;
            var swing = (int)along;
            var side = swing % 2 == 0 ? 1 : -Mathf.Clamp01(elasticity);
            return amount * (side * (1 - (float)swing / swings) * MathF.Sin((along - swing) * MathF.PI));
        };
    }

    /// <summary>Jitters from side to side.</summary>
    /// <param name="strength">The farthest that it goes along each axis.</param>
    /// <param name="randomness">How far a swing may stray from straight back, in degrees.</param>
    public static Func<float, Vector3> Shake(
        Vector3 strength, float seconds, int vibrato, float randomness, bool fadesOut)
    {
        var swings = SwingsIn(seconds, vibrato);
        var points = new Vector3[swings + 2];
        var direction = Vector3.One;
        for (var i = 1; i <= swings; i++)
        {
            direction = Quaternion.Euler(Stray(), Stray(), Stray()).Rotate(-direction);
            var fade = fadesOut ? 1 - (i - 1f) / swings : 1;
            points[i] = strength * fade * Vector3.Clamp(direction, -Vector3.One, Vector3.One);
        }

        return share =>
        {
            var along = (share - MathF.Floor(share)) * (swings + 1);
            var point = Math.Min((int)along, swings);
            return Vector3.Lerp(points[point], points[point + 1], Ease.InOutSine.At(along - point));
        };

        float Stray() => (2 * Rng.Looks.Float() - 1) * randomness;
    }

    private static int SwingsIn(float seconds, int vibrato) =>
        Math.Max(1, Math.Min(vibrato, (int)(seconds * MostSwingsPerSecond)));
}
