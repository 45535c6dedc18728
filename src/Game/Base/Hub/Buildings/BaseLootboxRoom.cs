namespace Grimhold.Base;

/// <summary>The depot of the loot boxes. It leads to them in the shop, and glitters while one is free.</summary>
public sealed class BaseLootboxRoom : SceneComponent
{
    private const float RefreshSeconds = 5;

    [Authored] public ActionArea actionArea = null!;
    [Authored] public SceneObject freeLootboxVisuals = null!;

    /// <summary>Stand-in for the question to the shop's cards whether one is free or can be had for a video.</summary>
    private static bool HasFreeBox => false;

    /// <summary>The boxes have a tab of their own while there are skip-its, and otherwise head the store.</summary>
    public static void OpenShop() => LegacyShopUtil.instance.ShowAboveUIFrame(
        ConfigManager.Instance.Get<SkipItsConfiguration>().IsActive ? ShopSubMenu.Base : ShopSubMenu.Store, 1);

    public void ToggleFreeLootboxEffects(bool isShown) => freeLootboxVisuals.SetActive(isShown);

    protected override void OnEnabled()
    {
        actionArea.onFillComplete.Add(OpenShop);
        Run(KeepRefreshing());
    }

    protected override void OnDisabled() => actionArea.onFillComplete.Remove(OpenShop);

    private IEnumerator<Wait> KeepRefreshing()
    {
        while (true)
        {
            ToggleFreeLootboxEffects(BaseTutorialSave.IsTutorialComplete() && HasFreeBox);
            yield return Wait.Seconds(RefreshSeconds);
        }
    }
}
