namespace Grimhold.Progression;

/// <summary>The face of a price's button, which is grey while the player is short.</summary>
public sealed class GearPriceFace : SceneComponent
{
    [Authored] public Image Face = null!;
    [Authored] public Sprite? AffordableSprite, TooDearSprite;

    public void Show(LootType currency, BigInteger price) =>
        Face.Sprite = ChestsManager.GetCurrency(currency) >= price ? AffordableSprite : TooDearSprite;
}
