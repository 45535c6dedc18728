using Gameplay.GridSystemAdapter.Save.Data.Base;

namespace Grimhold.Tests;

/// <summary>Test shortcuts into the shop.</summary>
public static class ShopPlay
{
    /// <summary>With the base defence switched on, this puts the loot boxes on sale.</summary>
    public static void FinishBaseTutorial(DataManager save) => save.Get<BaseTutorialData>().IsTutorialComplete = true;

    public static ShopUICanvas OpenShop(this Stage stage, ShopSubMenu page = ShopSubMenu.Store, float scroll = 1)
    {
        LegacyShopUtil.ShowAboveUIFrame(page, scroll);
        stage.Run(1.1);
        return UI.Legacy.UIManager.shop!;
    }

    /// <summary>Opens the box that is on the screen, and claims its cards, by taps in one place.</summary>
    public static void OpenBoxAndClaim(this Stage stage, Vector2? place = null)
    {
        var (screens, pixel) = (TestGame.Service<UIManager>(), place ?? Screen.Size / 2);
        stage.RunUntil(() => Scenes.Find<LootBoxScreen>()?.GetState() == ScreenState.Opened);
        stage.Run(Pointers.DoubleClickSeconds);
        stage.Press(pixel);
        stage.RunUntil(() => Scenes.Find<RewardCardsView>() is { CanClaim: true });
        stage.Press(pixel);
        stage.RunUntil(() => !screens.IsOpen<IRewardCardsView>());
    }
}
