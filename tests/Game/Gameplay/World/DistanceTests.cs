/*
 * Tests two uses of distance: a sprite whose alpha follows the player's distance, and the length
 * of a path given by its corners.
 */
namespace Grimhold.Tests;

public sealed class DistanceTests
{
    /// <summary>
    /// Inside the band alpha is interpolated: at 6 it is 0.1 + (6 - 2) / (10 - 2) * 0.8 = 0.5. A
    /// jump from 12 to 1 skips the band and keeps 0.9, while 6 then 1 leaves it and sets 0.1. A
    /// band of zero width must not divide by zero.
    /// </summary>
    [Theory]
    [InlineData(2, 10, new[] { 12f }, 0.9f)]
    [InlineData(2, 10, new[] { 12f, 6 }, 0.5f)]
    [InlineData(2, 10, new[] { 12f, 1 }, 0.9f)]
    [InlineData(2, 10, new[] { 6f, 1 }, 0.1f)]
    [InlineData(5, 5, new[] { 5f }, 0.1f)]
    public void A_sprite_fades_inside_the_band_and_is_set_once_on_leaving_it(
        float near, float far, float[] distances, float alpha)
    {
        using var stage = Stage.Start();
        var thing = new SceneObject("Thing");
        var sprite = thing.Add<Billboard>();
        thing.Add(new SpriteAlphaByPlayerDistance
        {
            targetSpriteRenderer = sprite,
            distanceRange = new(near, far),
            valueRange = new(0.1f, 0.9f),
        });
        // This step runs before a player exists, which the component has to bear.
        stage.Step();

        var hero = new SceneObject("Hero").Add(new PlayerController { Enabled = false });
        foreach (var distance in distances)
        {
            hero.Transform.Position = new(distance, 0, 0);
            stage.Step();
        }

        Assert.Equal(alpha, sprite.Color.A);
    }

    [Fact]
    public void A_path_is_as_long_as_all_its_legs()
    {
        List<Vector3> corners = [Vector3.Zero, new(3, 0, 0), new(3, 0, 4)];

        Assert.Equal((7, 0), (corners.GetPathRemainingDistance(), corners[..1].GetPathRemainingDistance()));
    }
}
