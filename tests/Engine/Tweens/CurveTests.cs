namespace Grimhold.Tests;

public sealed class CurveTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Every_ease_leads_from_0_to_1_without_a_leap()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            var values = Samples(share => ease.At(share));
            Assert.Equal((0, 1), (values[0], values[^1]));
            Assert.True(values.Zip(values[1..], (a, b) => MathF.Abs(b - a)).Max() < 0.05f, ease.ToString());
        }
    }

    [Theory]
    [InlineData(Ease.OutBack, 0, 1.1f)]
    [InlineData(Ease.InBack, -0.1f, 1)]
    [InlineData(Ease.InOutBack, -0.1f, 1.1f)]
    [InlineData(Ease.OutBounce, 0, 1)]
    public void Back_overshoots_by_a_tenth_and_a_bounce_not_at_all(Ease ease, float lowest, float highest)
    {
        var values = Samples(share => ease.At(share));
        Assert.Equal(lowest, values.Min(), 0.002f);
        Assert.Equal(highest, values.Max(), 0.002f);
    }

    [Theory]
    [InlineData(-5, 2)]
    [InlineData(1.25f, 3)]
    [InlineData(3, 4)]
    [InlineData(9, 2)]
    public void A_curve_runs_through_its_keys_and_is_constant_outside(float time, float value) =>
        Assert.Equal(value, Curve.Lines((1, 2), (2, 6), (4, 2)).Evaluate(time), 1e-4f);

    [Fact]
    public void A_smooth_curve_stays_between_its_points()
    {
        var values = Samples(Curve.Smooth((0, 0), (0.1f, 0.9f), (0.6f, 1), (1, 0)).Evaluate);
        Assert.Equal(0, values.Min(), 1e-5f);
        Assert.Equal(1, values.Max(), 1e-5f);
    }

    [Fact]
    public void A_gradient_mixes_the_two_keys_around_a_time()
    {
        var gradient = new Gradient((0.5f, Color.Black), (0.25f, new Color(1, 0, 0)), (1, Color.White));
        Assert.Equal(new Color(1, 0, 0), gradient.Evaluate(0));
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f), gradient.Evaluate(0.75f));
    }

    [Fact]
    public void A_path_moves_with_its_object_and_lends_its_shape_to_other_ends()
    {
        var path = new SceneObject("Path").Add<PathCurve>();
        var up = new Vector3(0, 4, 0);
        path.Anchors = [new(Vector3.Zero, HandleOut: up), new(new Vector3(2, 0, 0), HandleIn: up)];
        path.Transform.Position = new Vector3(10, 0, 0);

        Assert.Equal(new Vector3(0, 3, 4), path.PointBetween(Vector3.Zero, new Vector3(0, 0, 8), 0.5f));
        Assert.Equal(new Vector3(11, 3, 0), path.PointAt(0.5f));
        Assert.Equal(new Vector3(12, 0, 0), path.PointAt(1));
    }

    private static float[] Samples(Func<float, float> curve) =>
        [.. Enumerable.Range(0, 1001).Select(i => curve(i / 1000f))];
}
