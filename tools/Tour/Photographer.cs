using Grimhold.Desktop;

namespace Grimhold.Tour;

/// <summary>Saves the pictures of one step. Without a folder it saves none, and needs no GPU driver.</summary>
internal sealed class Photographer(string? folder, string step)
{
    // One for all steps of a process, since the canvas remembers where things lie in the frame's atlas.
    private static readonly Frame Frame = new();
    private static MemoryDisplay? _display;
    private static Painter? _painter;

    private int _count;

    public void Take(string name)
    {
        if (folder is not null)
            Draw(QualityLevel.High, isLive: false).Save(Path.Combine(folder, $"{step}-{++_count:00}-{name}.png"));
    }

    /// <param name="isLive">Draws as the window does, where another frame follows at once.</param>
    public static Display Draw(QualityLevel quality, bool isLive)
    {
        _display ??= new MemoryDisplay(Options.PhoneSize.Width, Options.PhoneSize.Height);
        _painter ??= new Painter(_display);
        Frame.IsLive = isLive;
        Frame.Gather(quality);
        _painter.Draw(Frame);
        return _display;
    }
}
