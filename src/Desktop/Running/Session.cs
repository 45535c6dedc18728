using Grimhold.Content;
using Grimhold.Debug;
using R3;

namespace Grimhold.Desktop;

/// <summary>The engine with the game or a showcase in it, and its way onto a display.</summary>
internal sealed class Session : IDisposable
{
    private readonly Options _options;
    private readonly Painter _painter;
    private readonly IDisposable _listening;
    private readonly DirectoryInfo? _scratchFolder;
    private readonly ScriptedPlayer _player;

    /// <param name="desktop">Null for a run that must be repeatable and leave the machine alone.</param>
    public Session(Options options, Display display, IDesktop? desktop)
    {
        (_options, Display, PlaysItself) = (options, display, options.PlaysItself);
        _painter = new Painter(display);
        _painter.CanAffordSmoothEdges |= options.Quality is not null || options.Script is not null;
        _listening = Log.Lines.Subscribe(Print);

        // Scripts, showcases and the scripted player must not touch the player's saved game.
        if (options.UserFolder is null && (options.Script is not null || options.Scene is not null || PlaysItself))
        {
            _scratchFolder = Directory.CreateTempSubdirectory("grimhold-");
        }

        var seed = options.Seed ?? (desktop is null ? 1 : Random.Shared.Next());
        Loop.Begin(seed, desktop, options.UserFolder ?? _scratchFolder?.FullName);
        App.IsDevelopment = options.IsDevelopment;
        _player = new ScriptedPlayer(Temperament.Newcomer, seed);
        FollowDisplay();
    }

    public Display Display { get; }

    public Frame Frame { get; } = new();

    public int Errors { get; private set; }

    public bool PlaysItself { get; set; }

    public void OpenFirstScene()
    {
        if (_options.Scene is { } showcase) Showcases.Open(showcase);
        else GrimholdGame.Start();
    }

    public void FollowDisplay() => Screen.Resize(Display.PictureWidth, Display.Height, Display.Scale);

    public void Step(double elapsed, Action? draw)
    {
        if (PlaysItself) _player.Act();
        else _player.LetGo();

        Loop.Step(elapsed, draw);
    }

    public void Draw()
    {
        Frame.Gather(_options.Quality ?? Quality.Level);
        _painter.Draw(Frame);
    }

    public void Dispose()
    {
        // After an error the window was never closed, and it is the loss of focus that saves the game.
        if (Loop.IsRunning) App.SetFocus(false);
        Loop.End();
        _listening.Dispose();
        _scratchFolder?.Delete(recursive: true);
    }

    private void Print(LogLine line)
    {
        if (line.Kind == LogKind.Error) Errors++;
        if (line.Kind != LogKind.Info || _options.IsDevelopment) Console.Error.WriteLine(line);
    }
}
