namespace Grimhold.Gameplay;

/// <summary>The signs and the button over a pallet. If it has a price in gems, the button opens a popup.</summary>
public sealed class PalleteUI : SceneComponent
{
    /// <summary>The amount as it is shown from afar, and from near.</summary>
    [Authored] public Label closedPalletAmountText = null!, openPalletAmountText = null!;

    [Authored] public PurchaseButtonRewardedVideo rvButton = null!;
    [Authored] public Button getButton = null!;
    [Authored] public Pallet pallet = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    private static GemsRVConfig Config => ConfigManager.Instance.Get<GemsRVConfig>();

    public void Init()
    {
        openPalletAmountText.Sprites = LootSpriteAssetsController.instance.GetSpriteAssetByLootType(pallet.Kind) ?? [];
        closedPalletAmountText.Text = openPalletAmountText.Text =
            $"+{StringFormats.FormatBigInt(pallet.GetLootAmount())}";

        var takesGems = Config.LootPaletteGemsPrice >= 1;
        rvButton.Object.SetActive(!takesGems && !Config.UsePalletArea);
        getButton.Object.SetActive(takesGems && !Config.UsePalletArea);
        rvButton.OnPurchaseComplete += OnClaim;
        getButton.OnClick.Add(OpenPopup);
    }

    public void OpenPopup()
    {
        if (pallet.IsOffered) _uiManager.Open<ILootPalletScreen>(new LootPalletScreenProperties(pallet));
    }

    public void OnClaim()
    {
        if (pallet.IsOffered) pallet.DropLootWithRewarded(rvButton.LastPurchaseType);
    }
}
