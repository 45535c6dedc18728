using Corvane.Utility.UICrawler;
using Grimhold.Debug;
using R3;

namespace Grimhold.Crawl;

/// <summary>
/// A late game in rounds: something happens to the server or the clock, the hero goes somewhere and plays, the crawler
/// presses buttons, and at the end play has to go on.
/// </summary>
internal sealed class Soak(Options options) : IDisposable
{
    private const int MostTimesStuck = 10;

    /// <summary>These would replace the late game by a new one.</summary>
    private static readonly string[] SparedButtons = ["Sign out", "Delete account"];

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("grimhold-crawl-");
    private readonly Rng _chance = new(options.Seed);
    private readonly Dictionary<string, string> _faults = [];
    private readonly HashSet<string> _buttons = [];
    private readonly Queue<string> _lastDeeds = [];
    private Stage _stage = null!;
    private UICrawler _crawler = null!;
    private Outage _outage;
    private double _outageEnd = double.NegativeInfinity;
    private (double Game, double Real) _secondsOfEarlierStarts;
    private int _presses, _outages, _restarts;

    /// <summary>Each kind once, with what led up to it.</summary>
    public IReadOnlyCollection<string> Faults => _faults.Values;

    public string Summary =>
        $"{GameMinutes:0} minutes of game time in {RealMinutes:0} with the pauses; {_presses} presses of "
        + $"{_buttons.Count} different buttons, {_outages} outages, {_restarts} restarts, {Faults.Count} faults.";

    private double GameMinutes => (_secondsOfEarlierStarts.Game + Time.Game.Seconds) / 60;

    private double RealMinutes => (_secondsOfEarlierStarts.Real + Time.Real.Seconds) / 60;

    public void Run()
    {
        _stage = LateSave.Enter(options.Profile, options.Seed, userFolder: _folder.FullName);
        _stage.StopsAtErrors = false;
        AddCrawler();

        using var errors = Log.Lines.Where(line => line.Kind == LogKind.Error).Subscribe(OnError);
        for (var (isStuck, timesStuck) = (false, 0); GameMinutes < options.Minutes && timesStuck < MostTimesStuck;)
        {
            try
            {
                if (isStuck || _chance.Int(0, 15) == 0) Restart();
                PlayRound();
                isStuck = false;
            }
            catch (TimeoutException stuck)
            {
                Report($"{stuck}");
                (isStuck, timesStuck) = (true, timesStuck + 1);
            }
        }
    }

    public void Dispose()
    {
        _stage?.Dispose();
        _folder.Delete(recursive: true);
    }

    private void PlayRound()
    {
        ChangeOutage();
        if (_chance.Int(0, 8) == 0) StayAway(hours: _chance.Float(0, 30));

        if (WayOut.IsPlaying && _chance.Int(0, 4) > 0) MakeExcursion();
        if (_chance.Int(0, 2) == 0) Play(seconds: _chance.Float(5, 60));
        if (options.IsClumsy) DoubleClick(count: _chance.Int(5, 40));
        else Crawl(seconds: _chance.Float(3, 30));

        // Nobody can play the classic game without a connection: it asks for one until it is back.
        App.IsOnline = true;

        if (!HeroStats.HasLife(GameModeController.currentGameMode)) WaitForLives();
        Note("back to play");
        _stage.ReturnToPlay();
        _stage.ForgetLines();
    }

    private void ChangeOutage()
    {
        if (_outage != Outage.None) _outageEnd = RealMinutes;
        _outage = _chance.Int(0, 3) == 0 ? _chance.Pick(Enum.GetValues<Outage>()) : Outage.None;
        if (_outage != Outage.None) _outages++;
        FailingServer.Begin(_outage);
    }

    /// <summary>Without gems there is no other way on, and only a closed game gives back more than one.</summary>
    private void WaitForLives()
    {
        StayAway(hours: 2);
        Restart();
    }

    private void StayAway(double hours)
    {
        Note($"away for {hours:0.0} hours");
        _stage.Suspend(TimeSpan.FromHours(hours));
    }

    private void Play(double seconds)
    {
        Note($"playing in {WorldsController.instance?.currentWorld?.worldName}");
        var player = new ScriptedPlayer(Temperament.Careless, _chance.Int(0, int.MaxValue));
        for (var frame = 0; frame < seconds / Time.FrameLength; frame++)
        {
            player.Act();
            _stage.Step();
        }

        player.LetGo();
        _stage.Step();
    }

    private void MakeExcursion()
    {
        Note(Excursions.Begin(_chance));
        _stage.Run(2);
        _stage.RunUntilPlayable();
    }

    private void Crawl(double seconds)
    {
        _crawler.StartCrawl();
        for (var second = 0; second < seconds; second++)
        {
            _stage.Run(1);
            if (Scenes.Find<TextField>() is { IsFocused: true, Text: "" }) _stage.Type("Mira");

            // Further presses could hide a pause that no screen owns, since a restart of the scene ends it.
            if (Time.IsPaused && !ScriptedPlayer.IsScreenInTheWay) break;

            // An exception stops it, also one that only reports the outage.
            if (!_crawler.IsCrawling()) _crawler.StartCrawl();
        }

        _crawler.StopCrawl();
    }

    /// <summary>Whatever comes up under the second click, it must cost neither gems nor tickets.</summary>
    private void DoubleClick(int count)
    {
        for (var click = 0; click < count; click++)
        {
            _stage.Run(_chance.Float(0.5f, 1.5f));
            var buttons = ScriptedPlayer.ButtonsInReach
                .FindAll(button => !Array.Exists(SparedButtons, button.Object.Path.Contains));
            if (buttons.Count == 0) continue;

            var button = _chance.Pick(buttons);
            var (path, place) = (button.Object.Path, ButtonReach.PointOn(button)!.Value);
            Note(path);
            _presses++;
            _buttons.Add(path);

            var (first, pause) = (Balance(), _chance.Float(0.05f, 0.85f));
            _stage.Press(place);
            _stage.Run(pause);
            var second = Balance();
            _stage.Press(place);
            var after = Balance();

            // Who has bought something may want another, if he does not press as fast as for a double click.
            var isMeant = pause > 0.4f && second != first;
            if (after.Data != second.Data || isMeant) continue;

            var (spentGems, spentTickets) = (second.Gems - after.Gems, second.Tickets - after.Tickets);
            if (spentGems > 0 || spentTickets > 0)
                Report($"A second click on {path} cost {spentGems} gems and {spentTickets} tickets.");
        }

        static (DataManager? Data, int Gems, long Tickets) Balance() => DataManager.Instance is { } data
            ? (data, HeroPlay.Gems, data.Get<CurrencyData>().Skipits)
            : default;
    }

    /// <summary>The outage goes on, so that the game also has to start without its server.</summary>
    private void Restart()
    {
        Note("restart");
        var now = _stage.Clock.UtcNow;
        _secondsOfEarlierStarts = (GameMinutes * 60, RealMinutes * 60);
        _restarts++;
        _stage.CloseWindow();
        _stage = TestGame.Boot(Arrange, options.Seed + 1000 * _restarts, _folder.FullName, options.Profile);
        AddCrawler();
        _stage.RunUntilPlayable();

        void Arrange(Stage stage)
        {
            (_stage, stage.Clock.UtcNow, stage.StopsAtErrors) = (stage, now.AddMinutes(1), false);
            FailingServer.Begin(_outage);
        }
    }

    private void AddCrawler()
    {
        _crawler = Scenes.Kept.Add("Crawler").Add<UICrawler>();
        _crawler.excludeNames = [.. SparedButtons];
        _crawler.OnTouched += () =>
        {
            var record = _crawler.GetTouchReport()[^1];
            var path = record[..record.LastIndexOf(' ')];
            _presses++;
            _buttons.Add(path);
            Note(path);
        };
    }

    private void OnError(LogLine line)
    {
        var isAftermath = (RealMinutes - _outageEnd) * 60 <= ServerSetup.Table.Timeout + 1;
        if (!FailingServer.IsReport(line) || (_outage == Outage.None && !isAftermath)) Report($"{line}");
    }

    private void Report(string fault) => _faults.TryAdd(
        fault, $"in minute {RealMinutes:0.0}, outage {_outage}, after\n  {string.Join("\n  ", _lastDeeds)}\n{fault}");

    private void Note(string deed)
    {
        const int Kept = 8;

        if (options.Trace) Console.WriteLine($"{RealMinutes,6:0.00} {_outage,-14} {deed}");
        _lastDeeds.Enqueue(deed);
        if (_lastDeeds.Count > Kept) _lastDeeds.Dequeue();
    }
}
