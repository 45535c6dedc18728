/*
 * Pins down the numeric helpers: rounding, ranges, device tiers, vector and box operations,
 * weighted draws and id generation. Nearly all tests are pure calls compared with values worked
 * out by hand, so they share no state. Two start a stage, one around the random draws and one to
 * show what survives its start. Inputs mostly have different numbers on each axis, so that a
 * swapped component shows up.
 */
using Corvane.Utility.IdGeneration;
using Element = ExtensionsLibrary.GameplayUtilities.BiasedRandomElement<string?>;

namespace Grimhold.Tests;

public sealed class MathTests
{
    /// <summary>
    /// These inputs are exact in binary, so they are true halves: 2.5 goes down to 2 and 3.5 up to
    /// 4.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 0, 2)]
    [InlineData(3.5f, 0, 4)]
    [InlineData(-2.5f, 0, -2)]
    [InlineData(1.25f, 1, 1.2f)]
    public void A_half_is_rounded_to_the_even_neighbour(float value, int digits, float expected) =>
        Assert.Equal(expected, value.Round(digits));

    /// <summary>
    /// Seconds are cut, not rounded, so 59.9 stays 00:59. Minutes do not roll over into hours: 3600
    /// seconds are 60:00.
    /// </summary>
    [Theory]
    [InlineData(59.9f, "00:59", 1)]
    [InlineData(125.75f, "02:05", 2)]
    [InlineData(3600, "60:00", 0)]
    public void A_number_is_written_as_minutes_and_knows_its_decimals(float value, string time, int decimals) =>
        Assert.Equal((time, decimals), (value.TimeFormatSecondsToMinute(), value.GetDecimalCount()));

    /// <summary>
    /// 7 lies between 4 and 8 and gives 2. Zero has no logarithm but must give 0, for signed and
    /// unsigned input alike.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 2)]
    [InlineData(8, 3)]
    public void The_exponent_of_two_is_rounded_down(int value, int exponent) =>
        Assert.Equal((exponent, exponent), (value.ReturnBasePowerOfTwo(), ((uint)value).ReturnBasePowerOfTwo()));

    /// <summary>
    /// The target range runs downwards. 6 lies two spans past the start, so 200 - 2 * 100 = 0,
    /// without clamping.
    /// </summary>
    [Theory]
    [InlineData(3, 150)]
    [InlineData(6, 0)]
    public void A_value_is_carried_to_another_range_also_beyond_its_ends(float value, float expected) =>
        Assert.Equal(expected, value.Remap(2, 4, 200, 100));

    /// <summary>
    /// An inverted interval is not swapped: 5 to 2 collapses to 2 to 2. Infinite ends become the
    /// largest finite floats.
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
    /// Each lower limit is exclusive: exactly 8 falls to tier 2, and 2 or less ends in tier 5.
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

        // Only the direction of the normal counts: neither its length 5 nor the plane's distance
        // 100 changes the mirrored point.
        AssertNear(new Vector3(1, -2, 4), point.ReflectByPlane(new Plane(0, 5, 0, 100)));
        // The offset from the pivot is (0, 2, 3). A quarter turn makes it (3, 2, 0), and adding
        // the pivot gives (4, 2, 1).
        AssertNear(new Vector3(4, 2, 1), point.RotatePositionAroundPoint(new(1, 0, 1), quarter));
        AssertNear(-Vector3.Forward, Vector3.Right.RotateForward(Vector3.Up, quarter));
        Assert.Equal(-90, Vector2.UnitX.SignedAngleDegrees(-Vector2.UnitY), 0.01f);
        // A zero vector has no direction; the result must be 0 and not NaN.
        Assert.Equal(0, Vector2.UnitX.AngleDegrees(Vector2.Zero));
        Assert.Equal(90, Vector3.Right.AngleDegrees(5 * Vector3.Up), 0.01f);

        var half = Quaternion.Euler(0, 0, 180);
        Assert.Equal(new(1, -2), new Vector2(1, 2).ReflectByNormal(new(0, 5)));
        AssertNear(new Vector3(-1, 0, 0), new Vector2(1, 2).RotatePositionAroundPoint(new(0, 1, 0), half).Get3D());
        AssertNear(-Vector3.Forward, Vector2.UnitX.RotateForward(Vector3.Up, quarter));
    }

    [Fact]
    public void A_constraint_has_an_interval_for_each_of_two_axes()
    {
        var constraint = new RotationConstraint(new(new(new(-10, 10)), default));
        // The second interval starts as default and is written through the indexer, so this also
        // shows that the write reaches the stored value.
        constraint.RotationConstraints[1] = new(new(0, 90));

        Assert.Equal(new(new(new(-10, 10)), new(new(0, 90))), constraint.RotationConstraints);
        Assert.Throws<IndexOutOfRangeException>(() => constraint.RotationConstraints[2]);
    }

    [Fact]
    public void The_values_of_three_axes_are_counted_from_x()
    {
        // The right side is read completely before anything is assigned, so the three letters
        // rotate without a temporary.
        var letters = new Vector3<char>('a', 'b', 'c');
        (letters[0], letters[1], letters[2]) = (letters[2], letters[0], letters[1]);

        Assert.Equal(new('c', 'a', 'b'), letters);
    }

    [Fact]
    public void Draws_follow_their_weights_and_their_curve()
    {
        using var stage = Stage.Start();
        Element[] prizes = [new("rare", 1), new(null, 100), new("common", 3)];
        var drawn = Enumerable.Range(0, 1000).Select(_ => GameplayUtilities.ReturnBiasedRandomObject(prizes)).ToList();

        Assert.DoesNotContain(null, drawn);
        // Null prizes are left out together with their weight, so "rare" has 1 chance in 4, about
        // 250 of 1000. Counting the 100 would leave it near 10.
        Assert.InRange(drawn.Count(prize => prize == "rare"), 200, 300);
        Assert.Equal(2, GameplayUtilities.ReturnBiasedRandomObjectIndex([0, 0, 5]));
        // An empty list also answers 0, so a caller must check for emptiness before indexing with
        // the result.
        Assert.Equal(0, GameplayUtilities.ReturnBiasedRandomObjectIndex([]));
        Assert.Equal(12.5f, new MinMaxSlider(10, 20).getRandomValueFromCurve(Curve.Constant(0.25f)));
    }

    [Fact]
    public void Ids_go_on_rising_when_a_new_run_resets_all_other_static_state()
    {
        // Drawn before the stage starts, so that the next id spans the reset.
        var first = IdGenerator.GetNewId();
        using var stage = Stage.Start();

        Assert.Equal(first + 1, IdGenerator.GetNewId());
    }

    [Fact]
    public void Vectors_and_boxes_are_changed_axis_by_axis()
    {
        var (flat, full, box) = (new Vector2(4, 9), new Vector3(4, 9, 16), new Box2(new(1, 2), new(3, 6)));

        Assert.Equal(
            [new(1, 9), new(4, 1), new(0.25f, 0.5f), new(3, 7)],
            new[] { flat.CopyWithX(1), flat.CopyWithY(1), new Vector2(4, 2).InverseScale(), flat.Sub(new(1, 2)) });
        Assert.Equal(
            [new(2, 3, 4), new(16, 81, 256), new(5, 9, 10)],
            new[] { full.Sqrt(), full.Pow(2), full.Clamp(new(5), new(10)) });
        Assert.Equal([1, -1, 25, 2], [
            Vector2.UnitX.Cross(Vector2.UnitY), Vector2.UnitY.Cross(Vector2.UnitX),
            MathExtensions.SqrDistance(flat, new(1, 5)), new Vector4(5, 3, 2, 4).Min(),
        ]);
        // Scaling keeps the centre (2, 4): the size goes from 2 by 4 to 4 by 2.
        Assert.Equal(new Box2(new(0, 3), new(4, 5)), box.Scaled(new(2, 0.5f)));
        Assert.Equal([new(1, 2), new(1, 6), new(3, 2), new(3, 6)], box.Corners());
    }

    /// <summary>
    /// A full turn gives a quaternion with w near -1 instead of 1, so both signs have to count as
    /// identity, while a single degree must not.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, true)]
    [InlineData(0, 360, 0, true)]
    [InlineData(0, -90, 0, false)]
    [InlineData(0, 0, 1, false)]
    public void Only_a_rotation_that_turns_nothing_is_the_identity(float x, float y, float z, bool expected) =>
        Assert.Equal(expected, VectorExtensions.IsIdentity(Quaternion.Euler(x, y, z)));

    /// <summary>
    /// The accepted pair differs by 0.5 and the refused one by only a millionth: the tolerance
    /// grows with the values and is tiny near zero.
    /// </summary>
    [Theory]
    [InlineData(1_000_000, 1_000_000.5f, true)]
    [InlineData(0, 1e-6f, false)]
    public void Vectors_are_nearly_equal_relative_to_their_size(float value, float other, bool expected) =>
        Assert.Equal(expected, new Vector3(0, value, 0).Approximately(new Vector3(0, other, 0)));
}
