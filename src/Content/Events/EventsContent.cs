/*
 * Registers the assets and screens of seasonal events and connects them to a scene. RegisterAssets
 * sets up the seasons, the infinite offers and the announcement popup. Connect adds the shop's
 * section of prizes and, where the game mode and the player's progress allow it, a HUD container
 * for the offer widgets. AddPrizes fills the section from the offers' configuration, with one card
 * from AddPrize for each weapon.
 */
using Meta.InfiniteOffer.Data;

namespace Grimhold.Content;

/// <summary>Seasons, the infinite offer and announcements.</summary>
public sealed class EventsContent : IFeatureContent
{
    public ObjectKind[] ObjectKinds => [ObjectKind.Of<DecorationDescription>("decoration")];

    public void RegisterAssets()
    {
        Seasons.Register();
        InfiniteOfferScreens.Register();
        ScreenCatalog.AddToWorld<Level11AnnouncementPopup>(AnnouncementScreen.Build, pauses: false);
    }

    public void Connect(Scene scene)
    {
        // This comes before the checks below, which end the method, so the shop section does not
        // depend on them.
        scene.AddShopSection(ShopSection.EventPrizes, AddPrizes);
        if (!HudSlot.InfiniteOffer.ShowsIn(GameModeController.currentGameMode)) return;
        // The tutorial holds the widgets back only in the base; other modes do not ask for it.
        if (GameModeController.isInBaseMode && !BaseTutorialSave.IsTutorialComplete()) return;
        if (BaseAttackController.IsInvasionState) return;

        var widgets = scene.AddToHud(HudSlot.InfiniteOffer).Object;
        widgets.Add(new Column { Spacing = Widgets.Gap, Align = Anchor.Top });
        widgets.Add(new FitSize { FitsWidth = false });
        widgets.SetActive(false);
        scene.Add("Infinite offers").Add(new InfiniteOfferWidgetInitializer { widgetContainer = widgets });
    }

    /// <summary>A card for each weapon that the offers hold, which leads to the offer that runs.</summary>
    private static void AddPrizes(Column column)
    {
        var config = ConfigManager.Instance.Get<InfiniteOfferConfiguration>();

        // Without the upgrade system the offers pay gems in place of weapons.
        var hasPrizes = config.IsActive && RemoteConfigLoader.UpgradeSystemConfig.enabled;
        column.Object.SetActive(hasPrizes);
        if (!hasPrizes) return;

        // Offers are grouped under each weapon: one found in offers A and B gets a single card
        // with both ids. An id repeats if its offer holds the weapon in several steps.
        var prizes =
            from offer in config.GetDeserialized().EventData
            from queue in config.GetQueueDataFor(offer.Identifier)
            from weapon in queue.Steps.SelectMany(step => step.Rewards).OfType<WeaponReward>()
            group offer.Identifier by weapon.WeaponType;
        foreach (var prize in prizes) AddPrize(column, new WeaponReward(prize.Key), [.. prize]);
    }

    /// <summary>
    /// Needs at least one id, which a group always has. Ids A, B and C split into A and the rest, B
    /// and C; a single id leaves the rest empty.
    /// </summary>
    private static void AddPrize(Column column, RewardData prize, List<string> eventIds)
    {
        var card = column.AddListCard("Prize", prize.GetSpriteForReward(), prize.GetDisplayName(), "infinite_prize");
        var button = card.End.AddButton("Show", "infinite_look", ButtonColor.Orange).Sized(260, 128);
        card.Object.Add(new InfiniteOfferItemToggler
        {
            rewardData = prize,
            eventID = eventIds[0],
            eventIDs = eventIds[1..],
            openScreenOnTap = true,
            button = button,
            nonPurchasedStateItems = [button.Object],
            purchasedStateItems = [card.End.AddIcon("Owned", Icons.Check).Object],
        });
    }
}
