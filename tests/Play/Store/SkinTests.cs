/*
 * Covers the hero's skins: what they cost, when they are for sale, the damage they add and how the
 * choice is stored. Start puts Catalogue in place of the shipped skins, and a test can then
 * override it or change settings. Most purchases go through Press, which calls the controller's
 * handler directly, while the tests of the cards open the shop and read or press them. Results are
 * read from the gems, the damage bonus and the body renderer, often again after a restart of the
 * world.
 */
using Grimhold.Content;
using Grimhold.Content.Art;
using static Grimhold.Tests.TestGame;
using static Grimhold.Tests.WorldPlay;

namespace Grimhold.Tests;

public sealed class SkinTests
{
    /// <summary>
    /// The order matters, since the tests pick shop cards by position and the ranger's id is 1. The
    /// last four rows cost a single gem, so that only their world, prestige or type can keep them
    /// from being sold.
    /// </summary>
    internal static readonly SkinRow[] Catalogue =
    [
        new() { key = "rookie", owned = true },
        new() { key = "ranger", percent = 5, gems = 500 },
        new() { key = "knight", percent = 10, gems = 700 },
        new() { key = "ninja", percent = 1, gems = 1, world = 2 },
        new() { key = "astronaut", percent = 1, gems = 1, prestige = 2 },
        new() { key = "robot", percent = 1, gems = 1, type = SkinType.Special },
        new() { key = "skeleton", percent = 1, gems = 1, type = SkinType.Manual },
    ];

    private static ShopSkinsController Skins => ShopSkinsController.instance;

    private static BodyRenderer Body => PlayerSkinsController.instance.skinnedMeshRenderer;

    /// <summary>
    /// A factor and not a percentage: 15 percent in total reads as 1.15.
    /// </summary>
    private static float Damage =>
        ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage).currBonusValue;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Bought_skins_are_worn_and_their_bonuses_add_up_for_good(bool hasUpgradeSystem)
    {
        using var stage = Start(() => Setting<UpgradeSystemConfig>().enabled = hasUpgradeSystem);
        Give(LootType.Gem_1, 1200);
        Assert.True(Skins.canBuyAny);

        // The 1200 gems pay for both skins, 500 + 700. The third press finds the ranger already
        // owned and only puts it on again, yet the knight's 10 percent still counts, which gives 5
        // + 10 = 15.
        foreach (var key in new[] { "ranger", "knight", "ranger" })
        {
            stage.Await(Press(key));
            stage.Run(0.6);
        }

        Assert.Equal((0, 15), (Owned(LootType.Gem_1), Skins.damageSkinBonus.bonusPerc));
        Assert.Equal(1.15f, Damage, 1e-6f);

        stage.RestartWorld();
        Assert.Equal(1, Skins.currSkinID);
        Assert.Equal(1.15f, Damage, 1e-6f);
        Assert.Same(HeroSkins.For("ranger").Model, Body.Model);
    }

    [Fact]
    public void A_hat_stays_on_through_a_change_of_skin()
    {
        using var stage = Start();
        HatsController.instance.UnlockHat(0);
        // The mesh is taken before the reward changes the body, so that the same hat can be
        // recognised on the new model.
        var hat = Body.Headwear;

        Service<RewardManager>().SaveRewardSilently(new SkinReward("knight"), Gift);

        Assert.Equal((HeroSkins.For("knight").Model, hat), (Body.Model, Body.Headwear));
        Assert.Equal("+10% Damage", new SkinRewardable("knight").GetRewardCardAmountText(new SkinReward("knight")));
        Assert.False(new SkinReward("nobody").IsValid());
        // A card for the knight must answer to the knight's identifier only, not to that of any
        // skin reward.
        Assert.Equal(
            ["knight"],
            new[] { "ranger", "knight" }.Where(skin =>
                new SkinRewardable("knight").IsIdentifiedBy(new SkinReward(skin).RewardIdentifier)));
    }

    [Fact]
    public void The_summer_shirt_keeps_its_print_over_a_restart_and_no_other_skin_gets_it()
    {
        SkinRow[] catalogue = [Catalogue[0], new() { key = "summer_party_l" }];
        // This catalogue replaces the usual one, because Start runs the given action after its own
        // replacement.
        using var stage = Start(() => Assets.Replace(() => catalogue));
        Assert.Null(Body.Print);

        Skins.UnlockSkinByKey("summer_party_l", select: true);
        Assert.Same(HeroSkins.FlowerPrint, Body.Print);

        stage.RestartWorld();
        Assert.Same(HeroSkins.FlowerPrint, Body.Print);

        stage.Await(Press("rookie"));
        Assert.Null(Body.Print);
    }

    [Fact]
    public void Locked_special_and_given_skins_are_not_sold_and_light_no_badge()
    {
        using var stage = Start();
        // One gem short of the ranger, the cheapest skin on sale, so the badge must stay dark. The
        // four skins pressed next would be affordable at one gem each and must still be refused.
        Give(LootType.Gem_1, 499);
        foreach (var key in new[] { "ninja", "astronaut", "robot", "skeleton" }) stage.Await(Press(key));
        Assert.Equal((499, false), (Owned(LootType.Gem_1), Skins.canBuyAny));

        var cards = stage.OpenShop(ShopSubMenu.Skin).FindAllBelow<ShopSkinsButton>();
        // The label for prestige 2 reads one lower, while the world is shown as it stands in the
        // row.
        Assert.Equal(["World 2", "Prestige 1"], cards[3..5].Select(card => card.unlockLevel.Text));
        Assert.Equal("SPECIAL", cards[5].priceLootBarUI.amountText.Text);
    }

    [Fact]
    public void A_skin_is_sold_by_its_price_and_not_by_its_picture()
    {
        using var stage = Start();
        Give(LootType.Gem_1, 500);
        var card = stage.OpenShop(ShopSubMenu.Skin).FindAllBelow<ShopSkinsButton>()[1];

        // The price is exactly in hand, so a press on the picture that counted as a purchase would
        // show at once.
        stage.Press(card.skinIcoImage.Rect.ScreenBox.Center);
        Assert.Equal(500, Owned(LootType.Gem_1));

        stage.Run(1);
        stage.Press(card.PriceParent.Rect.ScreenBox.Center);
        Assert.Equal(0, Owned(LootType.Gem_1));
    }

    [Fact]
    public void The_last_world_of_a_shorter_chain_sells_the_skins_of_later_ones()
    {
        SkinRow[] catalogue = [Catalogue[0], new() { key = "knight", percent = 10, gems = 1, world = 7 }];
        using var stage = Enter(
            _ =>
            {
                Assets.Replace(() => catalogue);
                var limit = Setting<LevelsLimitConfig>();
                (limit.hasLimit, limit.levelsAvailableCount) = (true, 3);
            },
            level: 2);

        var card = stage.OpenShop(ShopSubMenu.Skin).FindAllBelow<ShopSkinsButton>()[1];
        // World 7 lies beyond the limit of 3, so the card names world 3 instead. In world 2 the
        // skin is not yet for sale; reaching the last world opens it.
        Assert.Equal(("World 3", false), (card.unlockLevel.Text, card.skin.IsForSale));

        stage.GoToWorld(3);
        Assert.True(Skins.GetShopSkinByKey("knight")!.IsForSale);
    }

    [Theory]
    [InlineData(false, 500)]
    [InlineData(true, 1000)]
    public void A_skin_is_paid_once_and_not_at_all_if_it_was_given_while_gems_were_short(bool isGiven, int gemsLeft)
    {
        using var stage = Start();
        // Both presses come without gems and wait on the shortage. When 1000 arrive, one payment
        // leaves 500; if the skin was given in the meantime, neither press may take anything.
        var presses = Task.WhenAll(Press("ranger"), Press("ranger"));
        stage.Run(0.5);

        // The gift has to come before the gems, or the waiting presses could already have paid.
        if (isGiven) Skins.UnlockSkinByKey("ranger", select: false);
        Give(LootType.Gem_1, 1000);
        Service<UIManager>().TryClose<INoGemsScreen>();
        stage.RunUntil(() => presses.IsCompleted);

        Assert.Equal(gemsLeft, Owned(LootType.Gem_1));
        // The bonus counts once in both cases, however the skin was gained.
        Assert.Equal(1.05f, Damage, 1e-6f);
    }

    /// <summary>
    /// The ranger exists but is not owned, which is passed over silently, while an unknown key is
    /// logged as an error. Either way the first skin is worn and its key overwrites the stored one.
    /// </summary>
    [Theory]
    [InlineData("ranger", null)]
    [InlineData("nobody", "Couldn't find skin data for nobody! Will try to use default[rookie]")]
    public void A_stored_skin_that_is_gone_or_not_his_gives_way_to_the_first(string key, string? error)
    {
        using var stage = Start();
        Prefs.SetString("CurrShopSkinKey_", key);
        if (error is not null) stage.ExpectError(error);

        stage.RestartWorld();

        Assert.Equal(("rookie", "rookie"), (Skins.currShopSkin!.key, Prefs.GetString("CurrShopSkinKey_")));
    }

    [Fact]
    public void Without_a_catalogue_the_hero_plays_as_he_is()
    {
        using var stage = Enter(stage =>
        {
            // The error is expected from within the callback, because it is logged while the stage
            // is still being entered.
            Assets.Replace(Array.Empty<SkinRow>);
            stage.ExpectError("Default skin data does not exist!");
        });

        Assert.Null(Skins.currShopSkin);
    }

    /// <summary>
    /// The task can stay open while a shortage screen waits for an answer, so a test that is short
    /// of gems must not await it straight away.
    /// </summary>
    private static Task Press(string key) => Skins.OnShopSkinButtonPressed(Skins.GetShopSkinByKey(key)!);

    private static Stage Start(Action? arrange = null) => Enter(_ =>
    {
        Assets.Replace(() => Catalogue);
        arrange?.Invoke();
    });
}
