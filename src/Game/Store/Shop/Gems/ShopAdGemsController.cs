using Meta.DaisyChain.Data;

namespace Grimhold.Store;

/// <summary>
/// The ladder of free gems, claimed step by step. It begins again every day or, as a daisy chain, after its own period.
/// </summary>
public sealed class ShopAdGemsController : SceneService<ShopAdGemsController>
{
    private const string CountKey = "ShopAdGemsCollectsCount";
    private const int PlainSteps = 4;

    [Inject] private readonly ITimeProvider _timeProvider = null!;

    private DateTimeOffset _nextDaisyResetDateTime;

    /// <summary>The step whose video has begun, and whether its period has ended meanwhile.</summary>
    private (int Step, bool IsPast)? _claim;

    public event Action? onChanged;

    /// <summary>Steps claimed in the current period.</summary>
    public int currCollectsCount { get; private set; }

    public bool soldOut => currCollectsCount >= StepCount;

    /// <summary>A player without ads gets one fixed amount in place of the ladder, if one is configured.</summary>
    public bool IsFixed => FixedGems >= 1 && ZentarKit.IsPremium();

    public int StepCount => IsFixed ? 1 : Daisy.IsEnabled ? Daisy.GemAmounts.Length : PlainSteps;

    public TimeSpan TimeToReset =>
        Daisy.IsEnabled ? _nextDaisyResetDateTime - _timeProvider.Instant : ShopDay.instance.TimeLeft;

    private int FixedGems => GemsConfig.RegularFreeGems;

    private DaisyChainConfig Daisy => field ??= ConfigManager.Instance.Get<DaisyChainConfig>();

    private GemsRVConfig GemsConfig => field ??= ConfigManager.Instance.Get<GemsRVConfig>();

    private static DaisyChainDataContainer Chain => DataManager.Instance.Get<DaisyChainDataContainer>();

    /// <summary>What claiming a step gives.</summary>
    public ulong GetGemsAmount(int index)
    {
        if (FixedGems >= 1) return (ulong)FixedGems;
        if (!Daisy.IsEnabled) return RemoteConfigLoader.ShopFreeGemsConfig.GetFreeGems(index);

        return ulong.CreateSaturating(Daisy.GemAmounts[Math.Min(index, Daisy.GemAmounts.Length - 1)]);
    }

    public void BeginClaim() => _claim = (currCollectsCount, IsPast: false);

    /// <summary>Pays the step that was shown when its video began.</summary>
    public void Collect()
    {
        if (soldOut) return;

        var (step, isPast) = _claim ?? (currCollectsCount, false);
        _claim = null;
        var gems = GetGemsAmount(step);
        PlayerLootCollector.instance.lootContainer
            .AddLoot(LootType.Gem_1, gems, new(Placement.rv, AdsPlaces.shopFreeGems));
        ShopGemsButtonsController.instance.CollectEffect(int.CreateSaturating(gems));
        if (!isPast) SetCount(currCollectsCount + 1);
    }

    /// <summary>A new day has begun.</summary>
    public void OnReset()
    {
        if (!Daisy.IsEnabled) BeginPeriod();
    }

    protected override void OnStarted()
    {
        currCollectsCount = (int)PlayerPrefsHelper.GetCountDirect(CountKey);
        if (Daisy.IsEnabled) _nextDaisyResetDateTime = Chain.GetResetDateTime(_timeProvider);
    }

    protected override void OnUpdate()
    {
        if (!Daisy.IsEnabled) return;

        // A date that was ahead may be put right while the game runs.
        var left = TimeToReset;
        if (left >= TimeSpan.Zero && !WrongDate.Explains(left, Daisy.Period)) return;

        _nextDaisyResetDateTime = Chain.GetNextResetDateTime(_timeProvider);
        if (left < TimeSpan.Zero) BeginPeriod();
    }

    private void BeginPeriod()
    {
        if (_claim is (var step, _)) _claim = (step, IsPast: true);
        SetCount(0);
    }

    private void SetCount(int count)
    {
        Prefs.SetInt(CountKey, currCollectsCount = count);
        onChanged?.Invoke();
    }
}
