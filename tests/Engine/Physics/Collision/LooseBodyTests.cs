/*
 * Drops boxes as loose bodies onto the floor of the base class and checks where they come to rest.
 * AddRock makes collider and body together, and Run steps the world at a fixed rate, so the same
 * fall can be tried at several rates.
 */
using Grimhold.Engine.Collision;
using static Grimhold.Tests.Place;

namespace Grimhold.Tests;

public sealed class LooseBodyTests : BodyTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_rock_tumbles_and_comes_to_rest_on_one_of_its_sides(int rate)
    {
        var size = new Vector3(0.8f, 0.6f, 0.7f);
        for (var i = 0; i < 6; i++)
        {
            var rock = AddRock(size, At(i * 3 - 8, 4));
            rock.Velocity = new(i - 3, 2, 1);
            rock.Spin = new(3, i, -4);
            Run(seconds: 8, rate);

            var landed = PositionOf(rock);
            // The height of the centre is half of the side that stands upright: 0.4, 0.3 or 0.35.
            // A rock balanced on an edge fits none of them.
            Assert.Contains([size.X, size.Y, size.Z], side => MathF.Abs(side / 2 - landed.Y) < Centimetre);
            Run(seconds: 20, rate);
            Assert.Equal(0, Vector3.Distance(landed, PositionOf(rock)), Centimetre);
        }
    }

    [Fact]
    public void A_rock_lies_on_another_one_and_falls_when_the_floor_opens()
    {
        var lower = AddRock(new(1), At(0, 0.5f));
        var upper = AddRock(new(0.8f), At(0.1f, 2, 0.1f));
        Run(seconds: 5);
        AssertAt(new(0, 0.5f, 0), lower);
        // The lower rock ends at height 1, and half of 0.8 on top gives 1.4.
        AssertAt(new(0.1f, 1.4f, 0.1f), upper);

        World.SetActive(Floor, false);
        Run(seconds: 1);
        Assert.True(PositionOf(upper).Y < -3);
    }

    [Fact]
    public void A_rock_rides_a_lift()
    {
        var lift = World.Add(Shape.Box(new(6, 1, 6)), At(0, 1));
        var rock = AddRock(new(1), At(0, 2));
        for (var i = 0; i <= 120; i++)
        {
            World.Move(lift, At(0, 1 + i * 0.01f));
            Run(seconds: StepClock.StepTime);
        }

        // The lift rises by 1.2 to a centre of 2.2, so its top is at 2.7 and the rock's centre at
        // 3.2.
        AssertAt(new(0, 3.2f, 0), rock);
    }

    private LooseBody AddRock(Vector3 size, Pose pose) => World.AddLooseBody(World.Add(Shape.Box(size), pose));

    private void Run(float seconds, int rate = 60)
    {
        for (var i = 0; i < MathF.Round(seconds * rate); i++) World.Step(1f / rate);
    }
}
