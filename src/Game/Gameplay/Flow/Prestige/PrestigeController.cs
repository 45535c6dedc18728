namespace Grimhold.Gameplay;

/// <summary>The rounds through the chain of worlds. The last world pays gems and opens a harder round.</summary>
public sealed class PrestigeController : SceneComponent
{
    private const int FlyingGems = 50;

    /// <summary>Real seconds after which play goes on, whatever has become of the flying gems.</summary>
    private const float LongestFlight = 3;

    private static PrestigeController? _instance;

    /// <summary>One row for each round, in order. The last row applies to all later rounds.</summary>
    [Authored] public PrestiegeData[] prestiegeDatas = [new()];

    /// <summary>The damage from which the weapon table works out its prestige damage.</summary>
    [Authored] public BigInt prestigeBaseDPS = new(1);

    private Action? onPrestiegeAction;

    /// <summary>Raised as soon as the reward is granted.</summary>
    public event Action? OnPrestigeTriggered;

    /// <summary>The controller of this scene. It can be used before it has woken.</summary>
    public static PrestigeController instance
    {
        get
        {
            if (_instance.IsAlive()) return _instance;

            _instance = null;
            Scenes.Find<PrestigeController>()?.Init();
            return _instance!;
        }
    }

    /// <summary>The round that the player is in, from 1.</summary>
    public int currPrestiegeLvl { get; private set; }

    /// <summary>The row that this scene's world was built for. It stays when the level rises.</summary>
    public PrestiegeData currPrestiegeData { get; private set; } = null!;

    /// <summary>The reward has been taken in this scene.</summary>
    public bool prestieged { get; private set; }

    private static ProgressData Progress => DataManager.Instance.Get<ProgressData>();

    public static bool IsPrestigePlacement() =>
        LevelController.instance.worldNum >= LevelController.instance.worldsCount;

    public PrestiegeData CurrentPrestiegeData() => RowOf(currPrestiegeLvl);

    public PrestiegeData NextPrestiegeData() => RowOf(currPrestiegeLvl + 1);

    /// <summary>Calls back at once, or, at the end of a round, when the player has taken his reward.</summary>
    public void ProcessPrestige(Action? onPrestigeAction)
    {
        // The program may have ended between the reward and the finish: then this world has paid already.
        if (!IsPrestigePlacement() || Progress.PrestigePaidAtLevel == LevelController.instance.totalLvl)
        {
            onPrestigeAction?.Invoke();
            return;
        }

        onPrestiegeAction = onPrestigeAction;
        PrestiegeUIController.instance.EnableMenu(CurrentPrestiegeData(), NextPrestiegeData());
    }

    /// <summary>Takes the reward for the round just completed.</summary>
    public void OnPrestiege()
    {
        if (prestieged) return;

        prestieged = true;
        PrestiegeUIController.instance.DisableMenu();
        var completed = CurrentPrestiegeData();
        var placement = new AnalyticsPlacement(Placement.prestige, "Prestige_" + completed.modeName);
        PlayerLootCollector.instance.lootContainer.AddLoot(LootType.Gem_1, completed.crystalsRewardAmount, placement);
        Progress.PrestigePaidAtLevel = LevelController.instance.totalLvl;
        currPrestiegeLvl++;
        SaveLvl();
        DataManager.Instance.SaveNextFrame();
        Log.GuardEach(OnPrestigeTriggered, this);
        Run(FlyGemsAndGoOn());
    }

    /// <summary>For the cheat menu.</summary>
    public void SetPrestigeLevelCM(int value)
    {
        currPrestiegeLvl = value;
        SaveLvl();
    }

    public void SaveLvl() => Progress.PrestigeLevel = currPrestiegeLvl;

    protected override void OnWake()
    {
        if (_instance != this) Init();
    }

    private void Init()
    {
        _instance = this;
        currPrestiegeLvl = Progress.PrestigeLevel;
        currPrestiegeData = CurrentPrestiegeData();
    }

    private PrestiegeData RowOf(int level) => prestiegeDatas[Math.Clamp(level - 1, 0, prestiegeDatas.Length - 1)];

    private IEnumerator<Wait> FlyGemsAndGoOn()
    {
        var flights = UILootDropController.instance.IfAlive();
        var haveLanded = flights is null;
        var limit = Time.Real.Seconds + LongestFlight;

        // The world is won but not yet left: the player must not walk off, or reset it, in between.
        Input.Block(this);
        flights?.DropLoot(LootType.Gem_1, FlyingGems, () => haveLanded = true, hasDropCountLimit: true);
        yield return Wait.Until(() => haveLanded || Time.Real.Seconds >= limit);

        Input.Unblock(this);
        onPrestiegeAction?.Invoke();
    }
}
