/*
 * Checks UI helpers on a canvas inside a simulated stage: a label that counts up, the bounds of a
 * panel and the layout of a grid. Each test builds its elements under the canvas object, lets
 * frames pass and reads back text or positions.
 */
namespace Grimhold.Tests;

public sealed class CanvasHelperTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly SceneObject _canvas = new SceneObject("Ui").AddCanvas("Canvas").Object;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_counting_text_rises_through_amounts_beyond_32_bits_and_ends_exactly()
    {
        var label = _canvas.AddElement("Coins").Object.Add<Label>();
        // The second number is the amount added, not the target. After 0.25 s the label is
        // halfway, 1B + 8B / 2 = 5B, and it ends at 9B.
        label.Run(label.AddPointsSlowlyWithIcon(1_000_000_000, 8_000_000_000, " gold"));

        _stage.Run(0.25);
        Assert.Equal("5B gold", label.Text);
        _stage.Run(1);
        Assert.Equal("9B gold", label.Text);
    }

    [Fact]
    public void The_bounds_of_a_panel_hold_its_turned_and_its_hidden_pictures()
    {
        Screen.Resize(1080, 1920);
        var panel = _canvas.AddElement("Panel");
        var turned = panel.Object.AddElement("Turned").Sized(200, 20);
        turned.Transform.LocalEuler = new(0, 0, 90);
        turned.Object.Add<Image>();
        var hidden = panel.Object.AddElement("Hidden").At(Anchor.Center, 300, 0).Object;
        hidden.Add<Image>();
        hidden.SetActive(false);
        _stage.Step();

        // The order is min x, max x, min y, max y. Turned by 90 degrees, 200 by 20 covers 20 by
        // 200; the hidden picture stretches the right side to 350.
        Assert.Equal(new(-10, 350, -100, 100), Vector4.Round(panel.CalculateBounds()));
        Assert.Equal(new(-10, 10, -100, 100), Vector4.Round(panel.CalculateBounds(includeInactive: false)));
        // The middle of the screen is (540, 960), and the picture sits 300 to the right of it.
        Assert.Equal(new(840, 960), hidden.Rect.ToScreenSpace().Center);
    }

    [Fact]
    public void A_resized_grid_is_laid_out_in_the_same_call_with_its_last_cell_centred()
    {
        var grid = _canvas.AddElement("Grid").Sized(300, 300);
        grid.Object.Add(new GridLayoutGroupExtension { Columns = 3 });
        var cells = Enumerable.Range(0, 7).Select(i => grid.Object.AddElement($"Cell {i}")).ToList();
        grid.Object.Add<LayoutGroupUpdater>();
        _stage.Step(4);

        // No step follows, so the positions prove that setting the width lays the grid out at
        // once. Seven cells in three columns leave the last one alone in its row, at 500 / 2 =
        // 250.
        grid.Width = 500;

        Assert.Equal((150, 250), (cells[0].Position.X, cells[6].Position.X));
    }
}
