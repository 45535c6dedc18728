/*
 * Pins down the angle convention in degrees, the way back from a quaternion, and the answers for a
 * vector that is too short to have a direction.
 */
namespace Grimhold.Tests;

public class VectorsTests
{
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(0, 180, 45, 0, 0, -1)]
    public void Angles_turn_forward_as_a_left_hand_does(float x, float y, float z, float toX, float toY, float toZ)
    {
        // A roll about Z cannot move a vector that lies on Z, so the 45 degrees leave the half
        // turn's -Z as it is.
        var turned = Quaternion.Euler(x, y, z).Rotate(Vector3.Forward);

        AssertNear(new Vector3(toX, toY, toZ), turned, 1e-5f);
    }

    [Theory]
    [InlineData(10, 200, 30)]
    [InlineData(350, 5, 181)]
    [InlineData(90, 40, 0)]
    public void Angles_are_read_back_from_their_turn(float x, float y, float z)
    {
        var angles = Quaternion.Euler(x, y, z).ToEuler();

        AssertNear(new Vector3(x, y, z), angles, 0.1f);
    }

    [Fact]
    public void No_direction_gives_no_vector_and_no_turn()
    {
        Assert.Equal(Vector3.Zero, new Vector3(1e-6f, 0, 0).Normalized());
        Assert.Equal(Quaternion.Identity, Quaternion.LookAlong(Vector3.Zero));
    }
}
