/*
 * Writes one loot type's sprites and formatted amount into a row; the level pack card calls
 * SetData for each of its loots.
 */
namespace Grimhold.Store;

/// <summary>One pile of loot in a pack.</summary>
public sealed class SpecialOfferLootDescription : SceneComponent
{
    [Authored] public Image lootImage = null!;
    [Authored] public Image palletImage = null!;
    [Authored] public Label lootText = null!;

    public void SetData(LootType type, BigInteger amount)
    {
        // Without data for the type both sprites become null, but the amount is still written.
        var loot = LootController.instance.GetLootDataByType(type);
        (lootImage.Sprite, palletImage.Sprite) = (loot?.LootSprite, loot?.PalletSprite);
        lootText.Text = $"{StringFormats.FormatBigInt(amount)} {LocaHelper.GetText("l_loot")}";
    }
}
