/*
 * Tests scrolling by finger, wheel and code, and the RowList that reuses rows. The constructor
 * sets up a view 400 high on content 1400 high, so Scrolled runs from 0 at the top to 1000 at the
 * end, while VerticalPosition runs the other way, from 1 down to 0. Gestures go through Stage, and
 * Stage.Run lets time pass for gliding and springing back. AddList puts a list of a thousand rows
 * on the same view.
 */
namespace Grimhold.Tests;

public sealed class ScrollTests : CanvasTest
{
    private readonly ScrollView _view;

    public ScrollTests()
    {
        _view = Add(new ScrollView(), 400, 400);
        _view.Rect.Add<Mask>();
        _view.Content = _view.Rect.AddElement("Content").AlongTop(1400);
    }

    private float Scrolled => _view.Content.Position.Y;

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_position_set_before_the_layout_is_applied_with_it(int framesBetween)
    {
        _view.Content.Add<Column>();
        _view.Content.Add(new FitSize { FitsWidth = false });

        // Written while the content is still empty, so the view has to remember it. Eight rows
        // make 800, of which 400 can be scrolled; 0.25 from the bottom is 300 from the top.
        _view.VerticalPosition = 0.25f;
        Stage.Step(framesBetween);
        for (var i = 0; i < 8; i++) _view.Content.AddElement("Row");
        Stage.Step();

        Assert.Equal(300, Scrolled, 0.01f);
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_scrolls_glides_on_in_a_pause_and_does_not_click()
    {
        var clicks = 0;
        _view.Content.AddElement("Button").Stretch().Add<Button>().OnClick.Add(() => clicks++);
        // Pausing stops game time, so the glide has to run on real time.
        Time.Pause(this);

        Stage.Drag(Middle, Middle + new Vector2(0, 150));
        var atRelease = Scrolled;
        Stage.Run(1);

        Assert.InRange(atRelease, 150, 170);
        Assert.True(Scrolled > atRelease + 100);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_tap_on_a_list_that_glides_stops_it_and_presses_nothing()
    {
        var clicks = 0;
        _view.Content.AddElement("Button").Stretch().Add<Button>().OnClick.Add(() => clicks++);
        Stage.Drag(Middle, Middle + new Vector2(0, 150));
        Stage.Run(0.2);

        // This press must do no more than stop the glide. The same press on the resting list
        // further down does click, so the button was within reach.
        Stage.Press(Middle);
        var stoppedAt = Scrolled;
        Stage.Run(0.5);
        Assert.Equal((stoppedAt, 0), (Scrolled, clicks));

        Stage.Press(Middle);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Content_pulled_beyond_its_end_gives_way_and_springs_back()
    {
        Stage.Drag(Middle, Middle - new Vector2(0, 300));
        // The content follows the finger by at most half of its 300 pixels.
        Assert.InRange(Scrolled, -150, -30);

        Stage.Run(1);
        Assert.Equal(1, _view.VerticalPosition, 0.001f);
    }

    [Fact]
    public void The_wheel_scrolls_down_and_stops_at_the_end()
    {
        Stage.MoveTo(Middle);
        // Far more than the content is long, so the end has to stop it: 1400 - 400 = 1000.
        Input.Inject(InputEvent.Wheel(-30));
        Stage.Run(1);

        Assert.Equal(1000, Scrolled, 0.01f);
    }

    [Fact]
    public void A_strip_inside_a_page_leaves_upright_drags_to_the_page()
    {
        var strip = _view.Content.AddElement("Strip").AlongTop(400).Add(new ScrollView { Horizontal = true });
        (strip.Vertical, strip.Content) = (false, strip.Rect.AddElement("Content").AlongLeft(2000));

        // The strip fills the visible part of the page, so the drag begins on it. Its sideways
        // part of 20 must not move the strip.
        Stage.Drag(Middle, Middle + new Vector2(-20, 150));

        Assert.True(Scrolled > 100);
        Assert.Equal(0, strip.HorizontalPosition, 0.001f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void A_row_list_builds_only_what_is_seen_and_brings_any_row_into_view(float seconds)
    {
        var list = AddList();

        list.ScrollTo(700, seconds);
        Stage.Run(1);

        Assert.Equal("700", list.RowAt(700)!.Name);
        AssertNear(Middle, list.RowAt(700)!.Rect.ScreenBox.Center, 0.1f);
        // Rows are 110 apart, so at most five touch the 400 high view. The count must stay that
        // low even after hundreds of rows have passed.
        Assert.InRange(_view.Content.Object.ChildCount, 4, 6);
    }

    [Fact]
    public void A_row_is_not_reused_while_a_finger_holds_it()
    {
        var list = AddList();
        Stage.Hold(list.RowAt(1)!.Rect.ScreenBox.Center);

        list.ScrollTo(500);
        // ScrollTo acts at once, without a step. The neighbours are given up, but the held row
        // keeps its object and index, or the finger would suddenly hold another row.
        Assert.Equal((null, "1", null), (list.RowAt(0)?.Name, list.RowAt(1)?.Name, list.RowAt(2)?.Name));

        Stage.Release();
        Assert.Null(list.RowAt(1));
    }

    [Fact]
    public void A_row_list_that_gets_shorter_shows_its_new_end()
    {
        var list = AddList();
        list.ScrollTo(900);
        Stage.Step(2);

        list.Show(2, (row, index) => row.Name = $"new {index}");

        // Rows that are no longer needed may stay as inactive children, and reuse mixes the order
        // of the others, hence the filter and the sorting.
        var shown = _view.Content.Object.Children.Where(row => row.IsActive);
        Assert.Equal(["new 0", "new 1"], shown.Select(row => row.Name).Order());
    }

    private RowList AddList()
    {
        var template = SceneObject.Template("Row").Rect.Add<Image>().Object;
        var list = _view.Rect.Add(new RowList { Scroll = _view, RowTemplate = template, Spacing = 10 });
        // The name records the index a row was last filled for, by which the tests recognise it.
        list.Show(1000, (row, index) => row.Name = $"{index}");
        return list;
    }
}
