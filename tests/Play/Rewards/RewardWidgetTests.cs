/*
 * Checks the widgets around a grant: counters and targets that icons fly to, shelves that show and
 * claim rewards, the hand of cards, the loss shown on a loot bar and the introduction of a button.
 * Flights are started by a grant without cards or by firing a signal on the SignalBus. The tests
 * then run Stage to just before or after a known moment, such as the landing at about 1.5 seconds,
 * and compare positions, scales or texts.
 */
using Grimhold.Content;
using HelperSystems.DooberSystem;

namespace Grimhold.Tests;

public sealed class RewardWidgetTests : RewardTest
{
    [Fact]
    public void Icons_fly_to_the_foremost_counter_which_alone_pulses_and_all_are_released()
    {
        // The lowest order is the foremost, and among equals the counter added last: of 0, 0 and 5
        // it is the second that pulses.
        RewardReceiver[] counters = [.. new[] { 0, 0, 5 }.Select(order => AddCounter("Currency-KeyBasic", order))];
        var arrivals = 0;
        foreach (var counter in counters) counter.OnReceivedReward += () => arrivals++;

        Rewards.SaveRewardWithCardView(Reward("Currency-KeyBasic", 5000), Gift, showCards: false).Forget();
        // Shortly after the first landing, while the pulse is still to be seen.
        Stage.Run(1.6);
        Assert.Equal([false, true, false], counters.Select(counter => counter.Transform.LocalScale.X > 1));

        Stage.Run(1.5);
        // Three arrivals for three counters: each is told once, however many icons fly and whether
        // or not they fly to it.
        Assert.Equal((3, Vector3.One), (arrivals, counters[1].Transform.LocalScale));
    }

    [Fact]
    public void A_flight_whose_counter_is_gone_still_releases_the_others()
    {
        // With equal priority the later counter is the foremost, so the icons head for target.
        var (other, target) = (AddCounter("Currency-KeyBasic"), AddCounter("Currency-KeyBasic"));
        Rewards.SaveRewardWithCardView(Reward("Currency-KeyBasic"), Gift, showCards: false).Forget();

        target.Object.Destroy();

        // The loss of the target must not release the other counter early; that happens when the
        // flight ends.
        Assert.True(other.WillReceive);
        Stage.RunUntil(() => !other.WillReceive);
    }

    [Fact]
    public void A_flight_that_names_its_receiver_passes_the_counter_by_and_still_releases_it()
    {
        var (counter, key) = (AddCounter("Currency-KeyBasic"), Reward("Currency-KeyBasic"));
        var named = Canvas.AddIcon("Chest", null).At(Anchor.BottomLeft).Object
            .Add(new DooberRewardReceiverMono { _rewardType = CurrencyType.KeyBasic });
        // Makes the counter wait for this reward before any icon is sent, which is the state the
        // flight must later undo.
        Rewards.WillSendDoobers([key]);
        Stage.Step();

        // With a receiver given, the icon goes there and no counter is looked up.
        TestGame.Service<SignalBus>().Fire(new SendRewardDoobersSignal(key, Receiver: named));
        Assert.True(counter.WillReceive);
        Stage.Run(1.6);

        var icon = ((DooberScreen)Screens.GetScreen<IDooberScreen>()!).FindBelow<DooberViewBase>()!;
        Assert.Equal(0, Vector3.Distance(named.Transform.Position, icon.Transform.Position), 0.01);
        Assert.False(counter.WillReceive);
    }

    [Fact]
    public void Generic_icons_land_on_the_foremost_target_that_still_exists_also_in_a_window_that_grows_meanwhile()
    {
        var targets = new[] { 5, 2, 1 }.Select(priority => Canvas.AddIcon("Target", null)
            .At(Anchor.Left, 100 * priority)
            .Object.Add(new GenericDooberTargetMono { _priority = priority })).ToArray();
        // Removes the foremost target, priority 1, so that priority 2 at index 1 is next in line.
        targets[2].Object.Destroy();
        Stage.Step();

        TestGame.Service<SignalBus>().Fire(new SendGenericDooberSignal(null, targets[0], LootType.Gem_1.Icon(), 1));
        Stage.Run(0.5);
        // The window doubles in mid-flight and moves the target, so an end point computed at the
        // start would miss it.
        Screen.Resize(Screen.Width * 2, Screen.Height * 2);
        Stage.Run(1.1);

        var icon = ((DooberScreen)Screens.GetScreen<IDooberScreen>()!).FindBelow<DooberViewBase>()!;
        Assert.Equal(0, Vector3.Distance(targets[1].Transform.Position, icon.Transform.Position), 0.01);
    }

    [Fact]
    public void A_shelf_shows_final_rewards_up_to_its_limit_and_grants_them_all_once_when_active()
    {
        // Three draws of equal weight but different amounts: if the shelf drew once to show and
        // again to grant, the two could differ.
        OfferDraws(("Loot-Gem_1", 1, 1), ("Loot-Gem_1", 200, 1), ("Loot-Gem_1", 30, 1));
        var claim = Canvas.AddButton("Claim", "ui_okay").At(Anchor.Bottom);
        var shelf = Canvas.Put("Holder", new Group()).Hidden().AddRewardShelf(claimButton: claim);
        (shelf.limitRewardCount, shelf.rewardLimit, shelf.showCardViewForRewards) = (true, 1, false);
        // The gun is owned and falls away, the draw takes the only visible place, and the key lies
        // beyond the limit but must still be granted.
        RewardData[] rewards = [new WeaponReward(WeaponType.Gun), Reward("Random-test"), Reward("Currency-KeyBasic")];
        shelf.DisplayRewards(rewards, RewardDisplayState.Inactive, Gift);
        // The rewards were set while the holder was hidden, so the shelf has to show them once it
        // becomes active.
        shelf.Object.Parent!.SetActive(true);
        var claims = 0;
        shelf.OnClaimed += _ => claims++;

        Stage.Press(claim);
        // A press on an inactive shelf grants nothing.
        Assert.Equal(0, Keys());
        shelf.SetState(RewardDisplayState.Active);
        Stage.Press(claim);
        // The second press finds the shelf claimed; one key and one claim prove that it is
        // ignored.
        Stage.Press(claim);

        var widget = Assert.Single(shelf.Widgets);
        Assert.Equal((1, widget.rewardCountTmp!.Text), (Keys(), Owned(LootType.Gem_1).ToString()));
        Assert.Equal((1, RewardDisplayState.Claimed), (claims, widget.DisplayState));

        // Null leaves the shown widget in place, whereas a real reward replaces it.
        shelf.DisplayReward(null);
        Assert.Same(widget, Assert.Single(shelf.Widgets));
        shelf.DisplayReward(Reward("Currency-KeyBasic", 7));
        Assert.Equal("x7", Assert.Single(shelf.Widgets).rewardCountTmp!.Text);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(14)]
    public void A_hand_of_any_size_and_a_row_of_any_length_fit_the_window(int count)
    {
        var rewards = Enumerable.Repeat(Reward("Loot-Gem_1"), count).ToList();
        var row = Canvas.AddRewardShelf();
        // A row twice as long comes first, so that widgets left over from it would spoil the count
        // below.
        row.DisplayRewards([.. rewards, .. rewards]);
        row.DisplayRewards(rewards);
        Rewards.ShowCardsView(rewards).Forget();
        Stage.RunUntil(() => Cards.CanClaim);

        Element[] shown = [.. Cards.Cards, .. row.FindAllBelow<RewardWidgetView>(), Cards._claimButton];
        // As many cards as widgets, and the claim button: for 5 rewards 5 + 5 + 1 = 11.
        Assert.Equal(2 * count + 1, shown.Length);
        Assert.All(shown.Select(element => element.Rect.ScreenBox), box =>
            Assert.True(Canvas.Rect.ScreenBox.Contains(box.Min) && Canvas.Rect.ScreenBox.Contains(box.Max)));
    }

    [Fact]
    public void A_second_loss_on_a_bar_shows_its_own_amount_and_the_count_reaches_zero()
    {
        Give(LootType.Coin_1, 80);
        Stage.Run(0.5);
        var loss = LootBarsController.instance!.GetLootBarByLootType(LootType.Coin_1)!.GraveCurrencyLoss!;

        loss.DestroyCurrencyBar(80);
        Stage.Run(0.3);
        // Still counting down from 80, so the second loss interrupts a running animation.
        Assert.InRange(int.Parse(loss._textAmount.Text), 1, 79);
        loss.DestroyCurrencyBar(7);
        Assert.Equal(("-7", true), (loss._lostText.Text, loss._lostText.Object.IsActive));

        Stage.Run(1.1);
        Assert.Equal(("0", false), (loss._textAmount.Text, loss._lostText.Object.IsActive));
    }

    [Fact]
    public void An_introduced_button_works_only_once_it_has_reached_its_place_and_is_reset_when_hidden()
    {
        var holder = Canvas.Put("Holder", new Group()).Stretch().Hidden();
        var intro = holder.AddButtonIntro(LootType.Gem_1.Icon());
        (intro.isDrinkSelector, intro.targetElement) = (true, Canvas.Rect.AddElement("Place").At(Anchor.TopRight));
        // The introduction starts when its holder becomes active, so its fields have to be set
        // before.
        holder.Object.SetActive(true);

        Assert.Equal(3.7, Stage.RunUntil(() => intro.button.Interactable), 0.05);
        Assert.Equal(0, Vector3.Distance(intro.targetElement.Transform.Position, intro.button.Transform.Position), 0.1);
        Assert.Equal((Vector3.One, 0), (intro.button.Transform.LocalScale, intro.tutorialBg.Alpha));

        // In a narrower window its first place may lie outside.
        Screen.Resize(400, 960);
        // The button has already arrived, yet it must follow its place when the layout changes.
        Stage.Step(2);
        Assert.Equal(0, Vector3.Distance(intro.targetElement.Transform.Position, intro.button.Transform.Position), 0.1);

        // Hiding and showing again must bring back the starting state, not the end of the last
        // introduction.
        holder.Object.Restart();
        Assert.Equal((false, Vector2.Zero), (intro.tutorialHand.IsActiveSelf, intro.uiElement.Position));
    }
}
