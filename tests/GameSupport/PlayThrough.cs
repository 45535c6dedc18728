using System.Diagnostics;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>
/// The scripted player in the real game, from an empty save, and what he meets with there. An error in the log ends
/// the play with an exception, and so does getting stuck.
/// </summary>
public sealed class PlayThrough : IDisposable
{
    /// <summary>Whoever opens no room for so many seconds is stuck.</summary>
    private const double Patience = 360;

    /// <summary>So many enemies after him at once are a crowd.</summary>
    public const int Crowd = 20;

    private readonly ScriptedPlayer _player;
    private readonly List<Leg> _legs = [];
    private (int Level, int OpenRooms) _progress;
    private (double Played, double Spent) _secondsInCrowds;

    public PlayThrough(int seed, Temperament temperament, Profile profile = Profile.Shipped)
    {
        Stage = TestGame.Boot(seed: seed, profile: profile);
        Stage.RunUntil(() => !GameController.isOnLoading);
        _player = new ScriptedPlayer(temperament, seed);

        var events = GameEventController.instance;
        events.Register(GameEvent.EnemyKill, (_, _) => Current.Kills++);
        events.Register(GameEvent.PlayerDeath, (_, _) => Current.Deaths++);
        events.Register(GameEvent.DamageReceived, (_, damage) => Current.Hurt(damage));
        NewUpgradeController.OnUpgradeChanged += _ => Current.Purchases++;
        FollowProgress();
    }

    public Stage Stage { get; }

    public IReadOnlyList<Leg> Legs => _legs;

    public int WorldsFinished => _progress.Level - 1;

    public double Seconds { get; private set; }

    /// <summary>How many times faster than real time the frames with a crowd were stepped.</summary>
    public double SpeedInCrowds => _secondsInCrowds.Played / _secondsInCrowds.Spent;

    private Leg Current => _legs[^1];

    /// <summary>Plays on until so many minutes have been played in all, or so many worlds finished.</summary>
    public void Play(double minutes, int worlds = int.MaxValue)
    {
        while (Seconds < minutes * 60)
        {
            Step();
            FollowProgress();
            if (WorldsFinished >= worlds) return;
            if (Current.Seconds > Patience) throw new TimeoutException(Predicament());
        }
    }

    public void Dispose() => Stage.Dispose();

    private void Step()
    {
        _player.Act();

        var began = Stopwatch.GetTimestamp();
        Stage.Step();
        var spent = Stopwatch.GetElapsedTime(began);

        Current.CountFrame(_player, spent.TotalMilliseconds);
        Seconds += Time.FrameLength;
        if (_player.Pursuers < Crowd) return;

        _secondsInCrowds.Played += Time.FrameLength;
        _secondsInCrowds.Spent += spent.TotalSeconds;
    }

    private void FollowProgress()
    {
        if (GameController.isOnLoading || WorldsController.instance?.currentWorld is not { } world) return;
        if (GameModeController.isInBaseMode) return;

        var rooms = world.rooms.roomsArray;
        var progress = (Level: LevelController.instance.totalLvl, OpenRooms: rooms.Count(static room => room.IsOpen));

        // The level is counted on while the finished world still stands.
        if (progress == _progress || (progress.Level != _progress.Level && progress.OpenRooms == rooms.Length)) return;

        if (progress.Level != _progress.Level)
            LootController.instance.onLootDropedCollected += (type, amount) => Current.Gain(type, amount);

        _progress = progress;
        _legs.Add(new Leg(progress.Level, rooms.Last(static room => room.IsOpen).Object.Name));
    }

    private string Predicament() =>
        $"Stuck since '{Current.Room}' of world {Current.World} opened: {_player.Purpose} at "
        + $"{PlayerController.instance.Transform.Position:0.0} "
        + $"in {PlayerController.instance.roomChecker.currentRoom}.";
}
