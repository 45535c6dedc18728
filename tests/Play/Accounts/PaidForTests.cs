/*
 * Checks that VIP, ad-free time and purchases survive when one save of an account replaces
 * another. Two devices, A and B, take turns: a stage is disposed before the next one starts,
 * because the game's state sits in static singletons that always show the running device. A
 * typically signs in and saves to the cloud, then B enters the same account and the player picks a
 * save. The saves have different levels, 9 or 4, so the level tells which one was kept, and the
 * purchases must hold what either of them knew.
 */
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

public sealed class PaidForTests : IDisposable
{
    private readonly AccountDevices _devices = new();

    public void Dispose() => _devices.Dispose();

    /// <summary>
    /// B always has 30 days. The longer period wins and the two are not added: 7 against 30 leaves
    /// 30, and 60 against 30 leaves 60.
    /// </summary>
    [Theory]
    [InlineData(0, 30)]
    [InlineData(7, 30)]
    [InlineData(60, 60)]
    public void A_period_without_ads_gives_way_only_to_a_longer_one_of_the_other_save(int daysInCloud, int daysLeft)
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(9);

            // Like those of a free box. The records list them with what was paid for.
            Service<RewardManager>().SaveRewardsSilently([new ShardReward("M4", 5)], new(Placement.shop));
            if (daysInCloud > 0) DataManager.Instance.Get<PurchaseData>().RegisterTimeLimitedPremium(daysInCloud);
            // Marks the containers as changed, also those this test has not touched, so that the
            // cloud gets a full save.
            foreach (var record in DataManager.Instance.Containers) record.SetDirty();
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var b = _devices.Start("B");
        SetLevel(4);
        // The level and the purchases of B must be set before the account name is entered, as that
        // brings up the choice between the saves.
        DataManager.Instance.Get<PurchaseData>().RegisterTimeLimitedPremium(30);
        AdsController.instance.EnableRenewableVIP();
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        var purchases = DataManager.Instance.Get<PurchaseData>();
        Assert.Equal((9, daysLeft), (DataManager.Instance.CurrentLevel, purchases.NoAdsDaysLeft));
        // Only B had the VIP, and B's save was given up, so it must have been carried over into
        // the cloud's save.
        Assert.True(AdsController.instance is { isVIP: true, isRenewableVIPActive: true });
    }

    [Fact]
    public void A_permanent_vip_and_the_end_of_ads_by_any_purchase_outlast_the_change_to_a_save_without_purchases()
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);
        using var b = _devices.Start("B");
        SetLevel(4);
        // With this setting a single purchase of the VIP has to yield both flags checked at the
        // end. A's save has no purchases, so neither flag can come from there.
        ConfigManager.Instance.Get<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase = true;
        b.Buy(NoAdsProducts.Vip);
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        Assert.True(AdsController.instance is { isVIP: true, isNoAdsSimpleOrSpecialOfferActive: true });
    }

    /// <summary>
    /// Runs both ways round: the VIP is in the cloud and the end of ads on B, or the reverse.
    /// Either way both must be active after the cloud's save is taken.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_vip_and_an_end_of_ads_add_up_when_one_save_takes_the_others_place(bool isVipInCloud)
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(9);
            Pay(isVipInCloud);
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var b = _devices.Start("B");
        SetLevel(4);
        Pay(!isVipInCloud);
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        Assert.True(AdsController.instance is { isRenewableVIPActive: true, isNoAdsSimpleOrSpecialOfferActive: true });

        static void Pay(bool forVip)
        {
            if (forVip) AdsController.instance.EnableRenewableVIP();
            else AdsController.instance.EnableNoAdsSimple();
        }
    }

    /// <summary>
    /// An amount of 0 days still makes the player ad-free: HasNoAds is true and ads are off
    /// although NoAdsDaysLeft is 0. That state must not be lost when the cloud's save brings a
    /// purchase of its own.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(0)]
    public void A_player_without_ads_sees_none_either_after_the_change_to_a_save_with_purchases(int days)
    {
        const string keys = "com.zentar.grimhold.keys_rare_3";
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(9);
            a.Buy(keys);
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var b = _devices.Start("B");
        SetLevel(4);
        Service<RewardManager>().SaveRewardSilently(new NoAdsReward { Amount = days }, new(Placement.shop));
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        var purchases = DataManager.Instance.Get<PurchaseData>();
        Assert.True(purchases is { HasNoAds: true } && purchases.IsProductPurchased(keys));
        Assert.Equal((days, false), (purchases.NoAdsDaysLeft, AdsController.instance.isAdsEnabled));
    }

    [Fact]
    public void What_was_paid_for_outlasts_another_devices_save_reaches_that_device_and_follows_the_account()
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(9);
            DataManager.Instance.Get<PurchaseData>().RegisterTimeLimitedPremium(30);
            AdsController.instance.EnableRenewableVIP();
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using (var b = _devices.Start("B"))
        {
            SetLevel(4);
            b.EnterAccountName("G");
            // B's level 4 is kept, while the VIP and the 30 days are known only to the save that
            // is given up here.
            b.PressWhenShown("Keep This device");
            b.ExpectToast("account_signin_success");
            Assert.True(b.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        // Its session ended with the account that was given up.
        using (var a = _devices.Start("A", error: "Error getting account info"))
        {
            // The save makes A meet the newer one of B in the cloud, which leads to the choice.
            DataManager.Instance.SaveNextFrame();
            a.PressWhenShown("Keep Cloud");
            a.RunThroughReload();
            // Level 4 comes from B and the purchases once came from A, so the save that B uploaded
            // must contain both.
            Assert.Equal((4, true, 30), Paid());
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var again = _devices.Start("B");
        Assert.Equal((4, true, 30), Paid());

        again.ConfirmInSettings("Sign out");
        again.RunThroughReload();
        // Signing out leaves a fresh game at level 1 without VIP or ad-free days: what was paid
        // for stays with the account and not with the device. Signing in again brings it back.
        Assert.Equal((1, false, 0), Paid());

        again.EnterAccountName("G");
        again.PressWhenShown("Keep Cloud");
        again.RunThroughReload();
        Assert.Equal((4, true, 30), Paid());

        static (int Level, bool IsVip, int DaysWithoutAds) Paid() =>
            (DataManager.Instance.CurrentLevel, AdsController.instance.isVIP,
                DataManager.Instance.Get<PurchaseData>().NoAdsDaysLeft);
    }

    /// <summary>
    /// At sign-in, B meets the account for the first time after A has paid. Otherwise B has signed
    /// in before that, and finds A's newer save only when it writes its own.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_only_the_given_up_save_knows_to_be_paid_for_goes_to_the_one_that_is_kept(bool atSignIn)
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);
        if (!atSignIn)
        {
            using var b = _devices.Start("B");
            b.EnterAccountName("G");
            b.PressWhenShown("Keep Cloud");
            b.RunThroughReload();
        }

        using (var a = _devices.Start("A"))
        {
            DataManager.Instance.Get<PurchaseData>().RegisterTimeLimitedPremium(30);
            AdsController.instance.EnableRenewableVIP();
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        // In the second case B starts offline, so that it cannot load A's save at the start and
        // runs into the conflict afterwards.
        using (var b = _devices.Start("B", isOnline: atSignIn))
        {
            App.IsOnline = true;
            SetLevel(4);
            if (atSignIn) b.EnterAccountName("G");
            else DataManager.Instance.SaveNextFrame();
            b.PressWhenShown("Keep This device");
            // The kept save is complete only once the choice is settled, so the check waits for
            // the screen to close.
            b.RunUntil(() => !Screens.IsOpen<IDataConflictScreen>());
            AssertPaid();
        }

        // A second start shows that the purchases were stored and not just held in memory.
        using var again = _devices.Start("B");
        AssertPaid();

        static void AssertPaid()
        {
            var daysLeft = DataManager.Instance.Get<PurchaseData>().NoAdsDaysLeft;
            Assert.Equal((4, 30), (DataManager.Instance.CurrentLevel, daysLeft));
            Assert.Equal((true, true), (AdsController.instance.isVIP, ZentarPremium.IsPremium()));
        }
    }
}
