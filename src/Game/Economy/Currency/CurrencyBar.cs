using R3;

namespace Grimhold.Economy;

/// <summary>Shows the balance of one currency, and follows it at once.</summary>
public sealed class CurrencyBar : Element
{
    [Authored] public CurrencyType currencyType;
    [Authored] public Label? countTmp;

    /// <summary>The icon is <see cref="currencyImage"/>, and not a part of the text.</summary>
    [Authored] public bool useExplicitImage;

    [Authored] public Image? currencyImage;

    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private IDisposable? _changeHandle;

    protected override void OnStarted()
    {
        _changeHandle = _dataManager.Get<CurrencyData>().GetReactiveAmount(currencyType).Subscribe(Show);
        if (useExplicitImage)
            currencyImage?.Sprite = _rewardableContainer.GetSharedSprite(new(RewardType.Currency, $"{currencyType}"));
    }

    protected override void OnGone() => _changeHandle?.Dispose();

    private void Show(long amount) =>
        countTmp?.Text = useExplicitImage ? $"{amount}" : $"{TextHelper.GetSprite(currencyType)} {amount}";
}
