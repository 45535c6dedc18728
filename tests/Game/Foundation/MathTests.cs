/*
 * Checks numeric helpers: rounding, formatting, ranges, vectors, weighted draws and id generation.
 * The tests are mostly pure calls with worked values, so the class holds no Stage; the two that
 * need one start it locally. The expected values fix the choices at edges, such as halves, zero,
 * infinities and exact limits.
 */
using Corvane.Utility.IdGeneration;
using Element = ExtensionsLibrary.GameplayUtilities.BiasedRandomElement<string?>;

namespace Grimhold.Tests;

public sealed class MathTests
{
    /// <summary>
    /// Rounding away from zero would give 3, -3 and 1.3 for the first, third and fourth rows.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 0, 2)]
    [InlineData(3.5f, 0, 4)]
    [InlineData(-2.5f, 0, -2)]
    [InlineData(1.25f, 1, 1.2f)]
    public void A_half_is_rounded_to_the_even_neighbour(float value, int digits, float expected) =>
        Assert.Equal(expected, value.Round(digits));

    /// <summary>
    /// Seconds are cut, not rounded, so 59.9 stays at 59. Minutes don't roll over into hours, so
    /// 3600 reads 60:00.
    /// </summary>
    [Theory]
    [InlineData(59.9f, "00:59", 1)]
    [InlineData(125.75f, "02:05", 2)]
    [InlineData(3600, "60:00", 0)]
    public void A_number_is_written_as_minutes_and_knows_its_decimals(float value, string time, int decimals) =>
        Assert.Equal((time, decimals), (value.TimeFormatSecondsToMinute(), value.GetDecimalCount()));

    /// <summary>
    /// 7 lies between 4 and 8 and gives 2. Zero has no exponent and is answered with 0. The int and
    /// uint overloads must agree.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 2)]
    [InlineData(8, 3)]
    public void The_exponent_of_two_is_rounded_down(int value, int exponent) =>
        Assert.Equal((exponent, exponent), (value.ReturnBasePowerOfTwo(), ((uint)value).ReturnBasePowerOfTwo()));

    /// <summary>
    /// The range 2 to 4 is mapped onto the falling range 200 to 100. A value of 6 lies two spans
    /// from the start, so 200 - 2 * 100 = 0, with no clamping.
    /// </summary>
    [Theory]
    [InlineData(3, 150)]
    [InlineData(6, 0)]
    public void A_value_is_carried_to_another_range_also_beyond_its_ends(float value, float expected) =>
        Assert.Equal(expected, value.Remap(2, 4, 200, 100));

    /// <summary>
    /// A minimum above the maximum is pulled down to it, not swapped: 5 and 2 become 2 and 2.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 1, 2)]
    [InlineData(5, 2, 2, 2)]
    [InlineData(float.NegativeInfinity, float.PositiveInfinity, float.MinValue, float.MaxValue)]
    public void A_regulated_interval_is_finite_and_in_order(float min, float max, float newMin, float newMax)
    {
        var interval = new ValueInterval(min, max);
        interval.Regulate();

        Assert.Equal(new(newMin, newMax), interval.Interval);
    }

    /// <summary>
    /// Each limit belongs to the tier with the higher number: 8.1 is tier 1, but exactly 8 is tier
    /// 2.
    /// </summary>
    [Theory]
    [InlineData(8.1f, 1)]
    [InlineData(8, 2)]
    [InlineData(4, 3)]
    [InlineData(3, 4)]
    [InlineData(2, 5)]
    public void A_device_at_the_limit_of_a_tier_belongs_to_the_weaker_one(float gigabytes, int tier) =>
        Assert.Equal(tier, DeviceUtil.TierOf(gigabytes));

    [Fact]
    public void Vectors_keep_the_order_of_their_axes_between_plane_and_space()
    {
        var (flat, full) = (new Vector2(1, 2), new Vector3(1, 2, 4));

        // The 9 fills the axis that the method name leaves out. InverseScale divides one by each
        // component.
        Assert.Equal(
            [new(1, 2, 9), new(1, 9, 2), new(9, 1, 2), new(1, 0.5f, 0.25f)],
            new[] { flat.ToVector3XY(9), flat.ToVector3XZ(9), flat.ToVector3YZ(9), full.InverseScale() });
        Assert.Equal(
            [new(1, 4), new(2, 4), new(1, 0), new(0, 2)],
            new[] { full.SwizzleXZ(), full.GetYZVector(), flat.GetXOnly(), flat.GetYOnly() });
    }

    [Fact]
    public void Vectors_are_mirrored_and_turned()
    {
        var (point, quarter) = (new Vector3(1, 2, 4), Quaternion.Euler(0, 90, 0));

        // The normal has length 5 and the plane a distance of 100, yet only y flips sign: neither
        // may affect the result.
        AssertNear(new Vector3(1, -2, 4), point.ReflectByPlane(new Plane(0, 5, 0, 100)));
        // Relative to the centre the point is (0, 2, 3); the quarter turn makes it (3, 2, 0), and
        // adding the centre back gives (4, 2, 1).
        AssertNear(new Vector3(4, 2, 1), point.RotatePositionAroundPoint(new(1, 0, 1), quarter));
        AssertNear(-Vector3.Forward, Vector3.Right.RotateForward(Vector3.Up, quarter));
        Assert.Equal(-90, Vector2.UnitX.SignedAngleDegrees(-Vector2.UnitY), 0.01f);
        // A zero vector has no direction, so the angle is defined as 0 instead of NaN.
        Assert.Equal(0, Vector2.UnitX.AngleDegrees(Vector2.Zero));
    }

    [Fact]
    public void A_constraint_has_an_interval_for_each_of_two_axes()
    {
        var constraint = new RotationConstraint(new(new(new(-10, 10)), default));
        // The write has to reach the constraint's own storage; on a copy the second interval would
        // stay at its default.
        constraint.RotationConstraints[1] = new(new(0, 90));

        Assert.Equal(new(new(new(-10, 10)), new(new(0, 90))), constraint.RotationConstraints);
        Assert.Throws<IndexOutOfRangeException>(() => constraint.RotationConstraints[2]);
    }

    [Fact]
    public void Draws_follow_their_weights_and_their_curve()
    {
        using var stage = Stage.Start();
        Element[] prizes = [new("rare", 1), new(null, 100), new("common", 3)];
        var drawn = Enumerable.Range(0, 1000).Select(_ => GameplayUtilities.ReturnBiasedRandomObject(prizes)).ToList();

        // The null prize is never drawn despite its weight of 100, so the weights left are 1 and
        // 3. Rare then has a chance of one in four, about 250 of 1000.
        Assert.DoesNotContain(null, drawn);
        Assert.InRange(drawn.Count(prize => prize == "rare"), 200, 300);
        Assert.Equal(2, GameplayUtilities.ReturnBiasedRandomObjectIndex([0, 0, 5]));
        // An empty list also answers 0, which is no usable index there.
        Assert.Equal(0, GameplayUtilities.ReturnBiasedRandomObjectIndex([]));
        // The constant curve removes chance: 10 + 0.25 * 10 = 12.5.
        Assert.Equal(12.5f, new MinMaxSlider(10, 20).getRandomValueFromCurve(Curve.Constant(0.25f)));
    }

    [Fact]
    public void Ids_go_on_rising_when_a_new_run_resets_all_other_static_state()
    {
        // The first id is taken before Stage.Start so that the reset falls between the two calls.
        var first = IdGenerator.GetNewId();
        using var stage = Stage.Start();

        Assert.Equal(first + 1, IdGenerator.GetNewId());
    }
}
