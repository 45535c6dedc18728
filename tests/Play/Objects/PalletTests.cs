/*
 * Plays the loot pallet through its whole round: a timer runs out, an offer appears, a video or
 * gems pay for it, and the timer starts again. Start sets the price, the pad and the times before
 * the world is entered, and suspending the stage for 300 seconds then brings the offer up. Many
 * tests concern presses meant for steering or for the offer, which must not buy in the popup that
 * opens beneath the finger. Gems and planks are counted to tell whether a purchase happened.
 */
using Grimhold.Content;
using Grimhold.Debug;
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class PalletTests
{
    private static Pallet Pallet => Current.pallets!.pallets[0];

    /// <summary>
    /// Adds planks in the wallet to those on the ground, so the sum holds however many the hero has
    /// already picked up.
    /// </summary>
    private static int PlanksInSight =>
        Owned(Plank_1) + LootYard.Lying.Sum(loot => loot.lootType == Plank_1 ? (int)loot.amount : 0);

    [Theory]
    [InlineData(false, 240)]
    [InlineData(true, 0)]
    public void A_new_pallet_starts_with_the_time_of_a_vip_gone_by(bool isVip, int seconds)
    {
        using var stage = Start(gems: 0, data => data.Get<AdDataContainer>().IsVip = isVip);
        Assert.Equal(isVip, Pallet.IsOffered);
        Assert.Equal(seconds, Pallet.Require<PalletTimer>().SecondsLeft, tolerance: 5);
    }

    [Fact]
    public void A_refilled_pallet_pays_for_its_video_again()
    {
        using var stage = Start(gems: 0);
        stage.DropSkipIts();

        foreach (var total in new[] { 50, 100 })
        {
            // As long as a full wait, so it fills the pallet from the shortened first count as
            // well as from the full count after a payout.
            stage.Suspend(TimeSpan.FromSeconds(300));
            stage.StandAt(Pallet.Transform.Position - Vector3.Forward * 2, seconds: 1);
            stage.Press(Pallet.Require<PalleteUI>().rvButton);
            stage.WatchAd();
            stage.Run(2);
            Assert.Equal((total, false), (PlanksInSight, Pallet.IsOffered));
        }

        stage.Reload();
        // The running wait must survive the load, or a reload would bring a free new offer.
        Assert.False(Pallet.IsOffered);
    }

    [Fact]
    public void With_a_price_in_gems_it_is_sold_in_a_popup()
    {
        using var stage = Start(gems: 30);
        Give(Gem_1, 70);
        stage.Suspend(TimeSpan.FromSeconds(300));
        stage.StandAt(Pallet.Transform.Position - Vector3.Forward * 2, seconds: 1);

        stage.Press(Pallet.Require<PalleteUI>().getButton);
        stage.Run(1);
        Assert.True(Time.IsPaused);
        var buy = Scenes.Find<LootPalletScreen>()!.purchaseButton;
        stage.Press(buy);
        // The second press on the same button must not charge again: 70 - 30 leaves 40 gems, where
        // a double sale would leave 10.
        stage.Press(buy);
        stage.Run(2);

        Assert.Equal((50, 40, false), (PlanksInSight, Owned(Gem_1), Time.IsPaused));
    }

    [Fact]
    public void Its_pad_is_there_only_with_an_offer_and_notices_a_hero_who_has_waited_for_it()
    {
        using var stage = Start(gems: 30, hasPad: true);
        Give(Gem_1, 30);
        Assert.False(Pallet.area.IsActive);

        // The hero takes his place while the pad is still hidden, so the pad has to notice someone
        // who is already inside when it appears.
        stage.StandAt(Pallet.area.Transform.Position, seconds: 1);
        stage.Suspend(TimeSpan.FromSeconds(300));
        stage.RunUntil(() => Scenes.Find<LootPalletScreen>() is not null, limit: 3);
        // The popup disregards presses for a moment after it opens, so the purchase has to wait.
        stage.Run(0.5);
        stage.Press(Scenes.Find<LootPalletScreen>()!.purchaseButton);
        stage.Run(1);

        Assert.Equal((false, false), (Pallet.area.IsActive, Pallet.IsOffered));
    }

    [Fact]
    public void The_second_click_on_its_offer_does_not_pay_the_price_that_has_come_up_there()
    {
        using var stage = Enter(_ => Setting<GemsRVConfig>().LootPaletteGemsPrice = 30, level: 9);
        Give(Gem_1, 30);
        // The pallet's room is opened and its timer ended by hand, which gives an offer without
        // playing through the level.
        Pallet.reqRoom!.OpenRoom();
        Pallet.OnTimerComplete();
        stage.StandAt(Pallet.Transform.Position + Vector3.Right * 2, seconds: 3);

        var offer = Pallet.Require<PalleteUI>().getButton.Object.Rect.ScreenBox;
        // A spot 10 inside the lower bound of the offer, where the popup's price button will also
        // lie, as the assert below confirms.
        var place = offer.Center with { Y = offer.Min.Y + 10 };
        stage.Press(place);
        stage.Run(0.35);
        Assert.True(Scenes.Find<LootPalletScreen>()!.purchaseButton.Object.Rect.ScreenBox.Contains(place));
        // The same spot pressed again 0.35 seconds later counts as a double click on the offer, so
        // the 30 gems stay.
        stage.Press(place);
        Assert.Equal(30, Owned(Gem_1));

        stage.Run(0.6);
        stage.Press(place);
        Assert.Equal(0, Owned(Gem_1));
    }

    [Theory]
    [InlineData(0, 3, 30)]
    [InlineData(0.6, 1, 30)]
    [InlineData(1, 1, 0)]
    public void A_thumb_that_steers_in_strokes_buys_a_pallet_only_once_the_player_has_seen_it(
        double restOfStroke, int strokes, int gemsLeft)
    {
        using var stage = Start(gems: 30, hasPad: true);
        Give(Gem_1, 30);
        stage.Suspend(TimeSpan.FromSeconds(300));

        // The finger is already down when the popup opens, which makes this the rest of a steering
        // stroke and not a choice to buy.
        stage.Hold(Thumb.Home);
        Hero.Position = Pallet.area.Transform.Position;
        stage.RunUntil(() => Scenes.Find<LootPalletScreen>()?.GetState() == ScreenState.Opened);
        stage.Run(restOfStroke);
        stage.Release();
        var price = Scenes.Find<LootPalletScreen>()!.purchaseButton;
        for (var stroke = 0; stroke < strokes; stroke++)
        {
            stage.Run(stroke == 0 ? 0 : 0.25);
            stage.Press(price);
        }

        Assert.Equal(gemsLeft, Owned(Gem_1));

        // Half a second without a stroke is enough for the next press to count, so the guard
        // delays a purchase but does not block it.
        stage.Run(0.5);
        stage.Press(price);
        Assert.Equal(0, Owned(Gem_1));
    }

    [Fact]
    public void A_stroke_that_begins_just_when_the_pad_under_a_resting_hero_has_filled_buys_nothing()
    {
        using var stage = Start(gems: 30, hasPad: true);
        Give(Gem_1, 30);
        stage.Suspend(TimeSpan.FromSeconds(300));

        stage.Hold(Thumb.Home);
        Hero.Position = Pallet.area.Transform.Position;
        stage.Run(0.1);
        // The finger is lifted before the pad has filled, so here the popup opens with no stroke
        // under way, unlike in the test above.
        stage.Release();
        stage.RunUntil(() => Scenes.Find<LootPalletScreen>()?.GetState() == ScreenState.Opened);
        var price = Scenes.Find<LootPalletScreen>()!.purchaseButton;
        stage.Press(price);
        Assert.Equal(30, Owned(Gem_1));

        stage.Run(0.5);
        stage.Press(price);
        Assert.Equal(0, Owned(Gem_1));
    }

    [Fact]
    public void A_drag_that_begins_on_the_offer_steers_the_hero_also_when_he_has_left_it()
    {
        using var stage = Start(gems: 30);
        stage.Suspend(TimeSpan.FromSeconds(300));
        stage.StandAt(Pallet.Transform.Position - Vector3.Forward * 2, seconds: 1);
        var (start, button) = (Hero.Position, Pallet.Require<PalleteUI>().getButton);
        var finger = button.Object.Rect.ScreenBox.Center;

        stage.Hold(finger);
        stage.MoveTo(finger - new Vector2(0, 120));
        stage.Run(1.5);
        // The button the drag began on has vanished by now, yet the finger must go on steering:
        // the hero covers 6 to 8 units in 1.5 seconds.
        Assert.False(button.IsActiveAndEnabled);
        Assert.InRange(start.Z - Hero.Position.Z, 6, 8);

        stage.Release();
        stage.Run(1);
        // Letting go must not count as a click on the offer where the drag began.
        Assert.Null(Scenes.Find<LootPalletScreen>());
    }

    private static Stage Start(int gems, Action<DataManager>? save = null, bool hasPad = false)
    {
        return EnterLawn(save: save, arrange: Arrange);

        // Handed to the lawn as its arrange step, so that price, pad and times are set before the
        // pallet reads them. A price of 0 gives the offer its video button, any other used here
        // the button that opens the popup.
        void Arrange()
        {
            var config = Setting<GemsRVConfig>();
            (config.LootPaletteGemsPrice, config.UsePalletArea) = (gems, hasPad);
            Assets.Replace(() => ObjectTable.Read() with { PalletSeconds = 300, PalletVipSeconds = 60 });
        }
    }
}
