namespace Grimhold.Gameplay;

/// <summary>Knows the helper characters, and which of them walk with the hero now.</summary>
public sealed class HelpersController : SceneService<HelpersController>
{
    [Authored] public HelperData[] helperDatas = [];

    /// <summary>The share of the full duration that a helper stays for free.</summary>
    [Authored] public float freeTimePerc = 0.5f;

    public bool isCoinsActive;
    public bool isLootActive;
    public bool isSpeedActive;
    public bool isDamageActive;

    public event Action<HelperType, bool>? onHelperActiveChange;

    internal static HelpersDataContainer SaveData => DataManager.Instance.Get<HelpersDataContainer>();

    public HelperData GetHelperDataOfType(HelperType type)
    {
        foreach (var data in helperDatas)
        {
            if (data.helperType == type) return data;
        }

        throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such helper.");
    }

    public bool GetHelperActiveState(HelperType type) => FlagOf(type);

    public bool HasAnyInactive() => !(isCoinsActive && isLootActive && isSpeedActive && isDamageActive);

    /// <summary>Seconds of a free run.</summary>
    public int FreeDuration(HelperData data) => Mathf.RoundToInt(freeTimePerc * data.duration);

    /// <summary>Recruits one of those that are not out. When all are, nobody comes.</summary>
    public void ActivateRandomHelper()
    {
        var idle = Array.FindAll(helperDatas, static data => !data.helper.isActive);
        if (idle.Length > 0) Rng.Shared.Pick(idle).helper.Activate();
    }

    public HelperData GetDifferentRandomData(HelperData current) =>
        Rng.Looks.Pick(Array.FindAll(helperDatas, data => data.helperType != current.helperType));

    public void OnHelperActiveChange(HelperType type, bool value)
    {
        FlagOf(type) = value;
        onHelperActiveChange?.Invoke(type, value);
    }

    /// <summary>Counts a new run. One that only goes on after a restart is not counted again.</summary>
    internal static void CountRecruit(HelperType type)
    {
        GameEventController.instance.SendEvent(GameEvent.RecruitHelper, 1);
        GameEventController.instance.SendEvent(RecruitEventOf(type), 1);
    }

    protected override void OnStarted() => Run(InitHelpers());

    private static GameEvent RecruitEventOf(HelperType type) => type switch
    {
        HelperType.Coins => GameEvent.RecruitHelper_Coin,
        HelperType.Loot => GameEvent.RecruitHelper_Loot,
        HelperType.Speed => GameEvent.RecruitHelper_Speed,
        _ => GameEvent.RecruitHelper_Damage,
    };

    private ref bool FlagOf(HelperType type)
    {
        switch (type)
        {
            case HelperType.Coins: return ref isCoinsActive;
            case HelperType.Loot: return ref isLootActive;
            case HelperType.Speed: return ref isSpeedActive;
            default: return ref isDamageActive;
        }
    }

    private IEnumerator<Wait> InitHelpers()
    {
        yield return Wait.NextFrame();
        yield return Wait.Until(static () =>
            LevelController.IsInitialized && WorldsController.instance?.navigationController is { IsReady: true });

        foreach (var data in helperDatas) data.helper.Init(data);
    }
}
