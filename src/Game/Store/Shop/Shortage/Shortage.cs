namespace Grimhold.Store;

/// <summary>Answers a press on a price that the player cannot pay.</summary>
public static class Shortage
{
    private const float ToastSeconds = 1.5f;

    /// <summary>Leads him to the page of the shop that sells what he lacks. Where none does, he is told.</summary>
    /// <param name="scrollValue">1 is the top of the page, 0 the bottom.</param>
    public static void Answer(LootType missing, float scrollValue)
    {
        if (SecondTap.Refuse()) return;

        if (missing == LootType.Gem_1)
            LegacyShopUtil.ShowAboveUIFrame(ShopSubMenu.Store, scrollValue);
        else if (ShopResourcesController.Sells(missing))
            LegacyShopUtil.ShowAboveUIFrame(ShopSubMenu.Resource, scrollValue);
        else
            Tell(missing);
    }

    /// <summary>Medals and the like are on no shelf, so a toast is all there is to show.</summary>
    public static void Tell(LootType missing) => SceneContextHelper.ResolveUsingDi<UIManager>(SceneContextType.Latest)
        .ShowToast(LocaHelper.GetText("loot_not_enough", TmpSpriteHelper.GetSprite(missing)), ToastSeconds);
}
