namespace Grimhold.Publisher;

/// <summary>The store's confirmation dialog: the product, its price, and a note that nothing is charged.</summary>
public sealed class PurchaseBox : SdkWindow
{
    [Authored] public Label Product = null!;
    [Authored] public Label Price = null!;

    /// <summary>Holds both buttons, and is not interactable at first.</summary>
    [Authored] public Group Answers = null!;

    private bool _isBought;

    /// <summary>Returns whether the player chose to buy.</summary>
    public static async Task<bool> Ask(ProductReceivedInfo product)
    {
        var box = Open<PurchaseBox>();
        var key = TitleKey(product.ProductId);
        box.Product.Text = LocaHelper.HasKey(key) ? LocaHelper.GetText(key) : LocaHelper.GetText("product_other");
        box.Price.Text = product.PriceText;

        await Wait.While(() => box.IsAlive());
        return box._isBought;
    }

    /// <summary>The key of a product's name: the last word of its id, without the number of a pack.</summary>
    public static string TitleKey(string productId) =>
        "product_" + productId[(productId.LastIndexOf('.') + 1)..].TrimEnd("_0123456789".ToCharArray());

    public void Buy()
    {
        _isBought = true;
        Close();
    }

    protected override void OnStarted() => Run(TakeAnswers());

    /// <summary>Not at once, since a triple click on the offer must not answer.</summary>
    private IEnumerator<Wait> TakeAnswers()
    {
        yield return Wait.For(UIScreenBase.Reading());
        Answers.Interactable = true;
    }
}
