/*
 * Tests how anchored rectangles turn into places on the screen when the window, the parent or the
 * transform changes. The canvas is scaled by the smaller of width / 1080 and height / 1920, and
 * the spare room on the other axis becomes extra canvas units. Resizing the window takes effect
 * with the next Stage.Step, so tests step before they read sizes.
 */
namespace Grimhold.Tests;

public sealed class RectTests : CanvasTest
{
    /// <summary>
    /// The scale is 0.5 in all three cases; for 1920 x 960 it is the height that decides, which
    /// gives 3840 units across.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 1080, 1920)]
    [InlineData(540, 1200, 1080, 2400)]
    [InlineData(1920, 960, 3840, 1920)]
    public void More_window_shows_more_canvas_and_corners_follow(int width, int height, float across, float up)
    {
        var corner = Root.AddElement("Area").Stretch(20).AddElement("Corner").At(Anchor.TopRight, -20, -20).Sized(100);

        Screen.Resize(width, height);
        Stage.Step();

        AssertNear(new(across, up), Root.Size);
        // Two insets of 20 units add up to 40, which are 20 pixels at half scale.
        AssertNear(new(width - 20, height - 20), corner.Transform.Position.AsVector2());
        AssertNear(new(50, 50), corner.ScreenBox.Size);
    }

    [Fact]
    public void The_anchored_position_follows_a_transform_that_is_put_on_a_pixel()
    {
        var stick = Root.AddElement("Stick").On(Anchor.BottomLeft);
        Screen.Resize(540, 960);
        Stage.Step();

        stick.Transform.Position = new Vector3(100, 30, 0);

        // At half scale pixel 100, 30 is unit 200, 60.
        AssertNear(new(200, 60), stick.Position);
    }

    [Fact]
    public void A_copy_takes_hold_in_its_new_parent_before_it_is_shown()
    {
        var template = SceneObject.Template("Popup").Rect.Stretch(40);
        template.AddElement("Close").At(Anchor.TopRight).Sized(80);

        var copy = template.Copy(Root.Object, active: false);

        // The popup is inset by 40 and so ends at 1040, 1880; the button is the last 80 units of
        // that. No step comes before the check, so a copy must have its place while it is still
        // inactive.
        Assert.Equal(new Box2(new(960, 1800), new(1040, 1880)), copy.Object.ChildAt(0).Rect.ScreenBox);
    }

    [Fact]
    public void A_new_parent_keeps_either_the_place_on_the_screen_or_the_anchored_position()
    {
        var box = Root.AddElement("Box").At(Anchor.BottomLeft).Sized(300);
        var stays = Root.AddElement("Stays").At(Anchor.TopRight, -10, -10);
        var follows = stays.Copy(Root.Object);

        stays.Object.SetParent(box.Object);
        // The offset of -10, -10 is kept and now counts from the corner of the 300 wide box, hence
        // 290.
        follows.Object.SetParent(box.Object, keepWorldPose: false);

        AssertNear(new(1070, 1910), stays.ScreenBox.Max);
        AssertNear(new(290, 290), follows.ScreenBox.Max);
    }

    [Fact]
    public void Only_a_change_of_size_is_told()
    {
        var (bar, told) = (Root.AddElement("Bar").AlongTop(100), 0);
        bar.Resized += () => told++;

        // A taller window moves the bar along with the top edge but leaves its width and height
        // alone; the wider one below stretches it.
        Screen.Resize(1080, 2400);
        Stage.Step();
        Assert.Equal(0, told);

        Screen.Resize(2000, 1920);
        Stage.Step();
        Assert.Equal(1, told);
    }
}
