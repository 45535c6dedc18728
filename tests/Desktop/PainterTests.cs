/*
 * Draws small scenes through the whole path from stage to pixels and checks the colours that come
 * out. A test opens a memory display, starts a stage, fits the screen to the display's picture,
 * builds a scene and steps once; Draw then gathers a frame, paints it and returns it as a bitmap.
 * Machines on which the display cannot be opened skip these tests.
 */
using Grimhold.Content.Art;
using SkiaSharp;
using Util;

namespace Grimhold.Tests;

/// <summary>Real frames, drawn into memory by the machine's OpenGL driver.</summary>
public sealed class PainterTests
{
    [Theory]
    [InlineData(QualityLevel.High, 270)]
    [InlineData(QualityLevel.Medium, 800)]
    [InlineData(QualityLevel.Low, 270)]
    [InlineData(QualityLevel.High, 800, 0.5f)]
    [InlineData(QualityLevel.Medium, 270, 2, false)]
    public void Things_appear_where_the_engine_says_they_are(
        QualityLevel quality, int width, float renderScale = 1, bool shadows = true)
    {
        using var display = OpenDisplay(width, height: 480);
        using var stage = Stage.Start();
        // The screen takes the size of the picture, not of the window, because the picture can be
        // narrower and then starts at PictureLeft.
        Screen.Resize(display.PictureWidth, display.Height);
        URPUtil.RenderScale = renderScale;
        URPUtil.SetRendererFeatureActive<ShadowsFeature>(shadows);

        var camera = new SceneObject("Camera").Add<Camera>();
        camera.LookDownAt(Vector3.Zero, 57, 25);
        var room = new SceneObject("Room");
        room.Add(new FloorRenderer { Tiles = Sprite.White, Size = new(30) }).Values.Tint = 0x808080;
        var pillar = MeshBuilder.Build(mesh => mesh.Solid(0xFF0000).At(0, 1).Box(1, 2, 1));
        room.AddChild("Pillar", new(1, 0, 3)).Add(new MeshRenderer { Mesh = pillar });
        room.AddChild("Mark", new(-2, 0, -3)).Add(new GroundDecal { Sprite = Sprite.White, Color = 0x0000FF });
        stage.Step();

        using var picture = Draw(display, quality);

        // The pillar is 2 high and stands at 1,0,3, so this point is the middle of its top.
        Assert.True(At(new(1, 2, 3)) is { Red: > 200, Green: < 100 });
        Assert.Equal(SKColors.Blue, At(new(-2, 0, -3)));
        // The two floor points mirror each other left and right, and the first lies just beside
        // the pillar. A difference of more than 20 in red is taken as its shadow.
        var isShaded = At(new(2.1f, 0, 2.9f)).Red < At(new(-2.1f, 0, 2.9f)).Red - 20;
        // Low quality draws no shadows even when the feature is on.
        Assert.Equal(shadows && quality != QualityLevel.Low, isShaded);

        SKColor At(Vector3 point)
        {
            var pixel = camera.WorldToScreen(point);
            // Screen points count upwards from the bottom and bitmap rows downwards from the top,
            // so the height is turned round.
            return picture.GetPixel(display.PictureLeft + (int)pixel.X, display.Height - (int)pixel.Y);
        }
    }

    [Fact]
    public void A_low_render_scale_blurs_the_world_and_leaves_the_interface_sharp()
    {
        using var display = OpenDisplay(width: 270, height: 480);
        using var stage = Stage.Start();
        Screen.Resize(display.PictureWidth, display.Height);
        new SceneObject("Camera").Add<Camera>().LookDownAt(Vector3.Zero, 57, 25);
        var mark = new SceneObject("Mark").Add(new GroundDecal { Sprite = Sprite.White, Size = new(3) });
        var cover = new SceneObject("Cover").Add<Canvas>().Object.AddElement("Image").Object.Add<Image>();
        stage.Step();

        cover.Enabled = false;
        // Blur is measured by counting colours: scaling up a small image mixes new shades along
        // the edges of the mark. The cover is off here, so the world alone is seen.
        Assert.True(ColoursAt(0.25f) > ColoursAt(1));
        (mark.Visible, cover.Enabled) = (false, true);
        // With the mark hidden and the cover shown, the count must not depend on the scale.
        Assert.Equal(ColoursAt(1), ColoursAt(0.25f));

        int ColoursAt(float renderScale)
        {
            URPUtil.RenderScale = renderScale;
            using var picture = Draw(display, QualityLevel.Medium);
            return picture.Pixels.Distinct().Count();
        }
    }

    [Fact]
    public void The_world_never_shows_beside_the_picture_of_a_wide_window()
    {
        using var display = OpenDisplay(width: 813, height: 480);
        using var stage = Stage.Start();
        Screen.Resize(display.PictureWidth, display.Height);
        // At a tenth of the size, one pixel of the world spans about ten of the picture, so a
        // rounding error at its edge would show clearly.
        URPUtil.RenderScale = 0.1f;
        new SceneObject("Camera").Add<Camera>().LookDownAt(Vector3.Zero, 57, 25);
        new SceneObject("Floor").Add(new FloorRenderer { Tiles = Sprite.White, Size = new(90) });
        stage.Step();

        using var picture = Draw(display, QualityLevel.Medium);

        var (left, right) = (display.PictureLeft, display.PictureLeft + display.PictureWidth);
        // The floor has to be visible inside the picture, or the comparison below would hold for
        // an empty frame as well.
        Assert.NotEqual(At(0), At(left + 20));
        // These are the nearest columns outside the picture: left is its first column, and right
        // is already one past its last.
        Assert.Equal([At(0), At(0)], [At(left - 1), At(right)]);

        SKColor At(int x) => picture.GetPixel(x, display.Height / 2);
    }

    private static MemoryDisplay OpenDisplay(int width, int height)
    {
        try
        {
            return new MemoryDisplay(width, height);
        }
        catch (CannotGoOnException missing)
        {
            // Skip leaves by an exception of its own, so a missing display is reported as skipped,
            // not failed.
            Assert.Skip(missing.Message);
            throw;
        }
    }

    /// <summary>
    /// Takes the picture by way of a temporary file, which is deleted once decoded. The caller owns
    /// the bitmap and has to dispose of it.
    /// </summary>
    private static SKBitmap Draw(Display display, QualityLevel quality)
    {
        var frame = new Frame();
        frame.Gather(quality);
        new Painter(display).Draw(frame);

        var file = Path.GetTempFileName();
        display.Save(file);
        var picture = SKBitmap.Decode(file);
        File.Delete(file);
        return picture;
    }
}
