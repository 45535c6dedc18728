namespace Grimhold.Store;

/// <summary>Dresses the hero in the selected skin. A hat takes the place of the skin's own headwear.</summary>
public sealed class PlayerSkinsController : SceneService<PlayerSkinsController>
{
    [Authored] public BodyRenderer skinnedMeshRenderer = null!;

    private Mesh? _hat;

    public void Wear(Mesh? hat)
    {
        _hat = hat;
        Dress(ShopSkinsController.instance?.currShopSkin);
    }

    /// <summary>Gives another body the hero's present look.</summary>
    public void DressAlike(BodyRenderer other)
    {
        var own = skinnedMeshRenderer;
        (other.Model, other.Outfit, other.Headwear, other.Print) = (own.Model, own.Outfit, own.Headwear, own.Print);
    }

    protected override void OnEnabled()
    {
        ShopSkinsController.instance.onShopSkinSelected += Dress;
        Dress(ShopSkinsController.instance.currShopSkin);
    }

    protected override void OnDisabled() => ShopSkinsController.instance?.onShopSkinSelected -= Dress;

    private void Dress(ShopSkin? skin)
    {
        if (skin?.mesh.Value is not var (model, outfit, headwear)) return;

        (skinnedMeshRenderer.Model, skinnedMeshRenderer.Outfit) = (model, outfit);
        skinnedMeshRenderer.Headwear = _hat ?? headwear;
    }
}
