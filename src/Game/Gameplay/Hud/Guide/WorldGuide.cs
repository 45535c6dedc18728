namespace Grimhold.Ui;

/// <summary>Asks a few times a second what the player should do next, and points an indicator there.</summary>
public sealed class WorldGuide : SceneComponent
{
    private const double SecondsBetweenLooks = 0.25;

    /// <summary>The pictures on the indicator, where it does not show a loot.</summary>
    [Authored] public Sprite ZoneIcon = null!, ExitIcon = null!, ButtonIcon = null!, FightIcon = null!;

    /// <summary>Raised after each update of the guide.</summary>
    [Authored] public readonly WiredEvent<WorldGuide> OnLooked = new();

    private UIIndicator _wayArrow = null!;
    private UIIndicator _bossArrow = null!;
    private double _nextLook;

    public World? World { get; private set; }

    /// <summary>The result of its last update; null before the first.</summary>
    public StepFinder? Finder { get; private set; }

    protected override void OnStarted()
    {
        _wayArrow = UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.Generic, Transform);
        _bossArrow = UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.BossAttack, Transform);
        Point(_wayArrow, null);
        Point(_bossArrow, null);
    }

    protected override void OnUpdate()
    {
        if (Time.Real.Seconds < _nextLook || !WorldsController.IsInitialized) return;
        if (WorldsController.instance.currentWorld is not { } world) return;

        _nextLook = Time.Real.Seconds + SecondsBetweenLooks;
        if (world != World) (World, Finder) = (world, new StepFinder(world));
        UIIndicatorsController.instance.Routes = Finder!.Routes;
        Finder.Look();
        Show(Finder.Step);

        // What a bench has to offer changes with every coin, and without a base the registry does not look by itself.
        UIIndicatorsController.instance.RefreshNotifs(instant: false);
        OnLooked.Invoke(this);
    }

    private void Show(GuideStep step)
    {
        _wayArrow.SetSprite(step switch
        {
            { Loot: { } loot } => LootController.instance.GetLootDataByType(loot).LootSprite,
            { Goal: WorldGoal.Exit } => ExitIcon,
            { Goal: WorldGoal.Button } => ButtonIcon,
            { Goal: WorldGoal.Turrets or WorldGoal.HoldOut } => FightIcon,
            _ => ZoneIcon,
        });
        Point(_wayArrow, step.Goal == WorldGoal.Boss ? null : step.Target);
        Point(_bossArrow, step.Goal == WorldGoal.Boss ? step.Target : null);
    }

    private static void Point(UIIndicator arrow, Transform? target)
    {
        if (target == arrow.targetTransform) return;

        arrow.targetTransform = target;
        arrow.SetActive(target is not null);
        arrow.Object.MoveToLast();
    }
}
