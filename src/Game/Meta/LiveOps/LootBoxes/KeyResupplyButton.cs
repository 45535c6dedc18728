namespace Grimhold.Meta;

/// <summary>Offers the store's packs of a key, as if the player were one short.</summary>
public sealed class KeyResupplyButton : SceneComponent
{
    [Authored] public CurrencyType currencyType;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly DataManager _dataManager = null!;

    public void Open()
    {
        var oneMore = int.CreateSaturating(_dataManager.Get<CurrencyData>().GetAmount(currencyType) + 1L);
        _uiManager.TryOpen<ICurrencyResupplyScreen>(
            new CurrencyResupplyScreenProps(currencyType, oneMore, new(Placement.shop)));
    }
}
