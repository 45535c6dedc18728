using Corvane.Utility.UICrawler;

namespace Grimhold.Debug;

/// <summary>
/// Plays the game by itself. He reads the scene to decide, but acts only with a finger on the screen, and draws his
/// whims from a generator of his own. Call <see cref="Act"/> before each frame.
/// </summary>
public sealed class ScriptedPlayer(Temperament temperament, int seed)
{
    private const int FramesPerStep = 4;

    private readonly Rng _rng = new(seed);
    private readonly Thumb _thumb = new();
    private Surroundings? _scene;
    private Planner _planner = null!;
    private Footwork _footwork = null!;
    private double _nextLook;
    private bool _isAtScreen;

    public Purpose Purpose { get; private set; }

    private static World? PlayableWorld =>
        GameController.isOnLoading || !WorldsController.IsInitialized ? null : WorldsController.instance.currentWorld;

    private static bool IsScreenInTheWay => Pointers.HitsAt(Thumb.Home) is not [var top, ..]
        || top.Object.FindAbove<BGRaycaster>() is null;

    public void Act()
    {
        if (PlayableWorld is not { } world || PlayerHealth.instance.isDead)
        {
            Purpose = Purpose.Waiting;
            _thumb.Lift();
            return;
        }

        if (_scene?.World != world) Enter(world);
        if (Time.Real.Seconds >= _nextLook) Look();
        if (!_isAtScreen && Time.Frame % FramesPerStep == 0) _thumb.Steer(_footwork.Choose());
    }

    /// <summary>Takes his finger off the screen.</summary>
    public void LetGo() => _thumb.Lift();

    private void Enter(World world)
    {
        _scene = new Surroundings(world);
        _planner = new Planner(_scene, new Shopper());
        _footwork = new Footwork(_scene, temperament, _rng);
        _nextLook = 0;
    }

    private void Look()
    {
        var wasAtScreen = _isAtScreen;
        _isAtScreen = IsScreenInTheWay;

        var pause = (_isAtScreen ? temperament.Pondering : temperament.ReactionTime) * _rng.Float(0.7f, 1.3f);
        _nextLook = Time.Real.Seconds + pause;

        if (!_isAtScreen) Plan(pause);
        else if (wasAtScreen) AnswerScreen();
        else _thumb.Lift();
    }

    private void Plan(float seconds)
    {
        _scene!.Look();
        var errand = _planner.Decide(seconds);
        Purpose = errand.Purpose;
        _footwork.Plan(errand);
    }

    /// <summary>Closes the screen, or takes the only way on that it offers.</summary>
    private void AnswerScreen()
    {
        var buttons = Scenes.FindAll<Button>().FindAll(static button => ButtonReach.PointOn(button) is not null);
        if (buttons is [var only]) _thumb.Tap(ButtonReach.PointOn(only)!.Value);
        else if (buttons.Count > 1) Thumb.PressEscape();
    }
}
