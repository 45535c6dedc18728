/*
 * Copies the invaded base's score into a label at the start, then counts it down from loot events
 * instead of reading the score again. OnStarted fills both labels and subscribes to the loot
 * container; UpdateData lowers the cached count and flashes the label until OnGone unsubscribes. A
 * second component sets the loot pallet's visibility once, from the config.
 */
namespace Grimhold.Base;

/// <summary>The sign of an invaded base: its name, and its brain power, which ticks down with each orb.</summary>
public sealed class BaseInvasionInfo : SceneComponent
{
    private static readonly Color Alarm = new(1, 0, 0);

    [Authored] public Label _playerNameLabel = null!;
    [Authored] public Label _brainPowerLabel = null!;

    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly BaseInvasionHandler _invasion = null!;

    private LootDataContainer? _lootData;
    private Tween? _flash;
    /// <summary>
    /// Read once, before the first flash, so that a flash cut short can't make the alarm red the
    /// resting colour.
    /// </summary>
    private Color _txtColInit;
    private int _cachedVal;

    protected override void OnStarted()
    {
        if (_invasion.Current?.UserBase is not { } target) return;

        (_txtColInit, _cachedVal) = (_brainPowerLabel.Color, target.PlayerScore);
        _playerNameLabel.SetPlain(target.PlayerBaseName + " ");
        ShowBrainPower();

        _lootData = _dataManager.Get<LootDataContainer>();
        _lootData.OnLootValueIncreased += UpdateData;
    }

    /// <summary>
    /// The container is null if OnStarted found no base, and then there is nothing to unsubscribe.
    /// </summary>
    protected override void OnGone() => _lootData?.OnLootValueIncreased -= UpdateData;

    private void UpdateData(string dataId, LootType lootType, BigInteger amount)
    {
        if (lootType != LootType.BrainOrb) return;

        // One event takes off one, whatever its amount, and the count stops at zero.
        _cachedVal = Math.Max(_cachedVal - 1, 0);
        ShowBrainPower();

        _flash?.Stop();
        (_brainPowerLabel.Color, _brainPowerLabel.Transform.LocalScale) = (Alarm, new Vector3(1.05f));
        _flash = _brainPowerLabel.Transform.TweenScale(1, 0.15f).SetDelay(0.01f).InRealTime()
            .OnComplete(() => _brainPowerLabel.Color = _txtColInit);
    }

    private void ShowBrainPower() => _brainPowerLabel.Text = $"{BaseInfoUI.BrainOrbTag}{_cachedVal} ";
}

/// <summary>Shows the loot pallet of an invaded base if the settings ask for it.</summary>
public sealed class BaseLootPallet : SceneComponent
{
    [Authored] public SceneObject container = null!;

    protected override void OnStarted() => container.SetActive(BaseDefence.Config.LootPalletEnabled);
}
