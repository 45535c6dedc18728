/*
 * Checks when a special offer for a level opens its panel, by building a small hub button with its
 * menu and pack object by hand. Two flags decide: the offer has to be available, and the shop has
 * to have generated its list. The game mode then settles whether the menu opens by itself.
 */
using Gameplay.NewRoomEnemyConfig.UI;
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class OfferPanelTests
{
    [Theory]
    [InlineData(GameMode.Story, true)]
    [InlineData(GameMode.Base, false)]
    public void A_level_pack_opens_the_panel_in_the_story_once_the_shop_has_its_list(GameMode mode, bool opens)
    {
        using var stage = WorldPlay.Enter();
        GameModeController.currentGameMode = mode;
        SpecialOfferLevelPackController.instance.isLevelOfferAvailable = true;
        var canvas = Scenes.Active.AddScreenCanvas("Test", CanvasOrders.Main);
        var hub = canvas.Object.Add(new SpecialOfferHubButton
        {
            _specialOfferHubButton = canvas.AddButton("Open", ""),
            _specialOfferHubCloseButton = canvas.AddCloseButton(),
            _specialOfferPanelUIMenu = Scenes.Active.AddBareMenu("Offers", (_, _) => { }),
            _levelPackOfferPanelObject = canvas.Object.AddChild("Pack", active: false),
        });
        stage.Run(2);
        // The offer is available, but two seconds pass without effect because the list is still
        // missing.
        Assert.Equal((false, false), Shown());

        ShopSpecialOfferLevelController.instance.OfferListGenerated = true;
        stage.Step(5);
        // The pack is made ready in both modes; only the menu stays closed in the base.
        Assert.Equal((opens, true), Shown());

        SpecialOfferLevelPackController.instance.OnLevelPackPurchased!();
        // The purchase hides the pack at once and leaves the menu as it was.
        Assert.Equal((opens, false), Shown());

        (bool, bool) Shown() => (hub._specialOfferPanelUIMenu.isActive, hub._levelPackOfferPanelObject.IsActive);
    }
}
