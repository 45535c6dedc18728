using System.Diagnostics;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>
/// The scripted player in the real game, and what he meets with there. An error in the log ends the play with an
/// exception, and so do getting stuck and a popup that opens by itself over another.
/// </summary>
public sealed class PlayThrough : IDisposable
{
    /// <summary>A player who opens no room for this many seconds is stuck.</summary>
    private const double Patience = 420;

    /// <summary>This many enemies chasing him at once count as a crowd.</summary>
    public const int Crowd = 20;

    private readonly (int Seed, Temperament Temperament, Profile Profile, int FirstWorld, int? Chain) _setUp;
    private readonly List<Leg> _legs = [];
    private readonly List<BossFight> _fights = [];
    private readonly HashSet<(int Level, string Room)> _opened = [];
    private readonly DirectoryInfo? _folder;
    private readonly QuestSteps? _questSteps;
    private readonly WeakReference _watchedLoot = new(null);
    private ScriptedPlayer _player = null!;
    private LimitedLivesSystemController _lives = null!;
    private (double Played, double Spent) _secondsInCrowds;

    /// <param name="firstWorld">From the second on, he starts with the bench that a player has by then.</param>
    /// <param name="restarts">The program is closed and started again at every step of a quest.</param>
    /// <param name="chain">After how many worlds a round ends, if not after the last.</param>
    public PlayThrough(
        int seed, Temperament temperament, Profile profile = Profile.Shipped, int firstWorld = 1, bool restarts = false,
        int? chain = null)
    {
        _setUp = (seed, temperament, profile, firstWorld, chain);
        if (restarts) (_folder, _questSteps) = (Directory.CreateTempSubdirectory("grimhold-play-"), new QuestSteps());

        Start(level: firstWorld > 1 ? firstWorld : null);
        FollowProgress();
    }

    public Stage Stage { get; private set; } = null!;

    public PopupWatch Popups { get; } = new();

    public IReadOnlyList<Leg> Legs => _legs;

    public IReadOnlyList<BossFight> Fights => _fights;

    /// <summary>How long he has been without a life, where lives are counted.</summary>
    public double SecondsWithoutLife { get; private set; }

    public int WorldsFinished => Current.World - _setUp.FirstWorld;

    public double Seconds { get; private set; }

    public int Restarts { get; private set; }

    /// <summary>How many times faster than real time the frames with a crowd were stepped.</summary>
    public double SpeedInCrowds => _secondsInCrowds.Played / _secondsInCrowds.Spent;

    /// <summary>What he is doing, and where.</summary>
    public string Situation =>
        $"{_player.Purpose} at {PlayerController.instance.Transform.Position:0.0} in "
        + $"{PlayerController.instance.roomChecker.currentRoom?.Object.Name}, with the goal {_player.Goal}";

    private Leg Current => _legs[^1];

    /// <summary>
    /// Plays on until the given minutes have been played in all, or the given number of worlds is finished.
    /// </summary>
    public void Play(double minutes, int worlds = int.MaxValue)
    {
        while (Seconds < minutes * 60)
        {
            Step();
            FollowProgress();
            if (WorldsFinished >= worlds) return;
            if (_questSteps?.HasMadeOne() == true) Restart();
            if (Current.Seconds > Patience) throw new TimeoutException(Predicament());
        }
    }

    public void Dispose()
    {
        Stage.Dispose();
        _folder?.Delete(recursive: true);
    }

    private void Start(int? level)
    {
        var seed = _setUp.Seed + 1000 * Restarts;
        Stage = TestGame.Boot(ShortenChain, seed, _folder?.FullName, _setUp.Profile, level);
        Stage.RunUntil(() => !GameController.isOnLoading);

        // He keeps to the story, and so does without the introduction that leads to the base.
        BaseTutorialSave.SetBaseButtonAsShown();
        if (level is { } world) UsualBench.Buy(Stage, world);
        _player = new ScriptedPlayer(_setUp.Temperament, seed);
        _lives = TestGame.Service<LimitedLivesSystemController>();

        var events = GameEventController.instance;
        events.Register(GameEvent.EnemyKill, (_, _) => Current.Kills++);
        events.Register(GameEvent.PlayerDeath, (_, _) => Current.Deaths++);
        events.Register(GameEvent.DamageReceived, (_, damage) => Current.Hurt(damage));
        RogueliteData.OnLevelUpComplete += _ => Current.Perks++;
        NewUpgradeController.OnUpgradeChanged += _ => Current.Purchases++;
    }

    private void ShortenChain(Stage stage)
    {
        var limit = TestGame.Setting<LevelsLimitConfig>();
        if (_setUp.Chain is { } worlds) (limit.hasLimit, limit.levelsAvailableCount) = (true, worlds);
    }

    private void Restart()
    {
        Stage.CloseWindow();
        Stage.Dispose();
        Restarts++;
        Start(level: null);
    }

    private void Step()
    {
        _player.Act();

        var began = Stopwatch.GetTimestamp();
        Stage.Step();
        var spent = Stopwatch.GetElapsedTime(began);

        Popups.Look();
        Current.CountFrame(_player, spent.TotalMilliseconds);
        Seconds += Time.FrameLength;
        if (!GameController.isOnLoading) CountHardships();
        if (_player.Pursuers < Crowd) return;

        _secondsInCrowds.Played += Time.FrameLength;
        _secondsInCrowds.Spent += spent.TotalSeconds;
    }

    private void CountHardships()
    {
        if (_lives.IsActiveForCurrentMode() && _lives.GetTotalLivesForActiveMode() == 0)
            SecondsWithoutLife += Time.FrameLength;

        if (_player.Battlefield?.Object.Name is not { } room) return;

        var world = Current.World;
        var fight = _fights.Find(fight => (fight.World, fight.Room) == (world, room));
        if (fight is null) _fights.Add(fight = new BossFight(world, room));
        fight.CountFrame();
    }

    private string Predicament() =>
        $"Stuck since '{Current.Room}' of world {Current.World}: {Situation}. In reach are "
        + string.Join(", ", ScriptedPlayer.ButtonsInReach.Select(button => button.Object.Path));

    /// <summary>Begins a leg for each room that has opened.</summary>
    private void FollowProgress()
    {
        if (GameController.isOnLoading || WorldsController.instance?.currentWorld is not { } world) return;
        if (GameModeController.isInBaseMode) return;

        if (_watchedLoot.Target != LootController.instance)
        {
            _watchedLoot.Target = LootController.instance;
            LootController.instance.onLootDropedCollected += (type, amount) => Current.Gain(type, amount);
        }

        // The level is counted on while the finished world still stands.
        var level = LevelController.instance.totalLvl;
        if (world.worldName != $"World_{level}") return;

        foreach (var room in world.rooms.roomsArray)
        {
            if (room.IsOpen && _opened.Add((level, room.Object.Name))) _legs.Add(new Leg(level, room.Object.Name));
        }
    }
}
