namespace Grimhold.Ui;

/// <summary>Writes the store's price of a product into a label, once, and then takes itself away.</summary>
public sealed class PriceLabel : SceneComponent
{
    [Authored] public Label label = null!;
    [Authored] public string productId = "";

    protected override void OnStarted() => label.Text = "";

    protected override void OnUpdate()
    {
        label.Text = IapPurchaseManager.instance.GetProductPriceText(productId);
        Object.Remove(this);
    }
}
