/*
 * Checks how SpriteAtlas paints sprites at the requested width, packs them into one square and
 * hands out their regions. Get answers at once with the right size, while GetSoon may return an
 * older size in a live frame until a background painting is done. Painter callbacks serve as
 * probes: they count calls or block on a gate. The last test runs a whole Frame against an atlas
 * that is already full.
 */
using SkiaSharp;

namespace Grimhold.Tests;

public sealed class SpriteAtlasTests
{
    [Fact]
    public void A_sprite_is_painted_once_for_each_size_and_keeps_a_clear_border()
    {
        var paintings = 0;
        var sprite = new Sprite(10, 5, canvas => { paintings++; canvas.Clear(SKColors.Red); });
        var atlas = new SpriteAtlas();

        // The 10 by 5 sprite keeps its proportions, so width 40 gives height 20. A request for
        // 40.2 shares that region, and 80 needs the second painting.
        var region = atlas.Get(sprite, 40);
        Assert.Equal(region, atlas.Get(sprite, 40.2f));
        Assert.NotEqual(region, atlas.Get(sprite, 80));

        Assert.Equal((2, 40, 20), (paintings, region.Width, region.Height));
        atlas.Empty();
        // Tuple items are evaluated from left to right, so a repaint by Get would show in the
        // count. It stays at 2: emptying gives up the places, not the painted pictures.
        Assert.Equal((region, 2), (atlas.Get(sprite, 40), paintings));
        var patch = atlas.Patches[0];
        Assert.Equal([0, 0, 0, 0], patch.Pixels[..4]);
        // At four bytes a pixel, this offset is column 1 of row 1, the first pixel inside the
        // border.
        Assert.Equal([255, 0, 0, 255], patch.Pixels.AsSpan((patch.Width + 1) * 4, 4).ToArray());
    }

    [Fact]
    public void A_live_frame_shows_a_picture_in_its_old_size_until_another_core_has_painted_it()
    {
        // Open at first, so that the pictures of width 40 can be painted; closed later, it holds
        // up only the first sprite.
        using var gate = new ManualResetEventSlim(initialState: true);
        Sprite[] sprites = [new(10, 10, _ => gate.Wait()), new(10, 10, _ => { })];
        var atlas = new SpriteAtlas();
        Assert.Equal([40, 40], Widths(40));

        gate.Reset();
        atlas.BeginFrame(isLive: true);
        Assert.Equal([40, 40], Widths(80));
        Assert.True(atlas.WaitForNewPictures());
        // Only the first sprite is certain here, because its painter still waits at the gate.
        Assert.Equal(40, Widths(80)[0]);

        gate.Set();
        Assert.True(SpinWait.SpinUntil(AreAllPainted, TimeSpan.FromSeconds(30)));
        atlas.Empty();
        Assert.Equal([80, 80], Widths(80));

        int[] Widths(float width) => Array.ConvertAll(sprites, sprite => (int)atlas.GetSoon(sprite, width).Width);

        bool AreAllPainted()
        {
            // Each attempt begins a new live frame, and succeeds only when both widths are new and
            // no picture is outstanding.
            atlas.BeginFrame(isLive: true);
            return Widths(80) is [80, 80] && !atlas.WaitForNewPictures();
        }
    }

    [Fact]
    public void Pictures_of_mixed_sizes_never_overlap_or_leave_the_atlas()
    {
        // The fixed seed makes the sequence of sizes repeatable.
        var (atlas, rng) = (new SpriteAtlas(), new Rng(3));
        var whole = new PixelArea(0, 0, atlas.Size, atlas.Size);
        var placed = new List<PixelArea>();

        while (atlas.Add(rng.Int(4, 300), rng.Int(4, 300), _ => { }) is { IsEmpty: false, Area: var area })
        {
            // Growing the area by one pixel on each side also rules out neighbours that touch.
            Assert.DoesNotContain(placed, area.Inset(-1, -1).Overlaps);
            Assert.True(area.Right <= whole.Right && area.Bottom <= whole.Bottom);
            placed.Add(area);
        }

        Assert.True(atlas.IsFull);
        Assert.True(placed.Sum(area => area.Width * area.Height) > whole.Width * whole.Height * 0.7f);
    }

    [Theory]
    [InlineData(1, 2048)]
    [InlineData(12, 4096)]
    public void A_frame_that_fills_the_atlas_still_shows_everything(int largeSprites, int sizeAfterwards)
    {
        using var stage = Stage.Start();
        new SceneObject("Camera").Add<Camera>().LookDownAt(Vector3.Zero, 57, 25);
        for (var i = 0; i < largeSprites; i++)
        {
            new SceneObject("Sign").Add(new Billboard { Sprite = new Sprite(1, 1, _ => { }), Size = new(20) });
        }

        // Adds blank pictures until none of that size fits, so the signs meet a full atlas. Every
        // sign has its own sprite: one still leaves the size at 2048, twelve make it grow to 4096.
        var frame = new Frame();
        while (!frame.Atlas.Add(200, 200, _ => { }).IsEmpty) continue;
        stage.Step();
        frame.Gather(QualityLevel.High);

        Assert.Equal((largeSprites, sizeAfterwards), (frame.WorldQuads.Count, frame.Atlas.Size));
    }
}
