using Grimhold.Desktop;

namespace Grimhold.Tour;

/// <summary>Saves the pictures of one step. Without a folder it does nothing, and needs no GPU driver.</summary>
internal sealed class Photographer(string? folder, string step)
{
    // One for all steps of a process, since the canvas remembers where things lie in the frame's atlas.
    private static readonly Frame Frame = new();
    private static MemoryDisplay? _display;
    private static Painter? _painter;

    private int _count;

    public void Take(string name)
    {
        if (folder is null) return;

        _display ??= new MemoryDisplay(Options.PhoneSize.Width, Options.PhoneSize.Height);
        _painter ??= new Painter(_display);
        Frame.Gather(QualityLevel.High);
        _painter.Draw(Frame);
        _display.Save(Path.Combine(folder, $"{step}-{++_count:00}-{name}.png"));
    }
}
