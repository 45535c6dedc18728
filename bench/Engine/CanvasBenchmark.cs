/*
 * Fills a screen canvas and a field of world canvases with the same kind of element, then meters a
 * step and the gathering of its picture as one action, so that both figures cover the two
 * together.
 */
namespace Grimhold.Bench;

/// <summary>A full screen of cards over a hundred health bars, gathered without drawing.</summary>
public sealed class CanvasBenchmark : IBenchmark
{
    private static readonly Sprite Panel = new(60, 60, border: 20, canvas => canvas.Clear(0xFFFFFFFF));
    private static readonly TextStyle Inked = new() { Outline = 6, Drop = 3 };

    public Subject Subject => Subject.Engine;

    public IEnumerable<Figure> Measure()
    {
        using var stage = Stage.Start();
        new SceneObject("Camera").Add<Camera>().LookDownAt(Vector3.Zero, pitch: 57, distance: 25);

        var cards = new SceneObject("Interface").AddCanvas("Canvas").Add(new Grid { CellSize = new(200) }).Rect;
        for (var i = 0; i < 40; i++) Furnish(cards.AddElement("Card"), "Level 12");

        for (var i = 0; i < 100; i++)
        {
            // Ten bars to a row, 0.8 apart in x and 1 apart in z: bar 37 hangs at (1.6, 2, -3).
            var place = new Vector3(i % 10 * 0.8f - 4, 2, i / 10 - 6);
            Furnish(new SceneObject("Enemy").AddWorldCanvas("Bar", place).Sized(100, 24), "250");
        }

        // Created outside the metered action, so that its own allocation does not count as garbage
        // of a frame.
        var frame = new Frame();
        var cost = Meter.Measure(() =>
        {
            stage.Step();
            frame.Gather(QualityLevel.High);
        });

        return
        [
            new("40 cards and 100 bars with text: a frame and its picture", cost.Milliseconds, "ms", 1),
            new("40 cards and 100 bars with text: garbage of a frame", cost.Bytes, "B", 0),
        ];
    }

    /// <summary>
    /// Cards and bars get the same load: two images that share one sprite, and a label in one
    /// shared style. The 140 elements thus carry 280 images and 140 labels.
    /// </summary>
    private static void Furnish(Rect element, string text)
    {
        element.Add(new Image { Sprite = Panel });
        element.AddElement("Filling").Stretch(4).Add(new Image { Sprite = Panel, Fill = 0.6f });
        element.AddElement("Text").Stretch().Add(new Label { Text = text, Style = Inked });
    }
}
