/*
 * Checks the loading screen and canvases of the core scene: seasonal artwork, menus that are still
 * closed, the revive offer and the mission list. The first two tests run the game's own start and
 * look at what it has built. The last two set a config value, put together a small canvas from
 * scene objects and then start it, so the value has to be set before the canvas runs.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class CoreCanvasTests
{
    [Fact]
    public void A_season_dresses_the_start_and_the_first_world_but_not_a_restart()
    {
        using var stage = TestGame.Launch(booting =>
        {
            var artwork = Assets.Get<SplashScreenEventConfiguration>();
            Assets.Register("Winter", () => Icons.Gem);
            // "snow" is the key that leads from the Christmas reference to the picture registered
            // above.
            artwork.SplashProvider.Add("snow", "Winter");
            artwork.LogoProvider.Add("snow", "Winter");
            // Christmas is listed twice and the first entry has to win; "x" is given no picture
            // here.
            artwork.EventReferences = [new("Summer", "sun"), new("Christmas", "snow", "snow"), new("Christmas", "x")];
            booting.Clock.UtcNow = new(2025, 12, 24, 12, 0, 0, TimeSpan.Zero);
        });
        // Stops while the loading screen is still up, because its view is inspected next.
        stage.RunUntil(() => Scenes.Find<LoadingScreen>()?._percentageTMP.Text == "98%");
        var view = Scenes.Find<LoadingScreenView>()!;
        Assert.Equal((Icons.Gem, Icons.Gem), (view._loadingBackground.Sprite, view._eventLogoImage.Sprite));
        // The season's picture is on the screen, yet the name that gets stored is that of the
        // default background.
        Assert.Equal(view._defaultBackgroundAssetName, Prefs.GetString(LoadingScreenView.BackgroundAssetKey));

        stage.RunUntilInCoreScene();
        Assert.Same(Icons.Gem, UI.Legacy.UIManager.canvasTop._backgroundImage.Sprite);

        stage.RunUntilPlayable();
        GameController.instance.Restart();
        stage.RunUntilInCoreScene();
        var cover = UI.Legacy.UIManager.canvasTop;
        // The clock still says Christmas, but the cover of a restart shows the Keep picture
        // instead of the season's.
        Assert.Equal((true, "99%"), (cover.loadingMenu.IsActive, cover.loadingText.Text));
        Assert.Same(SplashArt.Keep, cover._backgroundImage.Sprite);
    }

    [Fact]
    public void The_canvases_of_the_closed_menus_are_known_from_the_start()
    {
        using var stage = TestGame.Boot();

        // Fails both when the canvas is missing and when it has no UIMenu.
        Assert.NotNull(UI.Legacy.UIManager.prestige?.Get<UIMenu>());
        Assert.NotNull(UI.Legacy.UIManager.chestCollect?.Get<UIMenu>());
        Assert.NotNull(UI.Legacy.UIManager.helperCollect);
        Assert.NotNull(UI.Legacy.UIManager.disableAdsPopup);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(30, true)]
    public void A_revive_for_gems_is_offered_if_it_has_a_price(int price, bool isOffered)
    {
        using var stage = TestGame.Boot();
        ConfigManager.Instance.Get<GemsRVConfig>().ReviveGemsPrice = price;
        // Stays inactive while it is put together, so both buttons are assigned before Restart
        // uses them.
        var canvas = new SceneObject("Revive", active: false);
        var gems = canvas.Rect.AddLootPurchase("Gems");
        var video = canvas.Rect.AddVideoPurchase("Video");
        canvas.Add(new CanvasRevive { lootPurchaseButton = gems, rewardedPurchaseButton = video });

        // Applies the price: 0 hides the gem button, 30 shows it.
        canvas.Restart();

        Assert.Equal((isOffered, price), (gems.Object.IsActive, (int)gems.Price));
    }

    [Fact]
    public void A_locked_mission_names_its_level_and_goes_to_the_end_of_the_list()
    {
        using var stage = TestGame.Boot();
        RemoteConfigLoader.MissionLadderConfig.protectorVisibleAtLevel = 5;
        var list = new SceneObject("Missions", active: false);
        var locked = list.AddChild("Protector").Add<MissionUI>().Object;
        var label = locked.Add(new UIMissionProtector { lockedLabelText = locked.Add<Label>() }).lockedLabelText;
        // Added second, so the locked Protector begins at index 0 and has to move to 1, the last
        // place of two.
        list.AddChild("Boss").Add<MissionUI>().SetActiveMenuBar(true);
        list.Add(new CanvasMissions { menusParent = list });

        list.SetActive(true);
        stage.Step();

        Assert.Equal(("Unlocked in world 5", 1), (label.Text, locked.SiblingIndex));
    }
}
