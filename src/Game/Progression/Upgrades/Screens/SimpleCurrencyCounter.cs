/*
 * Polls the balance of its currency in each late update and rewrites the label only when the
 * number differs from the one last shown, so Refresh may switch the currency at any time.
 */
namespace Grimhold.Progression;

/// <summary>What the player owns of one currency.</summary>
public sealed class SimpleCurrencyCounter : SceneComponent
{
    [Authored] public Label QuantityText = null!;
    [Authored] public Image Icon = null!;
    [Authored] public LootType Currency = LootType.Coin_1;

    /// <summary>
    /// No balance of zero or more equals -1, so the first late update writes the label even for 0.
    /// </summary>
    private BigInteger _shown = -1;

    public void Refresh(LootType currency) => (Currency, Icon.Sprite) = (currency, currency.Icon());

    protected override void OnWake() => Refresh(Currency);

    protected override void OnLateUpdate()
    {
        var balance = NewUpgradeController.GetCurrency(Currency);
        if (balance != _shown) QuantityText.Text = StringFormats.FormatBigInt(_shown = balance);
    }
}
