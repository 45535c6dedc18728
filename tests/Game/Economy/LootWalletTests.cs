/*
 * Follows loot through its wallets: which wallet an amount goes to, what can be reserved or spent,
 * and what is saved or taken over from old preferences. Wallets are kept by id, and the story and
 * hardcore ones are chosen by game mode and loot type. The constructor turns the container's three
 * events into short texts in _events, so one string shows both the changes and their order.
 */
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class LootWalletTests : IDisposable
{
    private const string Story = LootUtility.StoryModeDataID;
    private const string Hardcore = LootUtility.HardcoreModeDataID;

    private static readonly AnalyticsPlacement Shop = new(Placement.shop, "abc");

    private readonly Stage _stage = Stage.Start();
    private readonly LootDataContainer _wallets;
    private readonly List<string> _events = [];

    public LootWalletTests()
    {
        _wallets = _stage.LoadSavedGame().Get<LootDataContainer>();
        // The sign tells which event fired: + and - carry the amount that really moved, and = the
        // balance after it.
        _wallets.OnLootValueIncreased += (_, _, value) => _events.Add($"+{value}");
        _wallets.OnLootValueDecreased += (_, _, value) => _events.Add($"-{value}");
        _wallets.OnLootValueChanged += (_, _, value) => _events.Add($"={value}");
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// A gem found in hardcore still goes to the story wallet, a brick found there stays in
    /// hardcore, and a brick from the base goes to the story wallet.
    /// </summary>
    [Theory]
    [InlineData(GameMode.Hardcore, Gem_1, Story)]
    [InlineData(GameMode.Hardcore, Brick_1, Hardcore)]
    [InlineData(GameMode.Base, Brick_1, Story)]
    public void Only_the_materials_of_hardcore_have_a_wallet_of_their_own(GameMode mode, LootType type, string wallet)
    {
        // The mode must be set first, because AddLoot is given no wallet and depends on it.
        // GetSpendRequest has to pick the same wallet, or loot could be earned in one and charged
        // to another.
        DataManager.Instance.Get<CoreGameplayDataContainer>().CurrentGameMode = mode;

        _wallets.AddLoot(type, 5, Shop);

        Assert.Equal([(type, 5)], _wallets.GetLootsFrom(wallet).Where(loot => !loot.Balance.IsZero));
        Assert.Equal(wallet, LootUtility.GetSpendRequest(type, 1, Shop).DataID);
    }

    [Fact]
    public void Signs_are_ignored_and_only_an_amount_of_nothing_goes_unannounced()
    {
        // Adding 0 is silent. Adding -5 counts as 5, and removing -9 counts as 9 but takes only
        // the 5 that are there. The two removals of Tube_1, of which there is none, give a single
        // -0 =0 between them.
        _wallets.AddLoot(Brick_1, 0, Shop);
        _wallets.AddLoot(Brick_1, -5, Shop);
        _wallets.RemoveLoot(Brick_1, -9, Shop);
        _wallets.RemoveLoot(Tube_1, 1, Shop);
        _wallets.RemoveLoot(Tube_1, 1, Shop, wallet: "missing");

        Assert.Equal("+5 =5 -5 =0 -0 =0", string.Join(' ', _events));
    }

    [Fact]
    public void What_is_reserved_cannot_be_spent_and_is_saved_as_if_it_were_free()
    {
        _wallets.AddLoot(Brick_1, 10, Shop);
        // Reserving looks like a decrease to listeners: 10 becomes 6. A request for 7 therefore
        // fails, and the removal of 10 below takes only 6.
        _wallets.ReserveLoot(Brick_1, 4);
        Assert.False(_wallets.CanSpend(Story, Brick_1, 7));

        _wallets.RemoveLoot(Brick_1, 10, Shop);

        Assert.Equal("+10 =10 -4 =6 -6 =0", string.Join(' ', _events));
        // The 4 reserved pieces are written as part of the balance, so a reservation that is still
        // open when the game ends does not lose them.
        Assert.Equal(4, Json.Read<LootDataContainer>(Json.Write(_wallets))!.GetLootFrom(Story, Brick_1));
    }

    [Fact]
    public void Reserving_and_releasing_too_much_is_cut_and_logged()
    {
        _stage.ExpectError("Tried to remove 1 reserved Brick_1 but there is no reserve!");
        _stage.ExpectError("Brick_1 has 10 but requested 12");
        _stage.ExpectError("Brick_1 existing 10, removed 15");
        _wallets.AddLoot(Brick_1, 10, Shop);

        // Nothing is reserved yet, so this logs an error and raises no event. The next call
        // reserves 10 of the wanted 12, and the last gives back those 10 instead of 15.
        _wallets.ReleaseReservedLoot(Brick_1, 1);
        _wallets.ReserveLoot(Brick_1, 12);
        _wallets.ReleaseReservedLoot(Brick_1, 15);

        Assert.Equal("+10 =10 -10 =0 +10 =10", string.Join(' ', _events));
    }

    [Fact]
    public void Deleting_a_wallet_reports_its_gems_and_the_story_wallet_cannot_be_deleted()
    {
        // Both wallets get the same loot and the same attempt to delete them. Afterwards zone is
        // gone, and the 3 gems that remain are those of the story.
        foreach (var id in new[] { Story, "zone" })
        {
            _wallets.AddLootTo(id, Gem_1, 3, new(Placement.debug));
            _wallets.AddLootTo(id, Brick_1, 3, Shop);
            _wallets.RemoveData(id, Shop);
        }

        Assert.Equal((3, false), ((int)_wallets.GetLoot(Gem_1), _wallets.IsDataExist("zone")));
        // The stage runs on before the events are counted. The deleted gems account for the one
        // item_transaction; the gems added for debugging and the bricks add none.
        _stage.Run(10);
        Assert.Single(ZKAnalytics.Events, report => report.Name == "item_transaction");
    }

    [Theory]
    [InlineData("1500", 1500)]
    [InlineData("-3", 0)]
    [InlineData("many", 0)]
    public void Old_preferences_become_a_wallet_once(string text, int coins)
    {
        Prefs.SetString("PLC_Coin_1_LA", text);
        // A new container is loaded after the preference has been set, since OnLoaded is what
        // takes the old amount over.
        var wallets = new LootDataContainer();
        wallets.OnLoaded();
        wallets.AddLootTo(Story, Coin_1, 1, Shop);

        // The second load must neither add the coins again nor overwrite the one added in between:
        // 1500 gives 1501, not 3001 or 1500. Unreadable and negative texts count as 0.
        wallets.OnLoaded();

        Assert.Equal(coins + 1, wallets.GetLootFrom(Story, Coin_1));
        Assert.True(wallets.IsMigrated(Hardcore));
    }
}
