namespace Grimhold.Gameplay;

/// <summary>A companion who walks with the hero for a while, and gives him a bonus meanwhile.</summary>
public sealed class Helper : SceneComponent, IWorldProgress
{
    private const float ArrivalRadius = 2;
    private const float SnapReach = 100;

    /// <summary>Metres a second: its speed grows between the two as it falls that many metres behind.</summary>
    [Authored] public MinMaxSlider speedRange = new(2, 9);

    /// <summary>The share of the remaining angle that it turns in a second.</summary>
    [Authored] public float rotSpeed = 10;

    /// <summary>Metres from the hero within which it fetches loot.</summary>
    [Authored] public float maxDistFromPlayerToLoot = 7;

    /// <summary>Metres from which it picks loot up.</summary>
    [Authored] public float lootCollectDistance = 1;

    /// <summary>Metres a second while it fetches.</summary>
    [Authored] public float speedOnLootCollect = 7;

    /// <summary>Raised when it pops up beside the hero, and just before it vanishes.</summary>
    [Authored] public readonly WiredEvent onPop = new();

    /// <summary>Null until the helpers controller has started it.</summary>
    public HelperData helperData { get; private set; } = null!;

    /// <summary>It is out, and its timer runs.</summary>
    public bool isActive { get; private set; }

    /// <summary>This run has the full duration, not the free share.</summary>
    public bool isFullCollected { get; private set; }

    public NavAgent navMeshAgent => field ??= Require<NavAgent>();

    public HelperTimer helperTimer => field ??= Require<HelperTimer>();

    private static HelpersDataContainer SaveData => HelpersController.SaveData;

    private HelperType Type => helperData.helperType;

    /// <summary>Resumes a saved run. During a mission that run waits.</summary>
    public void Init(HelperData data)
    {
        helperData = data;
        isFullCollected = SaveData.IsFullyCollected(Type);
        helperTimer.Init();
        SetActive(SaveData.IsActive(Type) && !GameModeController.isInMissionMode);
    }

    /// <summary>It has been recruited. Until the player has chosen for how long, its run has not begun.</summary>
    public void Activate() => HelpersCollectUI.instance.OnHelperActivated(this);

    public void OnTake(bool isFull)
    {
        isFullCollected = isFull;
        SaveData.SetFullyCollected(Type, isFull);
        helperTimer.ResetTimer();
        SetActive(true);
        if (isActive) HelpersController.CountRecruit(Type);
    }

    public void OnExtend() => OnTake(isFull: true);

    public void OnTimerComplete() => SetActive(false);

    public void ResetData()
    {
        if (helperData is null) return;

        SetActive(false);
        SaveData.SetFullyCollected(Type, false);
        SaveData.SetActive(Type, false);
    }

    public void PlaceNearPlayer()
    {
        var offset = Rng.Shared.InCircle() * ArrivalRadius;
        NavSurface.TryNearest(HeroExposure.Position + new Vector3(offset.X, 0, offset.Y), SnapReach, out var place);
        Transform.Position = place;
        navMeshAgent.Warp(place);
        onPop.Invoke();
    }

    private void SetActive(bool value)
    {
        if (value || !GameModeController.isInMissionMode) SaveData.SetActive(Type, value);
        if (!value && Object.IsActiveSelf) onPop.Invoke();

        isActive = value;
        Object.SetActive(value);
        if (value) helperTimer.EnableTimer();

        // A run that was over already has ended inside that call, and has raised its event.
        if (isActive != value) return;

        if (value) PlaceNearPlayer();
        HelpersController.instance.OnHelperActiveChange(Type, value);
    }
}
