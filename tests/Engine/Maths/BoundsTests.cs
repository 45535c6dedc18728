/*
 * Checks with worked numbers how a box is transformed and where a ray meets a level plane.
 */
namespace Grimhold.Tests;

public sealed class BoundsTests
{
    [Fact]
    public void A_turned_and_mirrored_box_is_held_whole()
    {
        var matrix = Matrix4x4.CreateScale(-2, 1, 1) * Matrix4x4.CreateFromQuaternion(Quaternion.Euler(0, 90, 0));
        matrix.Translation = new Vector3(10, 0, 0);

        // Mirroring makes x run from -2 to 0, and the turn lays that along z as 0 to 2. The
        // corners swap sides, so Min and Max have to be sorted anew.
        var bounds = new Bounds(Vector3.Zero, new Vector3(1, 2, 3)).Transformed(matrix);
        AssertNear(new Vector3(10, 0, 0), bounds.Min, 1e-4f);
        AssertNear(new Vector3(13, 2, 2), bounds.Max, 1e-4f);
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(0, false)]
    [InlineData(1, false)]
    public void Only_a_ray_that_points_down_reaches_the_ground(float rise, bool reaches)
    {
        var ray = new Ray(new Vector3(0, 5, 0), new Vector3(0, rise, 1));
        Assert.Equal(reaches, ray.TryReachHeight(0, out var point));
        AssertNear(reaches ? new Vector3(0, 0, 5) : ray.Origin, point);
    }
}
