/*
 * Lays out positions in three ways: rows behind a transform, a horizontal circle, and a random
 * scatter over a rectangle. The row methods share one loop, since the one that takes a row count
 * only turns it into a number of elements. The scatter grows outward from a first point in the
 * middle, testing random candidates near points already accepted until it has enough or its trial
 * budget runs out.
 */
using System.Diagnostics;

namespace Grimhold.Foundation;

public static partial class VectorExtensions
{
    /// <summary>
    /// A success ends the step early; otherwise another starting point is drawn after this many
    /// candidates, so a crowded one can't use up the budget.
    /// </summary>
    private const int CandidatesPerStep = 128;

    /// <summary>Positions in rows behind each other, facing as the object does.</summary>
    public static Vector3[] LineUpByPoint(this Transform pointTransform, int columnCount, int rowCount,
        float elementDiameter = 0.25f, bool shouldCenter = true) =>
        pointTransform.LineUpByPointWithCount(
            columnCount, Math.Max(columnCount, 1) * Math.Max(rowCount, 1), elementDiameter, shouldCenter);

    /// <summary>
    /// Like <see cref="LineUpByPoint"/>, for a given number of positions; a shorter last row is centred by itself.
    /// </summary>
    public static Vector3[] LineUpByPointWithCount(this Transform pointTransform, int columnCount, int elementCount,
        float elementDiameter = 0.25f, bool shouldCenter = true)
    {
        // At least one place also keeps the upper limit of the clamp below from falling under 1,
        // which would throw.
        var places = new Vector3[Math.Max(elementCount, 1)];
        var columns = Math.Clamp(columnCount, 1, places.Length);
        // Half the index of the last row. Five elements in three columns give 4 / 3 = 1, so front
        // is 0.5 and the rows lie at 0.5 and -0.5 diameters.
        var front = shouldCenter ? (places.Length - 1) / columns / 2f : 0;
        for (var i = 0; i < places.Length; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var inRow = Math.Min(columns, places.Length - row * columns);
            var offset = new Vector3(column - (inRow - 1) / 2f, 0, front - row) * elementDiameter;
            places[i] = pointTransform.Position + pointTransform.Rotation.Rotate(offset);
        }

        return places;
    }

    /// <summary>
    /// Points on a horizontal circle, clockwise from forward. The rotation turns them about the origin.
    /// </summary>
    public static Vector3[] GenerateCircularPattern(
        Vector3 center, float radius, int pointCount, Quaternion? rotation = null) =>
    [
        .. Enumerable.Range(0, pointCount)
            .Select(i => center + radius * Quaternion.Euler(0, 360f / pointCount * i, 0).Rotate(Vector3.Forward))
            .Select(point => (rotation ?? Quaternion.Identity).Rotate(point)),
    ];

    /// <summary>Scatters points over an upright rectangle, far enough apart for agents; false if not all fit.</summary>
    public static bool TryGeneratePoints(int amount, float agentRadius, Vector3 center, Vector2 bounds,
        Quaternion rotation, out List<Vector3> generatedPoints, int maximumTryCount = 16384)
    {
        var watch = Stopwatch.StartNew();
        var spacing = 2 * agentRadius;
        List<Vector2> points = amount > 0 ? [bounds / 2] : [];
        long trials = points.Count;
        // The product is taken as long because a large amount would overflow an int. The budget is
        // checked only between steps, so the last step may exceed it.
        while (points.Count < amount && trials <= (long)amount * maximumTryCount)
        {
            var from = points.RandomElement();
            for (var i = 0; i < CandidatesPerStep; i++)
            {
                trials++;
                var candidate = RandomPointAround(from, spacing, bounds);
                if (candidate != candidate.Clamp(Vector2.Zero, bounds)) continue;
                if (points.Exists(point => point.Distance(candidate) <= spacing)) continue;

                points.Add(candidate);
                break;
            }
        }

        // Points were kept between zero and bounds; subtracting half puts the rectangle's middle
        // on the center before rotating. On failure the list still holds those that fitted.
        generatedPoints = points.ConvertAll(point => center + rotation.Rotate((point - bounds / 2).Get3D()));
        Log.Info($"Generated {points.Count}/{amount} points in {trials} trials in {watch.ElapsedMilliseconds} ms!");
        return points.Count == amount;
    }

    private static Vector2 RandomPointAround(Vector2 from, float nearest, Vector2 bounds)
    {
        var (sin, cos) = MathF.SinCos(Rng.Shared.Float() * MathF.Tau);
        var direction = new Vector2(sin, cos);
        // Scales the direction by the larger distance to an edge on each axis, so candidates can
        // land outside; the caller rejects those.
        var farthest = (Vector2.Max(bounds - from, from) * direction).Length();
        return from + direction * Mathf.Lerp(nearest, farthest, Rng.Shared.Float());
    }
}
