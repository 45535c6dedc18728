/*
 * Plugs the player level into the game: its table, screen and icons, then its manager, then its
 * button on the heads-up display. AddToCoreScene asks Assets for the table, so RegisterAssets must
 * have run before it.
 */
namespace Grimhold.Content;

/// <summary>The player level and its reward track.</summary>
public sealed class PlayerLevelContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(PlayerLevelTable.Read);
        ScreenCatalog.Add<PlayerLevelMenuController>(UiLayers.Popups, PlayerLevelScreen.Build);
        // One icon for each value of the enum, drawn from the gear's pictures. The variable is new
        // in each round, so each callback keeps its own stat.
        foreach (var stat in Enum.GetValues<ShopBonusType>())
            Assets.Register(BattlePassUtils.BoosterIconKey(stat), () => GearWidgets.IconOf(stat));
    }

    public void AddToCoreScene(Scene scene)
    {
        var table = Assets.Get<PlayerLevelTable>();
        var manager = scene.Add("Player level").Add(new PlayerLevelManager
        {
            PremiumProductId = table.product,
            _rewards = [.. table.levels.Select(row => row.ToLine())],
        });
        // The manager above exists even when the feature is off. What is skipped is the banner and
        // the two listeners that celebrate a new level.
        if (!RemoteConfigLoader.PlayerLevelConfig.enabled) return;

        var banner = scene.AddScreenCanvas("CanvasLevelUp", CanvasOrders.HudScreens)
            .AddLabel("Text", "", TextStyles.Banner).Sized(900, 150).On(Anchor.Center, 0, 330);
        var text = banner.Object.Add(new UIPlayerLevelUpText { _content = banner });
        manager.onLevelUp.Wire(manager.Object.Add<PlayerLevelUp>(), it => it.PlayLevelUp());
        manager.onLevelUp.Wire(text, it => it.ShowAndHide());
    }

    public void Connect(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.PlayerLevel, Icons.Star);
        entry.Object.Add<PlayerLevelABActiveSwitch>();
        entry.Object.Add(new PlayerLevelNotificationButton { notificationImage = entry.Badge });
        entry.Button.OnClick.Wire(entry.Object.Add<UIMenuButtonsLayout>(), menus => menus.OpenPlayerLevel());
    }
}
