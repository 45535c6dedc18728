/*
 * Exercises how purchases, ad-free periods and receipts are stored and read back. Most tests fill
 * a data container, send it through JSON with Load, and check the totals, ids or days derived from
 * it. Time comes from the stage's clock, which the tests move instead of waiting. Others turn
 * spreadsheet rows into products, run the skip-it introduction on a saved game, and parse store
 * receipts. The stage starts before each test body and is disposed after it.
 */
using HelperSystems.IapSystem.Configuration;
using Meta.SkipIts.Data;

namespace Grimhold.Tests;

public sealed class PurchaseRecordTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Records_survive_a_save_with_each_purchase_and_each_kept_reward_once()
    {
        // SkipIts stands in the product twice, so the total shows whether both entries count: two
        // purchases of 5 + 10 make 30.
        var product = new IAPProductConfig("p", [SkipIts(5), new NoAdsReward(), SkipIts(10)], 0.99);
        var records = new PurchaseData();
        records.ProductPurchased(new(product, "t", 1));
        records.ProductPurchased(new(product, "", 2));
        var loaded = Load(Json.Write(records));

        Assert.Equal((30, 2), (loaded.TotalSkipitsPurchased, loaded.GetPurchasesOf("p").Count()));
        // The product was bought twice, yet its no-ads reward is kept once, while the consumable
        // tickets add up.
        Assert.Single(loaded.GetNonConsumableRewards<RewardData>(new NoAdsReward().RewardIdentifier));
        Assert.Equal([true, false, false], new[] { "t", "", "u" }.Select(loaded.HasPurchaseWithTransactionId));
        Assert.DoesNotContain("reward_bundle_identifier", Json.Write(records));
    }

    /// <summary>
    /// Half days tell rounding from cutting off: 1.5 days left reads as 2 and 0.5 as 0. Renewing
    /// with 1.5 days left gives 31.5, read as 32; a period that ran out ten days ago starts again
    /// at 30.
    /// </summary>
    [Theory]
    [InlineData(29.5, 0, 30)]
    [InlineData(28.5, 2, 32)]
    [InlineData(40, 0, 30)]
    public void A_period_without_ads_is_extended_while_it_has_a_day_left(double daysGone, int left, int afterRenewal)
    {
        var records = new PurchaseData();
        records.RegisterTimeLimitedPremium(30);
        _stage.Clock.Advance(TimeSpan.FromDays(daysGone));
        Assert.Equal(left, records.NoAdsDaysLeft);

        records.RegisterTimeLimitedPremium(30);
        Assert.Equal(afterRenewal, records.NoAdsDaysLeft);
    }

    [Fact]
    public void A_period_without_ads_outlasts_a_start_a_year_behind()
    {
        var records = new PurchaseData();
        records.RegisterTimeLimitedPremium(30);
        // The save is loaded while the clock stands a year before the period began, which must not
        // end it. Moving on by 365 + 10 days ends ten days after the start, so 20 of 30 remain.
        _stage.Clock.Advance(TimeSpan.FromDays(-365));
        records = Load(Json.Write(records));
        _stage.Clock.Advance(TimeSpan.FromDays(365 + 10));

        Assert.Equal(20, records.NoAdsDaysLeft);
    }

    [Fact]
    public void A_lost_period_is_rebuilt_from_the_latest_purchase_or_its_flag_is_cleared()
    {
        var (records, now) = (new PurchaseData { IsLimitedTimePremium = true }, _stage.Clock.GetUtcNow());
        // The flag is set but neither a period nor a purchase backs it, so loading clears it. Load
        // fills a new object, so records itself keeps the flag for the second half.
        Assert.False(Load(Json.Write(records)).IsLimitedTimePremium);

        records.ProductPurchased(new(new("week", [new NoAdsReward { Amount = 7 }], 1), "b", now.ToUnixTimeSeconds()));
        // Added last but dated 1000 seconds after the Unix epoch. The 7 days expected below show
        // that the purchase time decides, not the order in the list.
        records.ProductPurchased(new(new("month", [new NoAdsReward { Amount = 30 }], 1), "a", 1000));
        Assert.Equal(7, Load(Json.Write(records)).NoAdsDaysLeft);
    }

    [Fact]
    public void A_vips_end_is_saved_in_the_binary_form_of_a_local_date()
    {
        var end = new DateTime(2030, 1, 2, 3, 4, 5, DateTimeKind.Utc);
        var data = new AdDataContainer { VipEndUtc = end };

        Assert.Equal($"{end.ToLocalTime().ToBinary()}", data.VipEndDate);
        Assert.Equal(end, data.VipEndUtc);
        // A text that is no number gives null instead of an exception.
        Assert.Null(new AdDataContainer { VipEndDate = "soon" }.VipEndUtc);
    }

    [Fact]
    public void A_sheet_becomes_products_with_like_rewards_merged()
    {
        _stage.ExpectError("Couldn't parse price for C!");
        // A row without an id belongs to the product above it; the one before any product goes to
        // the first, A. Repeated ids and like rewards merge, so A gets 5 + 5 = 10 SkipIts. The
        // price "4,99" is refused and becomes 0, and B's missing amount becomes 0 as well.
        var table = new PurchaseConfigDeserialized
        {
            ActiveProducts = ProductConfigCsvConverter.ConvertInternal(
            [
                ["id", "price", "reward", "amount"],
                ["", "", "Loot-Gem_1", "100"],
                ["A", "0.99", "Currency-SkipIts", "5"],
                ["A", "", "Currency-SkipIts", "5", "", "starter"],
                ["C", "4,99", "NoAds", "0"],
                ["", "", "Loot-Gem_1", "1"],
                ["B", "4.99", "NoAds"],
            ]),
        };

        Assert.Equal(
            [
                "A 0.99 starter: Loot-Gem_1 x100, Currency-SkipIts x10", "C 0 : NoAds x0, Loot-Gem_1 x1",
                "B 4.99 : NoAds x0",
            ],
            table.ActiveProducts
                .Select(p => $"{p.BundleId} {p.UsdPrice} {p.RewardBundleId}: {string.Join(", ", p.Rewards)}"));
        // C comes earlier and also has NoAds, but with a gem beside it and no valid price; B has
        // NoAds alone.
        Assert.Equal("B", table.GetNoAdsProduct()!.BundleId);
        // C has two rewards with NoAds among them. A has two without it, and B has only one.
        Assert.Equal("C", Assert.Single(table.GetFilteredByReward(2, RewardType.NoAds)).BundleId);
    }

    [Theory]
    [InlineData(false, true, 3, 0)]
    [InlineData(true, false, 3, 0)]
    [InlineData(true, true, 0, 150)]
    public void The_free_skip_it_comes_once_and_a_vip_who_knew_them_gets_gems_for_the_rest(
        bool isVip, bool wasIntroduced, int tickets, int gems)
    {
        // SavedGame.Begin switches skip-its off before it calls this action, so the value set here
        // is the one in force during loading.
        var data = _stage.LoadSavedGame(container =>
        {
            container.DeclareSignal<CurrencyChangedSignal>();
            var config = ZentarKit.GetItemOrDefault<SkipItsConfiguration>();
            (config.IsEnabled, config.SkipItsPriceAsGem) = (true, 50);
        });
        var introduction = data.Get<SkipItsIntroductionDataContainer>();
        // Loading has already brought the one free ticket, so adding 2 makes 3. The second
        // OnLoaded must add none, and for a VIP who knew them it turns 3 tickets into 3 × 50 = 150
        // gems.
        data.Get<CurrencyData>().Add(CurrencyType.SkipIts, 2, new(Placement.debug));
        (data.Get<AdDataContainer>().IsVip, introduction.IsSkipItsIntroduced) = (isVip, wasIntroduced);
        introduction.OnLoaded();

        Assert.Equal(tickets, data.Get<CurrencyData>().Skipits);
        Assert.Equal(gems, data.Get<LootDataContainer>().GetLoot(LootType.Gem_1));
    }

    [Fact]
    public void Receipts_are_read_and_their_secrets_stay_out_of_the_log()
    {
        // The layers are nested as strings: the receipt holds a payload text, which for Google
        // holds another JSON text and its signature. Apple's payload is taken as it stands.
        var payload = Json.Write(new { json = """{"productId":"p","purchaseToken":"secret"}""", signature = "secret" });
        var receipt = Json.Write(new { Payload = payload });

        var android = new GooglePurchaseData(receipt);
        Assert.Equal(("p", "secret"), (android.json!.productId, android.inAppDataSignature));
        Assert.Equal(payload, new ApplePurchaseData(receipt).inAppPurchasePayload);
        // Cutting five characters breaks the outer JSON, which must give an empty result, not an
        // exception. The log check comes after it to cover this failure too.
        Assert.Equal("", new GooglePurchaseData(receipt[..^5]).inAppPurchaseData);
        Assert.DoesNotContain(_stage.Lines, line => line.Text.Contains("secret"));
    }

    private static CurrencyReward SkipIts(uint count) => new(CurrencyType.SkipIts, count);

    /// <summary>
    /// Takes the same path as SavedGame.Reread, but from a given text. Lists are replaced, not
    /// appended to, and OnLoaded comes last because it works on the filled values.
    /// </summary>
    private static PurchaseData Load(string document)
    {
        var records = new PurchaseData();
        Json.Fill(records, document, JsonLists.Replace);
        records.OnLoaded();
        return records;
    }
}
