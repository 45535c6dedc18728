using Grimhold.Desktop;

namespace Grimhold.Tour;

/// <summary>Saves the pictures of one step. Without a folder it does nothing, and needs no GPU driver.</summary>
internal sealed class Photographer(string? folder, string step) : IDisposable
{
    private readonly Frame _frame = new();
    private MemoryDisplay? _display;
    private Painter? _painter;
    private int _count;

    public void Take(string name)
    {
        if (folder is null) return;

        _display ??= new MemoryDisplay(Options.PhoneSize.Width, Options.PhoneSize.Height);
        _painter ??= new Painter(_display);
        _frame.Gather(QualityLevel.High);
        _painter.Draw(_frame);
        _display.Save(Path.Combine(folder, $"{step}-{++_count:00}-{name}.png"));
    }

    public void Dispose() => _display?.Dispose();
}
