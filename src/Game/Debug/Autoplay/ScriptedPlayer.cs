using Corvane.Utility.UICrawler;

namespace Grimhold.Debug;

/// <summary>
/// Plays the game by itself. He reads the scene to decide, but acts only with a finger on the screen, and has his own
/// random generator. Call <see cref="Act"/> before each frame.
/// </summary>
public sealed class ScriptedPlayer(Temperament temperament, int seed)
{
    private const int FramesPerStep = 4;
    private const double SecondsForFreeOption = 6;

    private readonly Rng _rng = new(seed);
    private readonly Thumb _thumb = new();
    private KnownWorld? _scene;
    private Planner _planner = null!;
    private Footwork _footwork = null!;
    private double _nextLook;
    private double _atScreenSince;
    private bool _isAtScreen;

    public Purpose Purpose { get; private set; }

    /// <summary>How many enemies were after him at his last look.</summary>
    public int Pursuers { get; private set; }

    /// <summary>The guide's goal at his last look.</summary>
    public WorldGoal Goal => _scene?.Guide.Step.Goal ?? WorldGoal.None;

    public bool IsInBossFight => _scene?.Opponent is not null;

    /// <summary>The room of the boss who is after him, if any.</summary>
    public Room? Battlefield =>
        _scene?.Opponent is { IsSpawning: false, IsRaged: true } && !PlayerHealth.instance.isDead
            ? _scene.Lair!.FindAbove<Room>()
            : null;

    /// <summary>The buttons that nothing covers.</summary>
    public static List<Button> ButtonsInReach =>
        Scenes.FindAll<Button>().FindAll(static button => ButtonReach.PointOn(button) is not null);

    private static World? PlayableWorld =>
        GameController.isOnLoading || !WorldsController.IsInitialized ? null : WorldsController.instance.currentWorld;

    public static bool IsScreenInTheWay => Thumb.FreeSpot is null;

    public void Act()
    {
        if (PlayableWorld is not { } world || (PlayerHealth.instance.isDead && !IsScreenInTheWay))
        {
            Purpose = Purpose.Waiting;
            _thumb.Lift();
            return;
        }

        if (_scene?.World != world && !TryEnter(world)) return;
        if (Time.Real.Seconds >= _nextLook) Look();
        if (!_isAtScreen && Time.Frame % FramesPerStep == 0) _thumb.Steer(_footwork.Choose());
    }

    /// <summary>Takes his finger off the screen.</summary>
    public void LetGo() => _thumb.Lift();

    private bool TryEnter(World world)
    {
        if (Scenes.Find<WorldGuide>() is not { Finder: { } finder } guide || guide.World != world) return false;

        _scene = new KnownWorld(world, finder);
        _planner = new Planner(_scene, new Shopper(_scene, temperament), temperament);
        _footwork = new Footwork(_scene, temperament, _rng);
        _nextLook = 0;
        return true;
    }

    private void Look()
    {
        var wasAtScreen = _isAtScreen;
        _isAtScreen = IsScreenInTheWay;
        if (!wasAtScreen) _atScreenSince = Time.Real.Seconds;

        var pause = (_isAtScreen ? temperament.Pondering : temperament.ReactionTime) * _rng.Float(0.7f, 1.3f);
        _nextLook = Time.Real.Seconds + pause;

        if (_isAtScreen && UpgradeUIController.instance.isActive) Purpose = Purpose.Shopping;

        if (!_isAtScreen) Plan(pause);
        else if (wasAtScreen) AnswerScreen();
        else _thumb.Lift();
    }

    private void Plan(float seconds)
    {
        _scene!.Look();
        if (HubVisit.WayBack(_scene.World) is { } button && ButtonReach.PointOn(button) is { } place) _thumb.Tap(place);
        var errand = _planner.Decide(seconds);
        Purpose = errand.Purpose;
        Pursuers = _scene.Enemies.Count(static enemie => enemie.IsRaged);
        _footwork.Plan(errand);
    }

    /// <summary>
    /// Presses where a lesson points. Otherwise he buys upgrades and takes what is free; then he takes the only way on, or
    /// closes the screen.
    /// </summary>
    private void AnswerScreen()
    {
        if (Scenes.Find<TutorialHandButton>() is { } hand)
        {
            _thumb.Tap(hand.rect.ScreenBox.Center);
            return;
        }

        var buttons = ButtonsInReach;
        var plain = buttons.FindAll(static button => !button.TryGet<PurchaseButton>(out _));
        var choice = buttons.Find(Shopper.Tempts) ?? buttons.Where(IsFree).MinBy(PerkLevel);
        if (choice is null && (ScrollToOffer() || (buttons.Count > 1 && IsFreeOptionComing()))) return;

        // A backdrop that takes presses anywhere is for when nothing else does.
        if (plain.Count > 1) plain.RemoveAll(static button => button.Rect.ScreenBox.Size.Y >= Screen.Height);
        choice ??= plain is [var only] ? only : null;
        if (choice is not null) _thumb.Tap(ButtonReach.PointOn(choice)!.Value);
        else if (buttons.Count > 1) Thumb.PressEscape();
    }

    /// <summary>Pulls at a list that has something for him beyond its window.</summary>
    private bool ScrollToOffer()
    {
        foreach (var button in Scenes.FindAll<Button>().Where(Shopper.Tempts))
        {
            if (button.FindAbove<ScrollView>() is not { } list) continue;

            var window = list.Viewport.ScreenBox;
            if (Pointers.HitsAt(window.Center) is not [var top, ..] || !top.Object.IsWithin(list.Object)) continue;

            var way = window.Center.Y - button.Rect.ScreenBox.Center.Y;
            _thumb.Pull(window.Center, Vector2.UnitY * Math.Clamp(way, -window.Height / 2, window.Height / 2));
            return true;
        }

        return false;
    }

    /// <summary>Chests and helpers show their free option last.</summary>
    private bool IsFreeOptionComing() =>
        Purpose != Purpose.Shopping && Time.Real.Seconds - _atScreenSince < SecondsForFreeOption;

    /// <summary>Of the perks on offer he takes the one that he has least of. Other buttons count as 0.</summary>
    private static int PerkLevel(Button button) =>
        button.FindAbove<RogueliteBuffView>()?.Perk is { } perk ? RogueliteUtils.Data.GetBuffLevel(perk) : 0;

    private static bool IsFree(Button button) => button.TryGet<FreePurchaseButton>(out _);
}
