/*
 * Turns a shortage of one currency into a short list of store packs and closes itself after a
 * purchase. Opening works out the missing amount from the wallet, has ChoosePacks pick the
 * products and deals them out to the authored cards. A completed purchase on any card starts
 * Celebrate, which swaps the offer for the success effect, waits, runs the caller's callback and
 * closes. The screen only sells: the price itself is not taken here.
 */
using HelperSystems.IapSystem.Configuration;

namespace Grimhold.Economy;

/// <summary>Says how much of a currency is missing, and offers the packs of the store that give it.</summary>
public sealed class CurrencyResupplyScreen : UIScreen<CurrencyResupplyScreenProps>, ICurrencyResupplyScreen
{
    private const float CelebrationSeconds = 1.25f;

    [Authored] public SceneObject[] _uiObjectsToHideAfterPurchase = [];
    [Authored] public List<ShopCard> _smallCards = [];
    [Authored] public Label _requiredText = null!;
    [Authored] public Color _requiredAmountColor = new(1, 0, 0, 1);

    /// <summary>Shown from a purchase until the screen closes.</summary>
    [Authored] public SceneObject? _purchaseSuccessfulVfx;

    /// <summary>Shown until a purchase.</summary>
    [Authored] public SceneObject? _coinsVfx;

    /// <summary>Shown in place of the cards when the store has no pack of the currency.</summary>
    [Authored] public SceneObject? _noPacksNote;

    [Authored] public Button[] _closeButtons = [];

    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    public override bool ShowBackground => false;

    /// <summary>The two smallest packs that give more than is missing, and the largest of all.</summary>
    internal static List<T> ChoosePacks<T>(IEnumerable<T> packs, Func<T, int> amountOf, long required)
    {
        List<T> sorted = [.. packs.OrderBy(amountOf)];
        // A pack that gives exactly the missing amount doesn't count as enough. With 50 missing,
        // packs of 10, 60, 100, 500 and 1000 leave four candidates and give 60, 100 and 1000.
        // Three candidates or fewer are all kept, in rising order. When none is enough, the
        // largest pack is offered alone, and an empty store gives an empty list.
        return sorted.FindAll(pack => amountOf(pack) > required) switch
        {
            [] => [.. sorted.TakeLast(1)],
            [var smallest, var next, _, .., var largest] => [smallest, next, largest],
            var few => few,
        };
    }

    protected override void OnCreated()
    {
        foreach (var button in _closeButtons) button.OnClick.Add(UI_Close);
        foreach (var card in _smallCards) card.OnPurchaseComplete += () => Celebrate().Forget();
    }

    protected override void OnOpening()
    {
        var type = Properties.CurrencyType;
        // The balance is read once per opening: a price of 100 with 30 in the wallet asks for 70.
        var required = Properties.Price - _dataManager.Get<CurrencyData>().GetAmount(type);
        _requiredText.Text = LocaHelper.GetText(
            "resupply_need_more",
            TextHelper.GetSprite(type) + required.OnScreen("N0").ColorString(_requiredAmountColor));

        // Undoes the ShowOffer(false) of a purchase, so the offer is visible again whenever the
        // screen opens.
        ShowOffer(true);
        SetUpCards(new RewardIdentifier(RewardType.Currency, type.ToString()), required);
        TimeManager.Pause(this);
    }

    /// <summary>
    /// Must pass the same object as the Pause call in OnOpening, since the pause is requested in
    /// this screen's name.
    /// </summary>
    protected override void OnClosed() => TimeManager.Unpause(this);

    private void SetUpCards(RewardIdentifier currency, long required)
    {
        var products = ConfigManager.Instance.Get<PurchaseConfiguration>().GetDeserialized()
            .GetFilteredByReward(1, currency);
        var packs = ChoosePacks(products, product => RewardOf(product).Amount, required);

        _noPacksNote?.SetActive(packs.Count == 0);
        foreach (var (index, card) in _smallCards.Index())
        {
            // Cards beyond the number of packs are hidden, and packs beyond the number of cards
            // are dropped from the end, the largest first.
            card.Object.SetActive(index < packs.Count);
            if (index < packs.Count) card.Initialize(packs[index], RewardOf(packs[index]), new(Placement.resupply));
        }

        // First throws on a product without a reward of this currency, so this relies on the
        // filter that built the product list.
        RewardData RewardOf(IAPProductConfig product) => product.GetRewards<CurrencyReward>(currency).First();
    }

    private async Task Celebrate()
    {
        ShowOffer(false);
        _uiManager.RequestUIInteractionBlock(this);
        // Waits in real time because the screen holds a pause on the TimeManager while it is open.
        await Wait.RealSeconds(CelebrationSeconds, LifeToken);
        _uiManager.RequestUIInteractionUnblock(this);

        Log.GuardEach(Properties.OnAnyOptionBought, this);
        UI_Close();
    }

    private void ShowOffer(bool isOnOffer)
    {
        foreach (var part in _uiObjectsToHideAfterPurchase) part.SetActive(isOnOffer);
        _coinsVfx?.SetActive(isOnOffer);
        _purchaseSuccessfulVfx?.SetActive(!isOnOffer);
    }
}
