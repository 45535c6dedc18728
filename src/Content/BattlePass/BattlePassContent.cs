/*
 * Registers the battle pass's table and screen, gives the core scene a manager filled from that
 * table, and adds the HUD button that opens the menu. The table must be registered before
 * AddToCoreScene asks for it.
 */
namespace Grimhold.Content;

/// <summary>The battle pass.</summary>
public sealed class BattlePassContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(BattlePassTable.Read);
        ScreenCatalog.Add<BattlePassMenuController>(UiLayers.Popups, BattlePassScreen.Build);
    }

    public void AddToCoreScene(Scene scene)
    {
        var table = Assets.Get<BattlePassTable>();
        scene.Add("Battle pass").Add(new BattlePassManager
        {
            _premiumIAP = table.premium,
            _premiumVIPIAP = table.vip,
            _xpPerLevel = table.xpPerLevel,
            _rewards = [.. table.levelsWithoutGear.Select(row => row.ToLine())],
            _rewards_Inventory = [.. table.levels.Select(row => row.ToLine())],
        });
    }

    public void Connect(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.BattlePass, Icons.Crown, ButtonColor.Orange);
        // Both variants are the same object, so this one button serves whichever the switch picks.
        entry.Object.Add(new BattlePassABActiveSwitch { buttonObj = entry.Object, buttonObjAlternate = entry.Object });
        entry.Object.Add(new BattlePassNotificationButton { notificationImage = entry.Badge.notificObj });
        entry.Button.OnClick.Wire(entry.Object.Add<UIMenuButtonsLayout>(), menus => menus.OpenBattlePass());
    }
}
