using static Grimhold.Tests.Scenery;

namespace Grimhold.Tests;

/// <summary>Each kind of tween moves its own value and leaves the neighbouring ones alone.</summary>
public sealed class TweenKindsTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Transform _box;

    /// <summary>The parent is moved and turned, so that local values differ from those of the world.</summary>
    public TweenKindsTests()
    {
        var parent = Thing("Parent", new Vector3(10, 20, 30));
        parent.Transform.Euler = new Vector3(0, 90, 0);
        _box = parent.AddChild("Box").Transform;
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("position", 4, 4, 4)]
    [InlineData("x", 4, 20, 30)]
    [InlineData("y", 10, 4, 30)]
    [InlineData("z", 10, 20, 4)]
    [InlineData("local position", 14, 24, 26)]
    [InlineData("local x", 10, 20, 26)]
    [InlineData("local y", 10, 24, 30)]
    [InlineData("local z", 14, 20, 30)]
    [InlineData("punch", 10, 20, 30)]
    public void A_move_ends_at_its_place_in_the_world(string kind, float x, float y, float z)
    {
        var end = new Vector3(4);

        Play(kind switch
        {
            "position" => _box.TweenPosition(end, 1),
            "x" => _box.TweenX(4, 1),
            "y" => _box.TweenY(4, 1),
            "z" => _box.TweenZ(4, 1),
            "local position" => _box.TweenLocalPosition(end, 1),
            "local x" => _box.TweenLocalX(4, 1),
            "local y" => _box.TweenLocalY(4, 1),
            "local z" => _box.TweenLocalZ(4, 1),
            _ => _box.PunchPosition(end, 1),
        });

        AssertNear(new Vector3(x, y, z), _box.Position, 0.03f);
    }

    [Theory]
    [InlineData("world", 60)]
    [InlineData("local", 105)]
    [InlineData("the short way", 75)]
    public void A_turn_is_half_done_at_half_its_time(string kind, float yaw)
    {
        var tween = kind switch
        {
            "world" => _box.TweenRotation(Vector3.Up * 30, 1),
            "local" => _box.TweenLocalRotation(Vector3.Up * 30, 1),
            _ => _box.TweenLocalRotation(Vector3.Up * 330, 1),
        };
        tween.SetEase(Ease.Linear);

        _stage.Run(0.5);

        Assert.Equal(yaw, _box.Euler.Y, 0.1f);
    }

    [Fact]
    public void Tweens_of_single_axes_of_the_scale_run_side_by_side()
    {
        Play(new Sequence().Append(_box.TweenScaleX(2, 1)).Join(_box.TweenScaleY(3, 1)).Join(_box.TweenScaleZ(4, 1)));

        Assert.Equal(new Vector3(2, 3, 4), _box.LocalScale);
    }

    [Fact]
    public void Size_fill_and_opacity_of_an_image_run_side_by_side()
    {
        var image = new SceneObject("Screen").AddCanvas("Canvas").AddElement("Bar").Stretch().Add<Image>();

        image.TweenFill(0.25f, 1);
        image.TweenAlpha(0.5f, 1);
        Play(image.Rect.TweenSize(new Vector2(300, 40), 1));

        Assert.Equal((new Vector2(300, 40), 0.25f), (image.Rect.Size, image.Fill));
        Assert.Equal(Color.White.WithAlpha(0.5f), image.Color);
    }

    private void Play(Tween tween) => Assert.True(_stage.Await(tween.AsTask(), limit: 1.1));
}
