namespace Grimhold.Store;

/// <summary>Puts a print on the hero's shirt while one particular skin is worn.</summary>
public sealed class PlayerSkinVisualModifier : SceneComponent
{
    public const string SummerParty = "summer_party_l";

    [Authored] public string skinKey = SummerParty;

    /// <summary>Bodies have no texture coordinates, so the print is a thin mesh that lies on the torso.</summary>
    [Authored] public Mesh? summerPartyTexture;

    protected override void OnEnabled()
    {
        ShopSkinsController.instance.onShopSkinSelected += Apply;
        Apply(ShopSkinsController.instance.currShopSkin);
    }

    protected override void OnDisabled() => ShopSkinsController.instance?.onShopSkinSelected -= Apply;

    private void Apply(ShopSkin? skin) =>
        Require<BodyRenderer>().Print = skin?.key == skinKey ? summerPartyTexture : null;
}
