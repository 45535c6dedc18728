/*
 * Lets the player pick a farm and spend its currency on one or five random upgrade levels. Opening
 * fills the buttons and selects farm 0. A selection hands the farm's upgrade group to the group
 * view, with OnGroupRefreshed as the callback that updates the prices and the currency row. A
 * purchase pays, draws, saves and then selects the same farm again to show the new levels.
 * _currentIndex ties these steps together and indexes Farms, whose order CurrencyButtons must
 * share.
 */
namespace Grimhold.Base;

/// <summary>The screen of the upgrades that are drawn at random.</summary>
public interface INewUpgradeRandomPopup : IScreen;

/// <summary>Sells one or five random levels of a farm's upgrades, for what that farm makes.</summary>
public sealed class NewUpgradeRandomPopup : UIScreen, INewUpgradeRandomPopup
{
    [Authored] public NewUpgradeGroupView UpgradeGroupView = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<RandomUpgradeCurrencyButton> CurrencyButtons = [];

    [Authored] public RandomUpgradePurchaseButton SpendOneButton = null!, SpendFiveButton = null!;
    [Authored] public NewUpgradeListDisplayer NewUpgradeListDisplayer = null!;
    [Authored] public SceneObject ScrollView = null!;

    private int _currentIndex;

    private static List<FarmGroupConfig> Farms => NewUpgradeController.Instance.FarmConfigs;

    public void Hide() => UI_Close();

    public void SetupButtons()
    {
        CurrencyButtons.Fill([.. Farms.Index()], (button, farm) =>
            button.Init(farm.Index, farm.Item.ResultIcon, OnCurrencyClicked));
        SpendOneButton.Init(1, OnPurchaseClicked);
        SpendFiveButton.Init(5, OnPurchaseClicked);
    }

    public void OnGroupRefreshed()
    {
        UpgradeGroupView.CreateNeededCurrencies(Farms.ConvertAll(farm => farm.Currency));
        SpendOneButton.Refresh(Farms[_currentIndex]);
        SpendFiveButton.Refresh(Farms[_currentIndex]);
        // Needs SetupButtons to have run, since it creates one button for each farm at the same
        // index.
        for (var i = 0; i < Farms.Count; i++) CurrencyButtons[i].Refresh(_currentIndex, Farms[i].CanRandomUpgrade(1));
    }

    public void OnCurrencyClicked(int index)
    {
        // A purchase selects the current index again, and this check keeps it from restarting the
        // scroll view.
        if (index != _currentIndex) ScrollView.Restart();

        _currentIndex = index;
        UpgradeGroupView.Init(Farms[index].UpgradeConfig, OnGroupRefreshed);
        UpgradeGroupView.Refresh();
    }

    public void OnPurchaseClicked(int amount, BigInteger price)
    {
        var farm = Farms[_currentIndex];
        // The price is the one that the button worked out at its last refresh, so the balance is
        // compared with it again before paying.
        if (NewUpgradeController.GetCurrency(farm.Currency) < price) return;

        NewUpgradeController.SpendCurrency(farm.Currency, price, new(Placement.upgrade, farm.UpgradeConfig.Name));
        var gained = Draw(farm.UpgradeConfig, amount);
        DataManager.Instance.SaveNextFrame(localOnly: true);
        if (gained.Count == 0) return;

        NewUpgradeListDisplayer.Show(gained);
        OnCurrencyClicked(_currentIndex);
    }

    protected override void OnOpening()
    {
        InterstitialController.instance?.RegisteredPopup = true;
        SetupButtons();
        OnCurrencyClicked(0);
        // Has no effect while the delay of an earlier Show is still running.
        NewUpgradeListDisplayer.Hide();
    }

    protected override void OnClosing() => InterstitialController.instance?.RegisteredPopup = false;

    /// <summary>An upgrade can be drawn again and again, until it is at its limit.</summary>
    private static List<NewUpgradeConfig> Draw(NewUpgradeGroupConfig group, int amount)
    {
        var gained = new List<NewUpgradeConfig>();
        // The candidates are looked up again for each draw, because the last one may have brought
        // an upgrade to its limit. An empty array doesn't match the pattern and ends the loop:
        // with amount 5 and a single upgrade two levels short of its limit, the result is that
        // upgrade twice.
        while (gained.Count < amount && Array.FindAll(group.SubsAt(0), sub => !sub.IsMaxed) is [_, ..] candidates)
        {
            var config = Rng.Shared.Pick(candidates).Config;
            // The level rises before the event, so that listeners read the new one.
            config.CurrentLevel++;
            NewUpgradeController.Instance.TriggerOnUpgradeChanged(config);
            gained.Add(config);
        }

        return gained;
    }
}
