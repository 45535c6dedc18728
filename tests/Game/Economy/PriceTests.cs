/*
 * Tests how a price is read from the cells of a sheet and from JSON. The first test writes the
 * parsed price back as JSON, so one text shows its members, and null stands for a refused row.
 */
namespace Grimhold.Tests;

public sealed class PriceTests
{
    /// <summary>
    /// 2.9 is cut to 2. 16777217 is one more than a float can count exactly, so it shows that no
    /// float is involved. 5000000000 exceeds a uint, and a cost of 0 or none is refused.
    /// </summary>
    [Theory]
    [InlineData("Free", """{"purchase_type":"Free"}""")]
    [InlineData("Currency;SkipIts;2.9", """{"purchase_type":"Currency","currency_type":"SkipIts","cost":2}""")]
    [InlineData("Loot;Gem_1;16777217", """{"purchase_type":"Loot","loot_type":"Gem_1","cost":16777217}""")]
    [InlineData("Loot;Gem_1;1,200,000", """{"purchase_type":"Loot","loot_type":"Gem_1","cost":1200000}""")]
    [InlineData("Loot;Gem_1;2,9", "null")]
    [InlineData("IAP;pack;", """{"purchase_type":"IAP","iap_bundle_id":"pack"}""")]
    [InlineData("Shard; ;3", "null")]
    [InlineData("Currency;KeyRare", "null")]
    [InlineData("Currency;SkipIts;0", "null")]
    [InlineData("Loot;Gem_1;5000000000", "null")]
    [InlineData("free;x;y", "null")]
    public void A_row_of_a_sheet_gives_the_same_price_in_every_language(string row, string expected)
    {
        using var stage = Stage.Start();
        // German numbers use the comma as decimal sign and the point for groups, so parsing by the
        // current culture could turn 2.9 into 29.
        using var german = new GermanNumbers();
        row.Split(';').TryParsePurchaseConfiguration(out var price);

        Assert.Equal(expected, Json.Write(price));
    }

    [Fact]
    public void A_mistyped_way_of_paying_is_logged_and_does_not_make_a_thing_free()
    {
        using var stage = Stage.Start();
        stage.ExpectError("Gold");
        var price = Json.Read<PurchaseConfigurationData>("""{"purchase_type":"Gold","cost":5}""");

        // An unknown type becomes None and not Free, while the cost beside it is still read.
        Assert.Equal((PurchaseType.None, 5u), (price.PurchaseType, price.Cost));
    }
}
