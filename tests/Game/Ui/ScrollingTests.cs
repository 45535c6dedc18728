/*
 * Checks a carousel that snaps to its panels and a long list that hides rows outside its window.
 * Both are built on a scroll view from AddScrollView, with children named by their index;
 * AddCarousel puts the snapping on top. Tests drag or call the component, let the stage run until
 * the movement has ended, and then read positions or visible rows.
 */
using Corvane.UIFramework.Components.ScrollExtensions;
using Corvane.UIFramework.ScrollExtensions;
using static Corvane.UIFramework.ScrollExtensions.UIScrollSnap;

namespace Grimhold.Tests;

public sealed class ScrollingTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// A swipe to the left leads to the next panel. With Next, 40 pixels turn one panel and 160 no
    /// more than one; with Nearest, 40 are too few and the row springs back; with Previous, a pull
    /// towards panel 3 returns to 2.
    /// </summary>
    [Theory]
    [InlineData(SnapTarget.Next, -40, 3)]
    [InlineData(SnapTarget.Next, 40, 1)]
    [InlineData(SnapTarget.Next, -160, 3)]
    [InlineData(SnapTarget.Nearest, -40, 2)]
    [InlineData(SnapTarget.Previous, -160, 2)]
    public void A_swipe_ends_with_one_panel_in_the_middle_even_in_a_pause(SnapTarget target, float pixels, int panel)
    {
        var (carousel, arrivals) = (AddCarousel(start: 2), 0);
        carousel.snapTarget = target;
        carousel.OnPanelChanged.Add(() => arrivals++);
        // Five panels of 400 make 2000, and panel 2 is centred at -2 * 400 = -800.
        Assert.Equal((2000, -800), (carousel.Content.Width, carousel.Content.Position.X));
        Time.Pause(this);

        _stage.Drag(Screen.Size / 2, Screen.Size / 2 + new Vector2(pixels, 0));
        _stage.Run(1.5);

        // A swipe that ends on the starting panel must not report a change.
        Assert.Equal((panel, panel == 2 ? 0 : 1), (carousel.CurrentPanel, arrivals));
        Assert.Equal(0, carousel.DisplacementFromCenter(panel).Length(), tolerance: 0.5);
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 0)]
    public void Only_an_endless_carousel_goes_on_from_its_last_panel(bool isEndless, int panel)
    {
        var carousel = AddCarousel(start: 4, isEndless);
        var before = carousel.Content.Position.X;

        carousel.GoToNextPanel();
        _stage.Run(1.5);

        Assert.Equal(panel, carousel.CurrentPanel);
        // The endless row moves on by one panel width of 400 to reach panel 0, instead of running
        // back across the whole row.
        Assert.Equal(isEndless ? before - 400 : before, carousel.Content.Position.X, tolerance: 0.5);
    }

    [Fact]
    public void Panels_are_added_and_removed_only_within_the_row()
    {
        var (carousel, template) = (AddCarousel(start: 0), SceneObject.Template("New"));
        _stage.ExpectError("[PanelGlide] Index must be an integer from 0 to 5.");

        // Five panels allow the indices 0 to 5, where 5 appends; 6 is refused with null.
        Assert.Null(carousel.Add(template, 6));
        carousel.RemoveFromBack();
        carousel.AddToBack(template);
        carousel.RemoveFromFront();
        carousel.AddToFront(SceneObject.Template("First"));
        carousel.Initialize(0);

        // From 0 1 2 3 4 the back goes, New is appended, the front goes, and First is put before
        // 1.
        Assert.Equal(["First", "1", "2", "3", "New"], carousel.Panels.Select(panel => panel.Name));
    }

    [Fact]
    public void Rows_far_from_the_window_are_hidden_in_place_until_the_list_changes()
    {
        var list = AddScrollView(new Vector2(400, 1000), items: 30);
        list.Content.AlongTop(0).Add(new Column { Align = Anchor.Top });
        list.Content.Add(new FitSize { FitsWidth = false });
        var occlusion = list.Object.Add<UIScrollOcclusion>();
        _stage.Step(2);

        list.VerticalPosition = 0.5f;
        _stage.Step(3);
        // Rows 9 to 20 stay, with nine hidden above and nine below, and keep their sibling index.
        Assert.Equal(Enumerable.Range(9, 12), Shown());

        occlusion.SetDirty();
        _stage.Step();
        // A changed list has to be measured again, so hidden rows come back first.
        Assert.Equal(30, Shown().Count());

        list.Content.Object.DestroyChildren();
        occlusion.SetDirty();
        _stage.Step(30);

        IEnumerable<int> Shown() => list.Content.Object.Children.Where(r => r.IsActive).Select(r => r.SiblingIndex);
    }

    private UIScrollSnap AddCarousel(int start, bool isEndless = false)
    {
        var view = AddScrollView(new Vector2(400, 250), items: 5);
        (view.Horizontal, view.Vertical) = (true, false);
        var carousel = view.Object.Add(new UIScrollSnap { infinitelyScroll = isEndless, useUnscaledTime = true });
        carousel.Initialize(start);
        _stage.Step();
        return carousel;
    }

    private static ScrollView AddScrollView(Vector2 size, int items)
    {
        var window = new SceneObject("Root").AddCanvas("Canvas").AddElement("View").Sized(size.X, size.Y);
        var content = window.AddElement("Content");
        for (var i = 0; i < items; i++) content.AddElement($"{i}");
        return window.Add(new ScrollView { Content = content });
    }
}
