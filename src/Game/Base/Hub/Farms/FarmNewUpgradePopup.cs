/*
 * Shows one farm's stock and upgrades, and pays the stock out. Opening hides the menu, and Show
 * then supplies the farm and the event to raise on closing. While the screen stays open, each
 * update redraws the amount, or closes the screen if no farm was given.
 */
namespace Grimhold.Base;

/// <summary>The screen of a farm.</summary>
public interface IFarmNewUpgradePopup : IScreen
{
    /// <param name="onClose">Raised when the screen closes.</param>
    void Show(FarmGroupConfig? farmConfig, WiredEvent? onClose);
}

/// <summary>Hands out what a farm has made, and sells its income and capacity.</summary>
public sealed class FarmNewUpgradePopup : UIScreen, IFarmNewUpgradePopup
{
    [Authored] public NewUpgradeGroupView UpgradeGroupView = null!;

    /// <summary>The visible content, hidden until there is a farm to show.</summary>
    [Authored] public SceneObject Menu = null!;

    [Authored] public Label CollectAmount = null!;
    [Authored] public Image Slider = null!;
    [Authored] public Image CurrencyIcon = null!;
    [Authored] public Button CollectButton = null!;
    [Authored] public Effect? CollectEffect;

    private FarmGroupConfig? _farm;
    private WiredEvent? _onClose;
    /// <summary>
    /// The pair drawn last. Show sets it to -1 and -1, so that the next update draws even if the
    /// new farm's numbers equal the old ones.
    /// </summary>
    private (BigInteger Amount, BigInteger Capacity) _shown;

    public void Show(FarmGroupConfig? farmConfig, WiredEvent? onClose)
    {
        if (farmConfig is null) return;

        (_farm, _onClose, _shown) = (farmConfig, onClose, (-1, -1));
        Menu.SetActive(true);
        // The amount is income times hours since the last collection. Without this restart, the
        // first income bought would also be paid for the hours before it.
        if (FarmController.GetFarmIncome(farmConfig.FarmConfig) == 0)
            FarmController.ResetLastCollect(farmConfig.FarmConfig);

        UpgradeGroupView.Init(farmConfig.FarmConfig, ShowCurrencies);
        UpgradeGroupView.Refresh();
        CurrencyIcon.Sprite = farmConfig.ResultIcon;
    }

    public void OnCollectClicked()
    {
        // Stopping at zero also keeps Collect from dividing zero by an income of zero.
        if (_farm is not { } farm || FarmController.GetFarmAmount(farm.FarmConfig) <= 0) return;

        FlyingLoot.Grant(farm.Currency, FarmController.Collect(farm.FarmConfig), new AnalyticsPlacement(Placement.farm));
        DataManager.Instance.SaveNextFrame(localOnly: true);
        UpgradeGroupView.Refresh();
        UIIndicatorsController.instance?.AskForRefresh(instant: true);
        CollectEffect?.Play();
        Sound.Play(SoundKeys.Reward);
    }

    public void Hide() => UI_Close();

    protected override void OnOpening() => Menu.SetActive(false);

    /// <summary>Without a farm there is no close button, so the screen closes itself.</summary>
    protected override void OnUpdate()
    {
        if (!IsStaying) return;

        if (_farm is { } farm) ShowAmount(farm.FarmConfig);
        else Hide();
    }

    protected override void OnClosing()
    {
        // Taken out before the fields are cleared, so that a handler which calls Show again does
        // not have its new farm wiped.
        var onClose = _onClose;
        (_farm, _onClose) = (null, null);
        onClose?.Invoke();
    }

    private void ShowCurrencies()
    {
        if (_farm is { } farm) UpgradeGroupView.CreateNeededCurrencies([farm.Currency]);
    }

    private void ShowAmount(NewUpgradeGroupConfig group)
    {
        var (amount, capacity) = (FarmController.GetFarmAmount(group), FarmController.GetFarmCapacity(group));
        if ((amount, capacity) == _shown) return;

        _shown = (amount, capacity);
        CollectAmount.Text = $"{StringFormats.FormatBigInt(amount)} / {StringFormats.FormatBigInt(capacity)}";
        // Whole-number division would give 0 until the farm is full, so it counts in thousandths:
        // 1 of 3 gives 333, then 0.333.
        Slider.Fill = capacity > 0 ? (float)(amount * 1000 / capacity) / 1000 : 0;
        CollectButton.Interactable = amount > 0;
    }
}
