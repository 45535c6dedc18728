namespace Grimhold.Ui;

/// <summary>Writes the store's price of a product into a label, once, and then removes itself.</summary>
public sealed class PriceLabel : SceneComponent
{
    [Authored] public Label label = null!;
    [Authored] public string productId = "";

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    protected override void OnStarted() => label.Text = "";

    protected override void OnUpdate()
    {
        label.Text = _iapPurchaseManager.GetProductPriceText(productId);
        Object.Remove(this);
    }
}
