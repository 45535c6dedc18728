/*
 * Checks that a paid purchase is granted once, whatever happens between the store's confirmation
 * and the game's save. The tests run games on user folders under one temporary root and copy or
 * damage those folders to stand for a killed program, a full disk or a new installation. A later
 * game opened on such a folder must settle what the store still holds as pending. Results are read
 * from currency, preferences and purchase records, so a missing and a repeated payment both show.
 */
using Game.Meta.Shards;
using static Grimhold.Tests.Till;

namespace Grimhold.Tests;

public sealed class ExactlyOnceTests : IDisposable
{
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("grimhold-purchases");

    /// <summary>
    /// The games are disposed inside the tests, before this deletes the folders they wrote to.
    /// </summary>
    public void Dispose() => _root.Delete(recursive: true);

    [Fact]
    public void Whenever_the_program_dies_after_the_confirmation_the_next_start_has_the_goods_once()
    {
        // What lies on the disk after a frame is what a kill in that frame leaves behind.
        var remains = new Dictionary<string, string>();
        using (var stage = Open(userFolder: Folder("victim")))
        {
            // The registration belongs to the running game, so each game opened on a copy below
            // registers again before its pending purchase is paid.
            AddGemsTo(Keys);
            var purchase = Purchases.PurchaseAsync(Keys);
            stage.Run(0.4);
            Scenes.Find<PurchaseBox>()!.Buy();
            for (var frame = 0; !purchase.IsCompleted; frame++)
            {
                // The bound turns a purchase that never ends into a failure instead of an endless
                // loop.
                Assert.True(frame < 1200, "The purchase does not end.");
                stage.Step();
                // The claim button is pressed as soon as the cards allow it, so that the purchase
                // can come to its end.
                if (Scenes.Find<RewardCardsView>() is { CanClaim: true } cards) cards._claimButton.OnClick.Invoke();

                var state = StateOnDisk(stage.UserFolder);
                // A folder is copied only when its saved state is new. The name is the count
                // before the entry is added, so the copies are called 0, 1, 2 and so on.
                if (!remains.ContainsKey(state)) remains[state] = Copy(stage.UserFolder, $"{remains.Count}");
            }
        }

        // Not saved; saved while the store still waits; finished.
        Assert.True(remains.Count >= 3, $"Only {remains.Count} states were seen.");
        foreach (var folder in remains.Values)
        {
            // The first start may pay what is pending; the second must find nothing left to pay. A
            // double payment would show as 6 keys, 200 gems or a count of 2.
            foreach (var _ in Enumerable.Range(0, 2))
            {
                using var stage = Open(userFolder: folder);
                AddGemsTo(Keys);
                stage.RunUntil(() => !TestStore.Instance.HasPendingPurchases);

                Assert.Equal((3, 100, 1), (KeyCount, Gems, Prefs.GetInt("test_paid")));
                Assert.Single(Records.GetPurchasesOf(Keys));
            }
        }
    }

    [Fact]
    public void An_answer_that_arrives_after_a_reload_is_paid_by_the_new_game()
    {
        using var stage = Open();
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 3);
        var abandoned = Purchases.PurchaseAsync(NoAdsProducts.Simple);
        stage.Await(ApplicationState.ReloadGameAsync());
        var announcements = new List<AdsController.NoAdsSource>();
        // The controller is fetched after the reload, so the subscription is to the instance in
        // place when the 3-second answer arrives.
        AdsController.instance.onAdsDisabled += announcements.Add;
        stage.RunUntil(() => !TestStore.Instance.HasPendingPurchases);

        // The abandoned call reports failure although the product is paid, so its result alone
        // does not tell whether goods were granted.
        Assert.False(stage.Await(abandoned).IsSuccessful);
        Assert.Equal([AdsController.NoAdsSource.Simple], announcements);
        Assert.Single(Records.GetPurchasesOf(NoAdsProducts.Simple));
    }

    [Fact]
    public void A_purchase_whose_save_fails_stays_with_the_store_and_is_paid_at_the_next_start()
    {
        var folder = Folder("full disk");
        string remains;
        using (var stage = Open(userFolder: folder))
        {
            // A folder in the way of the set's record fails every save of more than one file.
            var obstacle = Directory.CreateDirectory(Path.Combine(folder, "unfinished.set.temp"));
            stage.ExpectError("Saving received an exception");
            stage.Buy(Keys);
            Assert.True(TestStore.Instance.HasPendingPurchases);
            obstacle.Delete();
            // The copy is taken while the first game still runs, so nothing it writes while
            // closing can get into it.
            remains = Copy(folder, "remains");
        }

        using var next = Open(userFolder: remains);
        next.RunUntil(() => !TestStore.Instance.HasPendingPurchases);
        Assert.Equal(3, KeyCount);
    }

    [Fact]
    public void Restoring_after_a_logout_brings_back_what_is_kept_for_good_and_repeating_it_adds_nothing()
    {
        var (first, second) = (Folder("first"), Folder("second"));
        using (var stage = Open(userFolder: first))
        {
            stage.Buy(Forever);
            stage.Buy(Keys);
            stage.Await(Purchases.RestorePurchasesAsync());
            // Forever brings 5 keys and Keys brings 3, so 8 means the restore granted neither
            // again.
            Assert.Equal((8, 0), (KeyCount, Gems));
        }

        // Only the store's ledger moves to the second folder: the store knows the purchases, while
        // the game starts without a save.
        File.Copy(Path.Combine(first, StoreLedger.FileName), Path.Combine(second, StoreLedger.FileName));
        using var fresh = Open(userFolder: second);
        var restored = new List<string>();
        Purchases.OnRestored += restored.Add;
        for (var i = 0; i < 3; i++) Assert.True(fresh.Await(Purchases.RestorePurchasesAsync()));

        // Buying it again is a restore too.
        Assert.True(fresh.Buy(Forever).IsRestoration);
        // Three restores and one repeated purchase give four announcements of Forever and none of
        // Keys. The key count stays 0, so even the 5 keys within Forever are not granted again.
        Assert.Equal([Forever, Forever, Forever, Forever], restored);
        Assert.Equal((true, 0, 0), (AdsController.instance.isVIP, KeyCount, Gems));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[{")]
    public void The_list_of_purchases_outlives_damage_to_its_file(string damage)
    {
        var folder = Folder("damaged");
        using (var stage = Open(userFolder: folder))
        {
            stage.Buy(Forever);
            stage.Buy(Keys);
        }

        // The first game is closed before its ledger is overwritten, so it cannot write a sound
        // one over the damage.
        File.WriteAllText(Path.Combine(folder, StoreLedger.FileName), damage);
        using var next = Open(userFolder: folder);

        Assert.Equal([Forever, Keys], ZentarKit.GetPurchasedProducts().Select(product => product.ProductId));
        Assert.True(next.Buy(Forever).IsRestoration, "A product that is owned was sold again.");
    }

    [Fact]
    public void A_restore_gives_what_the_saved_game_lacks_although_its_purchase_is_on_record_but_no_shards_again()
    {
        const string unit = "BarricadeBasic";
        using var stage = Open();
        Purchases.DeserializedConfig.GetByBundleId(Forever)!.Rewards.Add(new ShardReward(unit, 4));
        stage.Buy(Forever);
        // Turning VIP off takes away the benefit while the purchase stays on record. The restore
        // must bring VIP back and leave the shards at 4, not 8.
        AdsController.instance.isVIPActive = false;

        stage.Await(Purchases.RestorePurchasesAsync());

        Assert.Equal(
            (true, 4), (AdsController.instance.isVIP, DataManager.Instance.Get<ShardsData>().GetShardBalance(unit)));
    }

    private static string StateOnDisk(string folder)
    {
        // Writes still in progress are finished first; otherwise the text, and the copy made right
        // after it, could miss this frame's save.
        Files.FinishWrites();
        var files = Directory.GetFiles(folder, "PurchaseData.data", SearchOption.AllDirectories)
            .Concat(Directory.GetFiles(folder, "*.json"));
        return string.Join('\n', files.Select(File.ReadAllText));
    }

    private string Folder(string name) => _root.CreateSubdirectory(name).FullName;

    private string Copy(string source, string name)
    {
        var target = Folder(name);
        foreach (var file in Directory.GetFiles(source, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(target, Path.GetRelativePath(source, file));
            // The relative path may contain subfolders, and File.Copy does not create them.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        return target;
    }
}
