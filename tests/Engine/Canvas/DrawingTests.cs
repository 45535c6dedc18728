/*
 * Checks the geometry and colours that a Frame gathers from canvases, without looking at pixels. A
 * test builds elements, and Draw steps the stage, gathers the frame and hands back the corners of
 * its canvas quads, four to a quad. AssertCovers and AreaDrawn both draw anew and reduce these
 * corners to a bounding box and an area. World canvases land in GroundQuads instead, which the
 * test reads from the shared _frame after Draw.
 */
namespace Grimhold.Tests;

public sealed class DrawingTests : CanvasTest
{
    private static readonly Sprite Panel = new(60, 60, border: 20, canvas => canvas.Clear(0xFFFFFFFF));

    private readonly Frame _frame = new();

    /// <summary>
    /// The image covers 440 to 640 across and 860 to 1060 down. In drawn corners y grows downwards,
    /// so FromTop ends at 910 and the clockwise quarter is the upper right one.
    /// </summary>
    [Theory]
    [InlineData(FillMode.FromLeft, 440, 860, 490, 1060)]
    [InlineData(FillMode.FromTop, 440, 860, 640, 910)]
    [InlineData(FillMode.Clockwise, 540, 860, 640, 960)]
    [InlineData(FillMode.CounterClockwise, 440, 860, 540, 960)]
    public void A_quarter_of_an_image_is_filled(FillMode mode, float left, float top, float right, float bottom)
    {
        Add(new Image { FillMode = mode, Fill = 0.25f });

        AssertCovers(new(left, top), new(right, bottom));
        // A quarter of 200 x 200. The box alone would not notice a gap or an overlap inside it.
        Assert.Equal(10_000, AreaDrawn(), 1f);
    }

    [Fact]
    public void A_stretched_panel_keeps_its_border()
    {
        Add(new Image { Sprite = Panel }, 400);

        // The panel reaches from 340 to 740, and its border stays 20 wide on either side; just the
        // part between 360 and 720 is stretched.
        Assert.Equal([340, 360, 720, 740], Draw().Select(corner => corner.Position.X).Distinct().Order());
    }

    [Fact]
    public void A_mask_cuts_what_is_turned_too()
    {
        // The side is the root of 20,000, so the turned square is 200 wide from tip to tip. The
        // mask is 100 wide and cuts off two tips of 50 x 100 / 2 = 2,500 each, which leaves
        // 15,000.
        var diamond = Add(new Mask(), 100, 400).Rect.AddElement("Diamond").Sized(MathF.Sqrt(20_000)).Add<Image>();
        diamond.Transform.LocalEuler = new Vector3(0, 0, 45);

        AssertCovers(new(490, 860), new(590, 1060));
        Assert.Equal(15_000, AreaDrawn(), 200f);
    }

    [Fact]
    public void Canvases_are_drawn_by_order_and_groups_fade_what_is_below_them()
    {
        var group = Add(new Group { Alpha = 0.5f }).Rect;
        var lifted = group.AddElement("Lifted");
        lifted.Add(new Canvas { Order = 5 });
        lifted.Add(new Image { Alpha = 0.4f });
        var free = group.AddElement("Free");
        free.Add(new Group { IgnoresGroupsAbove = true });
        free.Add<Image>();
        new SceneObject("Behind").AddCanvas("Canvas", order: -1).Add(new Image { Alpha = 0.6f });

        // From back to front: 0.6 x 255 = 153 for order -1, 255 for the element that ignores the
        // group, and 0.5 x 0.4 x 255 = 51 for order 5. A canvas of its own changes the order but
        // does not escape the group's fading.
        Assert.Equal([153, 255, 51], Draw().Chunk(4).Select(quad => (int)quad[0].Color.Opacity));
    }

    [Fact]
    public void A_world_canvas_is_drawn_in_metres_and_only_while_the_camera_sees_it()
    {
        AddCameraLookingDown();
        var zone = new SceneObject("Zone");
        zone.AddWorldCanvas("Sign", Vector3.Zero, CanvasMode.OnFloor).Sized(200, 400).Add<Image>();
        Draw();
        // A hundred units make a metre, so half of 200 x 400 puts the corner 1 m left and 2 m up
        // the floor.
        Assert.Equal(new Vector3(-1, 0, 2), _frame.GroundQuads.Corners[0].Position);

        zone.Transform.Position = new Vector3(40, 0, 0);
        Draw();
        Assert.Equal(0, _frame.GroundQuads.Count);
    }

    [Fact]
    public void Letters_come_back_after_the_atlas_was_emptied()
    {
        Add(new Label { Text = "A" });
        Draw();

        // The label itself does not change, so drawing alone has to notice that its letter is
        // missing.
        _frame.Atlas.Empty();
        Draw();

        Assert.Single(_frame.Atlas.Patches);
    }

    [Fact]
    public void A_counter_that_changes_in_every_frame_leaves_no_garbage()
    {
        var row = Add(new Row()).Rect;
        row.Add(new Image { Sprite = Panel });
        var label = row.AddElement("Amount").Add(new Label { Style = new TextStyle { Outline = 4, Drop = 3 } });
        label.Rect.Add<FitSize>();
        // The 20 warm-up rounds show 0 to 19 and so bring in all ten digits before garbage is
        // counted.
        var amount = 0;
        Stage.Hold(Middle);

        var garbage = Garbage.Of(
            () =>
            {
                label.SetNumber(amount++);
                Stage.MoveTo(Middle + new Vector2(amount));
                _frame.Gather(QualityLevel.High);
            },
            warmUps: 20);

        Assert.Equal(0, garbage);
    }

    private QuadVertex[] Draw()
    {
        Stage.Step();
        _frame.Gather(QualityLevel.High);
        return _frame.CanvasQuads.Corners.ToArray();
    }

    private void AssertCovers(Vector2 min, Vector2 max)
    {
        var corners = Draw().Select(corner => corner.Position.AsVector2()).ToList();
        AssertNear(min, corners.Aggregate(Vector2.Min), 1);
        AssertNear(max, corners.Aggregate(Vector2.Max), 1);
    }

    /// <summary>
    /// Half the length of the cross product of the diagonals is the area of a flat quad, turned or
    /// cut ones included.
    /// </summary>
    private float AreaDrawn() => Draw().Chunk(4).Sum(quad =>
        Vector3.Cross(quad[2].Position - quad[0].Position, quad[3].Position - quad[1].Position).Length() / 2);
}
