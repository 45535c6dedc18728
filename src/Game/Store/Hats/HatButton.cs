/*
 * Shows the state that its caller passes in, and hands purchases and equips to HatsController by
 * skinID. It remembers nothing of the hat's state, so it has to be given new data when that
 * changes.
 */
namespace Grimhold.Store;

/// <summary>One hat on the screen that sells them singly.</summary>
public sealed class HatButton : SceneComponent
{
    [Authored] public int skinID;

    [Authored] public Label statText = null!, priceText = null!;
    [Authored] public Image icoImage = null!, bgImage = null!, buttonImage = null!;
    [Authored] public Sprite? bgImageActiveSprite, bgImageDActiveSprite;
    [Authored] public Sprite? buttonImageActiveSprite, buttonImageDActiveSprite;
    [Authored] public SceneObject selectedObj = null!, equipButtonObj = null!, upgradeButtonObj = null!;
    [Authored] public Button upgradeButton = null!;

    /// <summary>Stands in the price's place on a hat that must be won.</summary>
    [Authored] public SceneObject rewardEventLockState = null!;

    public void SetData(BigInteger price, bool canBuy, bool bought, bool equipped, string statText, bool isRewardHat)
    {
        this.statText.Text = statText;
        priceText.Text = TmpSpriteHelper.Coin + StringFormats.FormatBigInt(price);
        SetActiveButton(canBuy, bought, equipped, isRewardHat);
    }

    public void SetActiveButton(bool canBuy, bool bought, bool equipped, bool isRewardHat)
    {
        // The controller clears canBuy on an owned hat, so bought is tested too, or owned hats
        // would look unaffordable.
        bgImage.Sprite = canBuy || bought ? bgImageActiveSprite : bgImageDActiveSprite;
        // At most one of the next three shows: an unowned reward hat has only the lock, a worn one
        // none of them.
        equipButtonObj.SetActive(bought && !equipped);
        upgradeButtonObj.SetActive(!bought && !isRewardHat);
        rewardEventLockState.SetActive(!bought && isRewardHat);
        selectedObj.SetActive(equipped);
        if (!bought) buttonImage.Sprite = canBuy ? buttonImageActiveSprite : buttonImageDActiveSprite;
    }

    /// <summary>
    /// Returns before the payment is settled. The controller ignores it while another purchase is
    /// running.
    /// </summary>
    public void Buy() => HatsController.instance.Buy(skinID).Forget();

    public void Equip() => HatsController.instance.EquipSkin(skinID, updateButtons: true);
}
