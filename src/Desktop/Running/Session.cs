using Grimhold.Content;
using Grimhold.Debug;
using Grimhold.Gameplay;
using Grimhold.Persistence;
using Grimhold.Publisher;
using R3;
using Zentar.Distribution;

namespace Grimhold.Desktop;

/// <summary>The engine with the game or a showcase in it, and its way onto a display.</summary>
internal sealed class Session : IDisposable
{
    private readonly Options _options;
    private readonly Painter _painter;
    private readonly IDisposable _listening;
    private readonly DirectoryInfo? _scratchFolder;
    private readonly ScriptedPlayer _player;
    private readonly Action? _stageScene;
    private string? _faultInData;
    private bool _wasLoading;

    /// <param name="desktop">Null for a run that must be repeatable and leave the machine alone.</param>
    public Session(Options options, Display display, IDesktop? desktop)
    {
        (_options, Display, PlaysItself) = (options, display, options.PlaysItself);
        _painter = new Painter(display);
        _listening = Log.Lines.Subscribe(Print);

        if (options.SaveFolder is null) _scratchFolder = Directory.CreateTempSubdirectory("grimhold-");

        var seed = options.Seed ?? (desktop is null ? 1 : Random.Shared.Next());
        Loop.Begin(seed, desktop, options.SaveFolder ?? _scratchFolder?.FullName);
        App.IsDevelopment = options.IsDevelopment;
        if (options.IsDevelopment) LogOutput.Filter = LogKind.Info;
        _player = new ScriptedPlayer(Temperament.Newcomer, seed);
        Siege = options.BesiegedWorld is { } world ? new Siege(world) : null;
        _stageScene = Siege is not null ? Siege.Act
            : options.StagesRaid ? new StagedRaid().Act
            : options.StagesHub ? new StagedHub().Act
            : null;
        FollowDisplay();
    }

    public Display Display { get; }

    public Frame Frame { get; } = new();

    public Siege? Siege { get; }

    public int Errors { get; private set; }

    public bool PlaysItself { get; set; }

    public void OpenFirstScene()
    {
        if (_options.Profile is { } profile) SettingsProfile.Use(profile);
        if (_options.Language is { } language)
        {
            Localization.forcedLanguage = Localization.LanguageCodes.Contains(language)
                ? language
                : throw new CannotGoOnException($"The languages are {string.Join(", ", Localization.LanguageCodes)}.");
        }

        if (_options.Server is { } server) ServerSetup.Use(server, _options.ServerKey);

        if (_options.Scene is { } showcase) Showcases.Open(showcase);
        else GrimholdGame.Start();
    }

    public void FollowDisplay() => Screen.Resize(Display.PictureWidth, Display.Height, Display.Scale);

    public void Step(double elapsed, Action? draw)
    {
        if (_stageScene is not null) _stageScene();
        else if (PlaysItself) _player.Act();
        else _player.LetGo();

        Loop.Step(elapsed, draw);
        if (_faultInData is not null) throw new CannotGoOnException(_faultInData);

        // The first collection in a new world is long: better behind the cover than in a fight.
        if (_wasLoading && !GameController.isOnLoading) GC.Collect();
        _wasLoading = GameController.isOnLoading;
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

        // With a broken table or world the loading screen would never end, and all later errors follow from it.
        if (line.Cause is InvalidDataException fault) _faultInData ??= fault.Message;
        if (_faultInData is not null && !_options.IsDevelopment) return;

        if (LogOutput.Shows(line)) Console.Error.WriteLine(line);
    }
}
