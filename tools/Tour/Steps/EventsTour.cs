/*
 * Plays the infinite offers, the hub's seasonal decoration and the announcement of the last world.
 * The seasonal steps move the stage's clock by hours, so each date or skip builds on the one
 * before. TakeStep takes a single step of an offer, and StartSheltered prepares the game for the
 * steps that use offers.
 */
namespace Grimhold.Tour;

internal static class EventsTour
{
    [Step(Profile.Shipped, Profile.Classic)]
    public static void WalkTheStandingOffer(Tourist tour)
    {
        StartSheltered(tour);
        tour.Picture("widget");
        tour.Press(Scenes.Find<InfiniteOfferScreenWidget>()!.button);
        var screen = tour.WaitFor<DefaultInfiniteOfferScreen>();

        var gems = Owned(LootType.Gem_1);
        TakeStep(tour, screen, "Free");
        tour.Expect(Owned(LootType.Gem_1) > gems);
        tour.Picture("second step");

        // Gems and shards are handed out now, because the steps priced in them could not be paid
        // for otherwise.
        Give(LootType.Gem_1, 15);
        Service<RewardManager>().SaveRewardSilently(new ShardReward(BaseDefence.StarterUnit, 50), Gift);
        tour.Stage.Run(0.2);
        tour.Picture("prices");
        // The prices follow the order of the offer itself. TakeStep looks only inside the step
        // view it finds first, so a price out of turn would not be there to press.
        foreach (var price in new[] { "Free", "Loot", "Shards", "Free", "Store", "Free", "Store", "Free" })
            TakeStep(tour, screen, price);

        tour.Picture("bought out");
        tour.Press("Continue", within: screen);
        tour.Expect(screen.EventData.IsInCooldown());
    }

    [Step]
    public static void MeetEverySeasonalOffer(Tourist tour)
    {
        StartSheltered(tour);
        // The dates rise through one year, so the clock only moves forward between them. From noon
        // on 1 April to noon on 4 July, for example, it skips 94 days, or 2256 hours, less the
        // time played in between.
        foreach (var (month, day) in new[] { (4, 1), (7, 4), (8, 1), (11, 1), (12, 24) })
        {
            var date = new DateTimeOffset(tour.Stage.Clock.UtcNow.Year, month, day, 12, 0, 0, TimeSpan.Zero);
            tour.Stage.SkipHours((date - tour.Stage.Clock.UtcNow).TotalHours);
            tour.Stage.Run(2);
            tour.Press("infinite_look");
            tour.Press("Close", within: tour.WaitFor<InfiniteOfferScreen>());
            tour.Stage.Run(0.5);
        }

        tour.Picture("widget");
        tour.Press(HudSlot.Shop);
        tour.Press("shop_tab_skins");
        tour.Stage.Run(0.5);
        tour.Picture("prize");
        tour.Press("Prize/End/Show");
        tour.WaitFor<ChristmasInfiniteOfferScreen>();
    }

    [Step]
    public static void SeeTheHubInEachSeason(Tourist tour)
    {
        tour.Start(level: 2);
        // These are days since the previous look, not dates: the looks come about 0, 76, 196, 288
        // and 341 days after the start. The first finds no decoration, the others exactly one.
        foreach (var days in new[] { 0, 76, 120, 92, 53 })
        {
            tour.Stage.SkipHours(24 * days + 1);
            tour.Stage.GoHome();
            tour.Stage.Run(1);
            tour.Picture("hub");

            var decoration = Scenes.Find<GameObjectEventSwitcher>()!.Object;
            tour.ExpectEqual(days == 0 ? 0 : 1, decoration.Children.Count(season => season.IsActive));
        }
    }

    [Step]
    public static void HearOfTheLastWorld(Tourist tour)
    {
        tour.Start(level: 2, save: _ => Level11AnnouncementPopupState.Reset(), dismiss: false);
        tour.Press("Continue", within: tour.WaitFor<Level11AnnouncementPopup>());
        tour.Dismiss();
        tour.Expect(Level11AnnouncementPopupState.HasBeenSeen);
    }

    /// <summary>A hero who was put into world 9 without its upgrades would not live through the step.</summary>
    private static void StartSheltered(Tourist tour)
    {
        tour.Start(level: 9);
        PlayerReviveController.instance.Shelter(true, tour);
    }

    private static void TakeStep(Tourist tour, InfiniteOfferScreen screen, string price)
    {
        // The view is fetched before the press, because its disappearance is the sign that the
        // step was taken. Searching again afterwards could find the next step instead.
        var step = screen.FindBelow<InfiniteOfferStepView>()!;
        tour.Press(price, within: step);
        if (price == "Store")
        {
            tour.Stage.AnswerStore();
            tour.Press(tour.WaitFor<OneButtonPopupV2>().FindBelow<TextButton>()!);
        }

        tour.WaitUntil(() => !step.IsAlive());
        tour.Stage.Run(0.7);
    }
}
