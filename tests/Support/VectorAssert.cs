/*
 * Passes when two points lie no further apart than the tolerance, with flat vectors compared as
 * spatial ones at depth 0.
 */
namespace Grimhold.Tests;

/// <summary>Compares places and directions by their distance.</summary>
public static class VectorAssert
{
    /// <summary>
    /// Hands its own, wider tolerance on, so the default of 0.002 below does not apply.
    /// </summary>
    public static void AssertNear(Vector2 expected, Vector2 actual, float tolerance = 0.01f) =>
        AssertNear(new Vector3(expected, 0), new Vector3(actual, 0), tolerance);

    public static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.002f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, but found {actual}.");
}
