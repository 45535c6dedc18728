/*
 * Verifies how CurrencyData adds, spends and saves, and how prices and offers are read and shown.
 * The constructor loads a saved game and subscribes to the change signal, so _changes lists what
 * the wallet announced, in order. Tests compare this list with the balance, because a refused or
 * shortened change must show correctly in both.
 */
using static Grimhold.Economy.CurrencyType;

namespace Grimhold.Tests;

public sealed class CurrencyWalletTests : IDisposable
{
    private static readonly AnalyticsPlacement Shop = new(Placement.shop, "abc");

    private readonly Stage _stage = Stage.Start();
    private readonly CurrencyData _wallet;
    private readonly List<CurrencyChangedSignal> _changes = [];

    public CurrencyWalletTests()
    {
        // The signal is declared while the game is being loaded, ahead of the subscription on the
        // next line.
        _wallet = _stage.LoadSavedGame(project => project.DeclareSignal<CurrencyChangedSignal>()).Get<CurrencyData>();
        Project.Container.Resolve<SignalBus>().Subscribe<CurrencyChangedSignal>(_changes.Add);
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(2, true, 0)]
    [InlineData(3, false, 2)]
    [InlineData(0, false, 2)]
    [InlineData(-1, false, 2)]
    public void A_spend_takes_all_of_a_positive_price_or_leaves_no_trace(long price, bool isSpent, long left)
    {
        _wallet.Add(KeyRare, 2, Shop);
        // A negative amount must neither lower the balance of 2 nor send a signal, which is why
        // the expected changes below begin with a single 2.
        _wallet.Add(KeyRare, -5, Shop);

        Assert.Equal(isSpent, _wallet.Spend(KeyRare, price, Shop));
        Assert.Equal(left, _wallet.GetReactiveAmount(KeyRare).CurrentValue);
        // Price 2 empties the wallet and adds a change of -2. Price 3 is too high, and 0 and -1
        // are not positive; these leave only the first change.
        Assert.Equal(isSpent ? [2, -2] : [2], _changes.Select(change => change.Diff));
    }

    [Fact]
    public void A_full_wallet_reports_only_what_it_took()
    {
        // Only 7 of the 10 still fit below the maximum of a long. The signal carries the full
        // balance and 7, not the 10 that were asked for.
        _wallet.Add(KeyBasic, long.MaxValue - 7, Shop);
        _wallet.Add(KeyBasic, 10, Shop);

        Assert.Equal(new CurrencyChangedSignal(KeyBasic, long.MaxValue, 7), _changes[^1]);
    }

    [Fact]
    public void Amounts_are_saved_as_plain_numbers_and_damaged_ones_read_as_none()
    {
        // Null and -4 both read as 0 and are written back as 0. The saved key is SkipIts, although
        // the member is spelled Skipits.
        var read = Json.Read<CurrencyData>("""{"currencies":{"SkipIts":3,"KeyRare":null,"KeyBasic":-4}}""");
        Assert.Equal((3, 0, 0), (read.Skipits, read.GetAmount(KeyRare), read.GetAmount(KeyBasic)));
        Assert.Equal("""{"currencies":{"SkipIts":3,"KeyRare":0,"KeyBasic":0}}""", Json.Write(read));
    }

    [Fact]
    public void A_price_is_written_without_the_members_of_other_ways_of_paying()
    {
        // The currency is set on purpose although the price is paid in loot; it must be missing
        // from the written text.
        var price = new PurchaseConfigurationData(PurchaseType.Loot, LootType.Coin_1, 250) { CurrencyType = KeyRare };

        Assert.Equal("""{"purchase_type":"Loot","loot_type":"Coin_1","cost":250}""", Json.Write(price));
        Assert.Equal([PurchaseType.Loot], Enum.GetValues<PurchaseType>().Where(price.ShouldEnable));
    }

    [Fact]
    public void The_keys_are_the_currencies_that_open_loot_boxes() =>
        Assert.Equal([KeyBasic, KeyRare, KeyLegendary], CurrencyUtil.KeyTypes);

    [Fact]
    public void An_offer_lists_the_options_of_its_valid_prices()
    {
        var offer = Json.Read<PurchasableRewardData>(
            """{"purchase_data":[{"purchase_type":"None"},{},{"purchase_type":"IAP","iap_bundle_id":"pack"}]}""");

        Assert.Equal([new(PurchaseType.Free), new PurchaseOption(PurchaseType.IAP, "pack")], offer.PurchaseOptions);
    }

    /// <summary>
    /// For a lack of 3 the packs 5, 10, 25 and 60 would do, but only the two smallest and the
    /// largest are shown. A pack of 5 does not cover a lack of 5, as it must give more. For 100 no
    /// pack suffices, and the largest is offered all the same.
    /// </summary>
    [Theory]
    [InlineData(3, "5 10 60")]
    [InlineData(5, "10 25 60")]
    [InlineData(30, "60")]
    [InlineData(100, "60")]
    public void A_player_who_is_short_is_offered_packs_that_give_more_than_he_lacks(int lacking, string packs) =>
        Assert.Equal(packs, string.Join(' ', CurrencyResupplyScreen.ChoosePacks([25, 5, 60, 10], n => n, lacking)));
}
