namespace Grimhold.Base;

/// <summary>The depot of the loot boxes. It leads to them in the shop, and glitters while one is free.</summary>
public sealed class BaseLootboxRoom : SceneComponent
{
    private const float RefreshSeconds = 5;

    [Authored] public ActionArea actionArea = null!;
    [Authored] public SceneObject freeLootboxVisuals = null!;

    [Inject] private readonly ITimeProvider _timeProvider = null!;

    /// <summary>With skip-its the boxes have a tab of their own; otherwise they head the store.</summary>
    private static bool HasOwnTab => ConfigManager.Instance.Get<SkipItsConfiguration>().IsActive;

    public static void OpenShop() =>
        LegacyShopUtil.ShowAboveUIFrame(HasOwnTab ? ShopSubMenu.Base : ShopSubMenu.Store, 1);

    /// <summary>The card that the tutorial points at.</summary>
    public ShopLootBoxCard GetFirstCard() => HasOwnTab
        ? UI.Legacy.UIManager.shop!.SkipItsAlternativeLootboxCard
        : UI.Legacy.UIManager.shop!.OriginalLootboxCard;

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
            ToggleFreeLootboxEffects(BaseTutorialSave.IsTutorialComplete() && LootBoxUtil.HasAnyClaim(_timeProvider));
            yield return Wait.Seconds(RefreshSeconds);
        }
    }
}
