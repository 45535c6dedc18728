/*
 * Plays through the leagues: the introduction with its first stars, the rise to the last league, a
 * gift of gems, a custom portrait and the hat station that leads to the leagues panel. The steps
 * are independent, since each starts its own game with the level and save it needs. DefeatEnemies
 * earns stars through kill events, while AddStars grants them directly where kills would take too
 * long. ShowTab serves both steps that page through the leaderboards.
 */
using Meta.Leagues.Configuration;
using SkiaSharp;
using static Grimhold.Tests.LeaguePlay;

namespace Grimhold.Tour;

internal static class LeaguesTour
{
    private const int StartLevel = 8;

    [Step]
    public static void EarnTheFirstStars(Tourist tour)
    {
        tour.Start(level: StartLevel);
        PlayerHealth.instance.SetHealth(1_000_000);
        DefeatEnemies(tour);
        var intro = tour.WaitFor<LeagueButtonIntro>();
        // The intro can be on screen before its button accepts input, so finding the widget is not
        // enough to press it.
        tour.WaitUntil(() => intro._introButton.Interactable);
        tour.Picture("arrived");
        tour.Press(intro._introButton);
        tour.Press("Continue", within: tour.WaitFor<LeaguesIntroPanel>());

        tour.Stage.Run(0.5);
        DefeatEnemies(tour);
        tour.Stage.Run(0.7);
        tour.Picture("stars");
        AddStars(18);
        tour.Stage.Run(1.7);
        tour.Picture("counter");

        tour.Press(HudSlot.Leagues);
        var panel = tour.WaitFor<LeaguesPanel>();
        var list = panel.FindBelow<PlayersScrollView>()!;
        tour.WaitUntil(() => list.draggedRow.Object.IsActive);
        tour.Stage.Run(1);
        tour.Picture("climb");
        // Two waits bracket the climb: the dragged row turning active marks its start, the input
        // blocker going away marks its end. Waiting for the blocker alone could succeed before the
        // climb has begun.
        tour.WaitUntil(() => !list.inputBlockerObject.IsActive);
        tour.Picture("climbed");

        tour.Press("Info", within: panel);
        tour.Press("Close", within: tour.WaitFor<LeagueInfoPanel>());
        ShowTab(tour, panel, LeaderboardType.LeagueRank);
        ShowTab(tour, panel, LeaderboardType.Base);
        tour.Press("Close", within: panel);
    }

    [Step]
    public static void RiseToTheLastLeague(Tourist tour)
    {
        tour.Start(level: StartLevel, save: SkipIntroduction);
        // Taken before the stars are added, so the final comparison covers gems gained on the way
        // up, whatever their amount.
        var gems = Owned(LootType.Gem_1);
        AddStars(6500, isOverUi: true);
        tour.Press("Continue", within: tour.WaitFor<PlayerRankUpPanel>());
        tour.ClaimCards();

        var panel = tour.WaitFor<LeaguesPanel>();
        tour.Stage.Run(3);
        tour.Picture("last league");
        ShowTab(tour, panel, LeaderboardType.LeagueRank);
        tour.Expect(Owned(LootType.Gem_1) > gems);
    }

    [Step]
    public static void ReceiveAGift(Tourist tour)
    {
        tour.Start();
        var gems = Owned(LootType.Gem_1);
        OfferGift("\"Loot-Gem_1\": 50");
        tour.Stage.Suspend(TimeSpan.FromSeconds(1));
        tour.ClaimCards();
        // The 50 has to match the amount in the gift text above: starting from 20 gems, exactly 70
        // are expected.
        tour.ExpectEqual(gems + 50, Owned(LootType.Gem_1));
    }

    [Step]
    public static void ChangeThePortrait(Tourist tour)
    {
        tour.Start(
            level: 6, arrange: _ => TestGame.Setting<PiggyRaceConfig>().IsEnabled = true, save: HubPlay.SkipTutorial);
        EnemyArena.HardenHero();
        tour.Picture("button");
        tour.Press(HudSlot.Profile);
        var portrait = tour.WaitFor<BaseProfileScreen>().FindBelow<AvatarPanel>()!;
        tour.Press(portrait);
        var hint = tour.WaitFor<ToastPopup>();
        // Lets the hint toast go before the file is dropped.
        tour.WaitUntil(() => !hint.IsStaying);

        var file = Path.Combine(tour.Stage.UserFolder, "holiday.png");
        // The 300-pixel width doubles as the marker for the wait below, which ends once the
        // portrait's sprite is as wide as this bitmap. The bitmap stays undisposed until the
        // method returns, so its width can still be read there.
        using var picture = AvatarPictures.All[11].ToBitmap(300, 200);
        File.WriteAllBytes(file, picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        App.DropFile(file);
        tour.WaitUntil(() => portrait._avatarImage.Sprite!.Width == picture.Width);
        tour.Stage.Run(0.5);
        tour.Picture("new portrait");
    }

    [Step]
    public static void FindTheLeaguesHat(Tourist tour)
    {
        // Lowers the leagues' start level to the level this game opens at.
        tour.Start(
            level: 2, arrange: _ => TestGame.Setting<LeagueConfiguration>().StartLevel = 2, save: SkipIntroduction);
        tour.OpenAllRooms();
        var stations = Current.FindAllBelow<UpgradeUIInstance>();
        // First throws if no hat station is found, so the rooms are opened before the search.
        tour.WalkTo(stations.First(found => found.upgradeUIType == UpgradeUIType.Hats));
        tour.Press("League hat", within: tour.WaitFor<HatsNewUpgradePopup>());
        tour.WaitFor<LeaguesPanel>();
    }

    /// <summary>As many as earn a star.</summary>
    private static void DefeatEnemies(Tourist tour)
    {
        // Sends KillCount separate events of one kill each, then compares at once without running
        // the stage, so the rating has to rise while the events are being handled.
        var stars = Leagues.CurrentRating;
        for (var i = 0; i < Leagues.Config.Stars.KillCount; i++)
            GameEventController.instance.SendEvent(GameEvent.EnemyKill, 1);

        tour.Expect(Leagues.CurrentRating > stars);
    }

    /// <summary>
    /// The enum name is both the button path and the picture name: LeagueRank presses
    /// "Tabs/LeagueRank" and saves "LeagueRank". Renaming a member therefore changes both.
    /// </summary>
    private static void ShowTab(Tourist tour, LeaguesPanel panel, LeaderboardType tab)
    {
        tour.Press($"Tabs/{tab}", within: panel);
        tour.Stage.Run(0.5);
        tour.Picture($"{tab}");
    }
}
