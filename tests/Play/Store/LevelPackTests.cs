/*
 * Covers the level pack, an offer of coins and a weapon tied to one world: how its contents are
 * rolled, paid, stored, restored and shown. Start enters a stage whose only packs are those given,
 * and Stock sets the coin amounts from which a pack for the second world is rolled. A test usually
 * stocks first and then goes to the world, because the roll happens on arrival and holds for the
 * round. Purchases go through the stage's store by product id, and the results are read from the
 * balance, the weapon levels and the current offer.
 */
using Grimhold.Content;
using HelperSystems.IapSystem.Configuration;
using static Grimhold.Tests.TestGame;
using static Grimhold.Tests.WorldPlay;

namespace Grimhold.Tests;

public sealed class LevelPackTests
{
    private const string Product = "com.zentar.grimhold.level_pack_4";

    private static SpecialOfferLevelPackController Packs => SpecialOfferLevelPackController.instance;

    private static ShopSpecialOfferLevelController Carousel => ShopSpecialOfferLevelController.instance;

    private static UIMenu Panel => UI.Legacy.UIManager.specialOfferLevelPack!.UIMenu;

    /// <summary>
    /// Reads the first loot of the current offer, which is its coins in these tests, and needs an
    /// offer to exist.
    /// </summary>
    private static BigInteger Coins => Packs.currentOffer!.loots[0].lootAmount;

    [Fact]
    public void A_pack_is_rolled_once_a_round_and_is_gone_once_bought()
    {
        using var stage = Start(hasUpgradeSystem: false, Pack(2));
        // The coins are one and a half times the third amount, rounded down: 333 gives 499, and
        // 1000 gives 1500 in the next round.
        Stock(10, 50, 333);
        stage.GoToWorld(2);
        Assert.Equal((true, 499), (Packs.isInitialized, Coins));

        // The new stock must not reach a pack that is already rolled, so the restart still shows
        // 499.
        Stock(10, 50, 1000);
        stage.RestartWorld();
        Assert.Equal(499, Coins);

        // Not through the pack's button, like a purchase that an earlier run began.
        stage.Buy(Product);
        Assert.Equal((499, 1), (Owned(LootType.Coin_1), LevelOf(WeaponType.Laser_Gold)));
        stage.RestartWorld();
        // Both must be false: neither the controller nor the shop's carousel may offer the pack
        // again in this round.
        Assert.False(Packs.isLevelOfferAvailable || Carousel.OfferListGenerated);

        stage.BeginNextRound();
        stage.GoToWorld(2);
        Assert.Equal((true, 1500), (Packs.isLevelOfferAvailable, Coins));
    }

    [Fact]
    public void It_is_paid_even_if_the_prices_have_changed_since_it_was_bought()
    {
        using var stage = Start(hasUpgradeSystem: false, Pack(1));
        // The pack is given another store id after it was rolled, and a purchase under that id
        // must still find it.
        Packs.currentOffer!._nonConsumableProductId = "com.zentar.grimhold.world_pack_4";

        stage.Buy(Packs.currentOffer._nonConsumableProductId);
        Assert.Equal((1, false), (LevelOf(WeaponType.Laser_Gold), Packs.isLevelOfferAvailable));
    }

    [Fact]
    public void It_gives_its_loot_also_in_a_save_that_never_reached_its_world()
    {
        // The player stays in the first world, so no roll has taken place for this pack. The
        // purchase itself has to work out the 499 coins from the shelf.
        using var stage = Start(hasUpgradeSystem: false, Pack(2));
        Stock(10, 50, 333);

        stage.Buy(Product);
        Assert.Equal((499, 1), (Owned(LootType.Coin_1), LevelOf(WeaponType.Laser_Gold)));
    }

    /// <summary>
    /// A shelf of two has no third amount, so the last one counts: 20 x 1.5 = 30. In the last row
    /// the third amount, 3,000,000,000, is used and not the final 4, and the result is cut to the
    /// largest int. An empty shelf gives 0.
    /// </summary>
    [Theory]
    [InlineData(new long[] { 10, 20 }, 30)]
    [InlineData(new long[] { }, 0)]
    [InlineData(new long[] { 1, 2, 3_000_000_000, 4 }, int.MaxValue)]
    public void A_short_shelf_gives_its_last_amount_and_a_huge_one_is_stored_capped(long[] amounts, int stored)
    {
        using var stage = Start(hasUpgradeSystem: false, Pack(2));
        Stock(amounts);
        stage.GoToWorld(2);
        // The restart makes the offer come back from the saved state, so the amount compared is
        // the stored one.
        stage.RestartWorld();

        Assert.Equal(stored, Coins);
    }

    [Fact]
    public void The_older_buttons_of_the_main_canvas_open_the_offer_and_the_pack_one_after_the_other()
    {
        using var stage = Start(hasUpgradeSystem: true, Pack(1));
        var (offer, pack) = (UI.Legacy.UIManager.specialOffer!, UI.Legacy.UIManager.specialOfferLevelPack!);

        UI.Legacy.UIManager.canvasMain.OnSpecialOfferClicked();
        // The second click comes while the first window is on its way, so the pack has to wait
        // until Escape has closed the offer.
        UI.Legacy.UIManager.canvasMain.OnSpecialOfferLevelPackClicked();
        stage.Run(0.6);
        Assert.Equal((true, false), (offer.Object.IsActive, pack.Object.IsActive));

        stage.Press(Key.Escape);
        stage.Run(0.6);
        Assert.Equal((false, true), (offer.Object.IsActive, pack.Object.IsActive));
    }

    [Fact]
    public void With_the_upgrade_system_it_holds_the_next_benchs_weapon_and_restoring_climbs_no_further()
    {
        using var stage = Start(hasUpgradeSystem: true, Pack(1));
        // Read before the purchase, because the weapon on offer depends on the bench, which the
        // purchase moves up.
        var next = Packs.currentOffer!.WeaponOnOffer()?.Weapon;
        // Listing the product as non-consumable is what lets the restores below bring it back.
        ConfigManager.Instance.Get<PurchaseConfiguration>().GetDeserialized().NonConsumables.Add(Product);

        stage.Buy(Product);
        Assert.Equal((1, next!.weaponType), (Bench(), WeaponsController.instance.currWeaponType));

        var coins = Owned(LootType.Coin_1);
        stage.Await(Service<IapPurchaseManager>().RestorePurchasesAsync());
        // The first restore may still change the bench, so its level is taken afterwards; the
        // second must add neither a level nor coins.
        var restored = Bench();
        stage.Await(Service<IapPurchaseManager>().RestorePurchasesAsync());
        Assert.Equal((1, restored, coins), (LevelOf(WeaponType.Laser_Gold), Bench(), Owned(LootType.Coin_1)));

        static int Bench() => NewUpgradeController.Instance.BenchUpgrades.MainLevel;
    }

    [Fact]
    public void With_the_upgrade_system_its_weapon_deals_what_the_card_says()
    {
        using var stage = Start(hasUpgradeSystem: true, Pack(1));
        var (weapon, level) = Packs.currentOffer!.WeaponOnOffer()!.Value;
        // The damage is set before the shop opens, so that the card is written from it.
        weapon.DataOf(level).damage = new BigInt(100);
        stage.OpenShop();
        // Cuts the five characters in front and the two behind, so that a text such as "DPS:
        // 120/s" is read as 120.
        var promised = int.Parse(Carousel.shopSpecialOfferLevelPack!.weaponDPSText.Text["DPS: ".Length..^"/s".Length]);

        stage.Buy(Product);
        // The card may promise less than the weapon deals but not more, and a promise of 0 fails
        // too.
        Assert.InRange(promised, 1, (int)WeaponsController.instance.currentWeapon!.weaponLevelData.GetDPS());
    }

    [Fact]
    public void A_pack_whose_weapon_is_owned_shows_and_gives_gems_in_its_place()
    {
        using var stage = Start(hasUpgradeSystem: true, Pack(1));
        var (weapon, level) = Packs.currentOffer!.WeaponOnOffer()!.Value;
        // Raising the weapon to the offered level makes it count as owned before the card is
        // drawn.
        weapon.weaponLevel = level;
        stage.OpenShop();
        Assert.Equal("500 Gems", Carousel.shopSpecialOfferLevelPack!.weaponName.Text);

        stage.Buy(Product);
        Assert.Equal(500, Owned(LootType.Gem_1));
    }

    [Fact]
    public void A_pack_that_is_sold_once_is_paid_again_in_the_next_round_but_not_by_a_restore()
    {
        using var stage = Start(hasUpgradeSystem: false, Pack(1));
        ConfigManager.Instance.Get<PurchaseConfiguration>().GetDeserialized().NonConsumables.Add(Product);
        stage.Buy(Product);
        stage.BeginNextRound();
        // The coins are read again in the new round, since the pack has been rolled anew. The
        // balances serve as the base for both the restore and the purchases.
        var (coins, gems, first) = (Coins, Owned(LootType.Gem_1), Owned(LootType.Coin_1));

        stage.Await(Service<IapPurchaseManager>().RestorePurchasesAsync());
        Assert.Equal((first, gems), (Owned(LootType.Coin_1), Owned(LootType.Gem_1)));
        // Two purchases in a row must pay once: one lot of coins and 500 gems, which come in place
        // of the weapon owned since the first round.
        for (var press = 0; press < 2; press++) stage.Buy(Product);

        Assert.Equal((first + coins, gems + 500), (Owned(LootType.Coin_1), Owned(LootType.Gem_1)));
        Assert.True(Packs.currentOffer!.HasBeenPurchased);
    }

    [Fact]
    public void Its_state_is_part_of_the_saved_game_also_when_an_earlier_version_kept_it_in_the_preferences()
    {
        // The keys are written before the game loads and have the form of the older layout, with
        // the loot entries numbered from 1. Loading must take over the 77 coins and the purchase,
        // then delete each key with this prefix.
        var (pack, key) = (Pack(1), $"IAPOfferLevelPackData_{Product}_1");
        using var stage = Enter(_ =>
        {
            Setting<UpgradeSystemConfig>().enabled = false;
            Assets.Replace(() => new LevelPackTable { packs = [pack] });
            Prefs.SetString(key + "_ProductId", Product);
            foreach (var field in new[] { "_Generated", "_PrestigePurchaseLevel", "_LootCount" })
                Prefs.SetInt(key + field, 1);
            Prefs.SetInt(key + "_Loot_1_LootType", (int)LootType.Coin_1);
            Prefs.SetInt(key + "_Loot_1_LootAmount", 77);
        });

        Assert.Equal((77, true, false), (Coins, pack.HasBeenPurchased, Packs.isLevelOfferAvailable));
        Assert.DoesNotContain(Prefs.Keys, each => each.StartsWith(key));
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_shop_pages_back_over_worlds_without_a_pack_unless_the_upgrade_system_is_on(
        bool hasUpgradeSystem, bool pages)
    {
        // World 2 has no pack, so one step back from 3 leads straight to 1, and the second step
        // has nowhere to go. With the upgrade system on, both calls leave the carousel at 3 with
        // no buttons.
        using var stage = Start(hasUpgradeSystem, Pack(1), Pack(3, "com.zentar.grimhold.level_pack_5"));
        stage.GoToWorld(3);
        stage.OpenShop();
        Assert.Equal((3, pages, false), Shown());

        Carousel.ShowPrevious();
        Carousel.ShowPrevious();
        Assert.Equal((pages ? 1 : 3, false, pages), Shown());

        static (int, bool, bool) Shown() =>
            (Carousel.CurrentLevelShown, Carousel.previousButton!.IsActive, Carousel.nextButton!.IsActive);
    }

    /// <summary>
    /// Each row breaks one rule against the sound pack of level 1: no valid level, no product id,
    /// the same level, or the same id. The faulty pack is dropped and the sound one stays.
    /// </summary>
    [Theory]
    [InlineData(0, "other", "with level 0")]
    [InlineData(2, "", "with missing legacy productId")]
    [InlineData(1, "other", "duplicate level '1'")]
    [InlineData(2, Product, "duplicate productId")]
    public void An_unsound_pack_is_named_and_never_offered(int level, string product, string error)
    {
        using var stage = Start(hasUpgradeSystem: false, Pack(1));
        var sound = Packs.currentOffer!;
        stage.ExpectError(error);

        Assert.Equal([sound], LevelPackValidation.ValidateOfferData([sound, Pack(level, product)], Current));
    }

    [Fact]
    public void The_panel_opens_after_the_special_offer_at_every_start_until_the_pack_is_bought()
    {
        using var stage = Enter(_ =>
        {
            Assets.Replace(() => new LevelPackTable { packs = [Pack(1)] });
            Setting<SpecialOfferConfig>().OpensByItself = true;
        });
        stage.Run(2);
        // The special offer opens first, so after two seconds the pack's panel must still be
        // waiting. Closing the offer with Escape lets it open within a second.
        Assert.False(Panel.isActive);
        stage.Press(Key.Escape);
        stage.RunUntil(() => Panel.isActive, limit: 1);

        stage.RestartWorld();
        stage.Run(2);
        stage.Press(Packs.specialOfferButton!.Require<Button>());
        stage.AnswerStore();
        Assert.False(Panel.isActive);

        stage.RestartWorld();
        stage.Run(2);
        Assert.False(Panel.isActive);
    }

    [Fact]
    public void Every_shipped_pack_is_in_the_store_under_both_its_ids()
    {
        // Boot leaves the shipped table in place, which Start would replace.
        using var stage = Boot();
        var packs = Assets.Get<LevelPackTable>().packs;

        Assert.All(
            packs.SelectMany(pack => new[] { pack._legacyProductId, pack._nonConsumableProductId }),
            id => Assert.True(IapPurchaseButton.IsBundleIdValid(id)));
    }

    /// <summary>
    /// Builds a new object each time, because a pack carries its own state, such as
    /// HasBeenPurchased. The non-consumable id is left unset.
    /// </summary>
    private static IAPOfferLevelPackData Pack(int level, string product = Product) =>
        new() { level = level, _legacyProductId = product, WeaponType = WeaponType.Laser_Gold };

    private static int LevelOf(WeaponType type) => WeaponsController.instance.GetWeaponDataByType(type)!.weaponLevel;

    /// <summary>Leaves the second world one shelf, of coins.</summary>
    private static void Stock(params long[] amounts) =>
        WorldsController.instance.GetWorld(1)!.Require<ShopResourcesWorldData>().shopResourcesDatas =
            [new() { lootType = LootType.Coin_1, amounts = Array.ConvertAll(amounts, amount => new BigInt(amount)) }];

    private static Stage Start(bool hasUpgradeSystem, params IAPOfferLevelPackData[] packs) => Enter(_ =>
    {
        Setting<UpgradeSystemConfig>().enabled = hasUpgradeSystem;
        Assets.Replace(() => new LevelPackTable { packs = packs });
    });
}
