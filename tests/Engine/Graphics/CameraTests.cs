/*
 * Tests the camera's projection, the blending between view points, shaking and the box of the
 * shadow map. The stage and a single camera are fields, made in that order because the camera's
 * object needs a running stage. View points steer the camera as time passes, so tests place one
 * with ViewPointAt, step or run the stage, and read the camera's transform. Shaking shows in View
 * and is gone from it afterwards.
 */
namespace Grimhold.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Camera _camera = new SceneObject("Camera").Add<Camera>();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(540, 960)]
    [InlineData(300, 960)]
    [InlineData(900, 1200)]
    public void A_point_its_pixel_and_the_drawing_agree(int width, int height)
    {
        Screen.Resize(width, height);
        _camera.LookDownAt(Vector3.Zero, 57, 25);
        var point = new Vector3(3, 0, 4);

        var pixel = _camera.WorldToScreen(point).AsVector2();
        var drawn = Vector4.Transform(new Vector4(point, 1), _camera.View.ViewProjection);

        Assert.InRange(pixel.X, width / 2f + 1, width);
        Assert.InRange(pixel.Y, height / 2f + 1, height);
        // Dividing by W gives -1 to 1 across the screen; adding one and multiplying by half the
        // size turns that into pixels.
        AssertNear(pixel, (drawn.AsVector2() / drawn.W + Vector2.One) * Screen.Size / 2, 0.01f);
        Assert.True(_camera.ScreenRay(pixel).TryReachHeight(0, out var hit) && Vector3.Distance(hit, point) < 0.001f);
        // The camera looks at the origin, so twice its own position lies behind it, which a
        // negative Z has to tell.
        Assert.True(_camera.WorldToScreen(_camera.Transform.Position * 2).Z < 0);
    }

    [Fact]
    public void The_view_point_activated_last_wins_with_a_blend_and_the_one_before_returns()
    {
        ViewPointAt(x: 10, blendTime: 5);
        _stage.Step();
        // The first view point has nothing to blend from, so it is reached in one step despite its
        // five seconds.
        Assert.Equal(10, _camera.Transform.Position.X);

        var focus = ViewPointAt(x: 20, blendTime: 1);
        // Blends must go on while the game is paused. Half of the one second blend from 10 to 20
        // is 15.
        Time.Pause(this);
        _stage.Run(0.5);
        Assert.Equal(15, _camera.Transform.Position.X, 0.1f);
        _stage.Run(0.6);
        Assert.Equal(20, _camera.Transform.Position.X);

        focus.Object.Destroy();
        // The way back must be over within 1.1 seconds, so the five seconds of the view point
        // returned to do not apply.
        _stage.Run(1.1);
        Assert.Equal((10, false), (_camera.Transform.Position.X, _camera.IsBlending));
    }

    [Fact]
    public void A_view_point_trails_its_target_and_keeps_it_in_the_middle()
    {
        var hero = new SceneObject("Hero");
        ViewPointAt(x: 0, blendTime: 1).Follow = hero.Transform;
        _stage.Step();

        hero.Transform.Position = new Vector3(4, 0, 0);
        _stage.Step();
        // After one frame the camera has set off but covered at most half of the 4 metres; a
        // camera fixed to its target would be at 4.
        Assert.InRange(_camera.Transform.Position.X, 0.1f, 2);

        _stage.Run(2);
        var pixel = _camera.WorldToScreen(hero.Transform.Position).AsVector2();
        AssertNear(Screen.Size / 2, pixel, 0.5f);
    }

    [Fact]
    public void An_impulse_shakes_the_picture_and_leaves_no_trace()
    {
        var calm = _camera.View.Position;
        new SceneObject("Boss").Add<CameraImpulse>().Generate();

        _stage.Step();
        Assert.NotEqual(calm, _camera.View.Position);

        _stage.Run(0.3);
        // Compared exactly, so a shake must not leave even a small offset behind.
        Assert.Equal(calm, _camera.View.Position);
    }

    [Theory]
    [InlineData(0, 25, 57)]
    [InlineData(300, 45, 57)]
    [InlineData(-80, 12, 36)]
    public void The_shadow_map_covers_the_ground_in_view_anywhere(float place, float distance, float pitch)
    {
        _camera.LookDownAt(new Vector3(place, 0, place), pitch, distance);
        // Inside the map a point has coordinates from -1 to 1 on each axis. The map is a box, so
        // if the ground at the four corners of the screen is inside, the ground between them is
        // too.
        var toMap = ShadowBox.Around(_camera.View, Lighting.Default.ToSun.Normalized(), mapSize: 768);

        foreach (var pixel in new[] { Vector2.Zero, Screen.Size, new(0, Screen.Height), new(Screen.Width, 0) })
        {
            Assert.True(_camera.ScreenRay(pixel).TryReachHeight(0, out var ground));
            Assert.True(Vector3.LessThanAll(Vector3.Abs(Vector3.Transform(ground, toMap)), Vector3.One));
        }
    }

    private static ViewPoint ViewPointAt(float x, float blendTime)
    {
        var place = new SceneObject("View point");
        // Placed before the component is added, so the view point starts out where the test wants
        // it.
        place.Transform.Position = new Vector3(x, 0, 0);
        return place.Add(new ViewPoint { BlendTime = blendTime });
    }
}
