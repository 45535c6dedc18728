/*
 * Tests rows, columns, grids and FitSize by the positions and sizes they give to their children. A
 * change marks nothing visible at once: Stage.Step runs the layout, or RebuildNow does so without
 * a frame. New elements are 100 x 100, and a child's position is that of its middle, with y
 * negative below the parent's top. The expected numbers follow from that together with spacing and
 * padding.
 */
namespace Grimhold.Tests;

public sealed class LayoutTests : CanvasTest
{
    [Fact]
    public void Rows_that_are_replaced_in_one_call_are_laid_out_in_that_frame()
    {
        var list = AddList(3);
        Stage.Step();

        list.Object.DestroyChildren();
        AddItems(list, 5);
        Stage.Step();

        // The first middle lies at -50 and the next ones 100 + 10 lower each. The destroyed rows
        // must not count, though the new ones come in the same frame: 5 x 100 + 4 x 10 = 540.
        Assert.Equal([-50, -160, -270, -380, -490], list.Object.Children.Select(row => row.Rect.Position.Y));
        Assert.Equal(540, list.Height);
    }

    [Theory]
    [InlineData("hide")]
    [InlineData("destroy")]
    [InlineData("move")]
    [InlineData("leave")]
    public void A_child_that_goes_leaves_no_gap(string way)
    {
        var list = AddList(2);
        var (first, second) = (list.Object.ChildAt(0), list.Object.ChildAt(1));
        Stage.Step();

        if (way == "hide") first.SetActive(false);
        if (way == "destroy") first.Destroy();
        if (way == "move") first.MoveToLast();
        if (way == "leave") first.SetParent(Root.Object);
        Stage.Step();

        // However the first child goes, the second moves up into its place. With "move" the first
        // stays in the list but comes after it.
        Assert.Equal(-50, second.Rect.Position.Y);
    }

    [Fact]
    public void Growing_children_share_what_the_others_leave()
    {
        var row = Add(new Row { Spacing = 10, Padding = 20, FillsAcross = true }, 460, 140).Rect;
        var items = AddItems(row, 4);
        items[1].Add(new LayoutItem { Grow = 1 });
        items[2].Add(new LayoutItem { Grow = 2 });
        items[3].Add(new LayoutItem { IsIgnored = true });

        row.RebuildNow();

        // 460 less 2 x 20 padding and 2 x 10 spacing leaves 400. The first item keeps 100, and the
        // remaining 300 are split 1 to 2, whatever width the growing items had before. The ignored
        // item takes neither space nor spacing.
        Assert.Equal([100, 100, 200, 100], items.Select(item => item.Width));
        // Left edges at 20, 130 and 240, plus half of each width.
        Assert.Equal([70, 180, 340, 0], items.Select(item => item.Position.X));
    }

    [Fact]
    public void A_longer_text_wraps_and_pushes_its_way_through_nested_layouts()
    {
        var page = Add(new Column { FillsAcross = true, Align = Anchor.Top }, 400, 1000).Rect;
        var card = page.AddElement("Card");
        card.Add(new Column { FillsAcross = true, Padding = 10 });
        card.Add(new FitSize { FitsWidth = false });
        var label = card.AddElement("Text").Add(new Label { Wraps = true, Text = "Short" });
        label.Rect.Add(new FitSize { FitsWidth = false });
        var below = page.AddElement("Below");
        Stage.Step();
        var before = below.Position.Y;

        label.Text = "A text that is too long for one line";
        Stage.Step();

        Assert.True(label.LineCount > 1);
        // One step must carry the change from the label's height to the card's and on to the place
        // of the element below. A line is 48 high, so that element sinks by 48 for each line
        // added.
        Assert.Equal(before - 48 * (label.LineCount - 1), below.Position.Y, 0.01f);
    }

    /// <summary>
    /// Three columns take 300 of 400 and start at 50, so the seventh cell, alone in row three, has
    /// its middle at 100, or at 200 if the last line is centred. With neither count given, four
    /// columns fit and it is third in row two. Filling columns first with two rows puts it alone in
    /// column four.
    /// </summary>
    [Theory]
    [InlineData(3, 0, false, false, 100, -250)]
    [InlineData(3, 0, false, true, 200, -250)]
    [InlineData(0, 0, false, false, 250, -200)]
    [InlineData(0, 2, true, false, 350, -100)]
    [InlineData(0, 2, true, true, 350, -150)]
    public void The_seventh_cell_of_a_grid_has_its_place(
        int columns, int rows, bool columnsFirst, bool alignsLast, float x, float y)
    {
        var grid = new Grid { Columns = columns, Rows = rows, FillsColumnsFirst = columnsFirst };
        grid.AlignsLastLine = alignsLast;
        var cells = AddItems(Add(grid, 400, 300).Rect, 7);

        Stage.Step();

        AssertNear(new(x, y), cells[6].Position);
    }

    [Fact]
    public void Nothing_is_laid_out_while_nothing_changes()
    {
        var row = AddList(1).Object.ChildAt(0).Rect;
        Stage.Step();

        // Moving a child by hand must not call for a new layout, or the column would put it back
        // at once.
        row.Position = new Vector2(7, 7);
        Stage.Step(3);

        AssertNear(new(7, 7), row.Position);
    }

    private Rect AddList(int rows)
    {
        var list = Add(new Column { Spacing = 10 }).Rect;
        list.Add<FitSize>();
        AddItems(list, rows);
        return list;
    }

    private static Rect[] AddItems(Rect parent, int count) =>
        [.. Enumerable.Range(0, count).Select(i => parent.AddElement($"Item {i}"))];
}
