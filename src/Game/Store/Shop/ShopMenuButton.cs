namespace Grimhold.Store;

/// <summary>Opens the shop from the heads-up display. Its badge signals a free pack or a gear deal.</summary>
public sealed class ShopMenuButton : SceneComponent
{
    private const float CheckSeconds = 1;

    [Authored] public UINotific UINotif = null!;

    private float _untilCheck;

    public void OpenShop() => ShopMenuController.instance.OpenShop(ShopSubMenu.Store, 1);

    protected override void OnEnabled() => _untilCheck = 0;

    protected override void OnUpdate()
    {
        if ((_untilCheck -= Time.RealDelta) > 0) return;

        _untilCheck = CheckSeconds;
        var shop = ShopMenuController.instance.shop;
        var isLit = shop.HasNotice(ShopSubMenu.Resource)
            || (RemoteConfigLoader.GearsRemoteConfig.IsEnable && shop.HasNotice(ShopSubMenu.Inventory));
        if (isLit != UINotif.IsLit) UINotif.SetActiveNotific(isLit);
    }
}
