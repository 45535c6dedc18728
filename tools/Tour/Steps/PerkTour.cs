/*
 * Plays through the perks of a run: choosing them on level-up, dying with them and winning a
 * world. Each step starts the game, sets up the run or the player's loot directly, and then
 * presses the real buttons and checks totals. LevelUp brings up the panel on which perks are
 * chosen, while Fall and VisitGrave belong together, since the grave to visit is where the hero
 * last died.
 */
using Gameplay.ReviveLoot.Data.Save;

namespace Grimhold.Tour;

internal static class PerkTour
{
    private static RogueliteData Run => RogueliteUtils.Data;

    /// <summary>
    /// Adds up levels, not distinct perks: two levels of Damage and one of Speed make 3.
    /// </summary>
    private static int PerkLevels => Enum.GetValues<RogueliteBuffType>().Sum(Run.GetBuffLevel);

    /// <summary>
    /// The expected totals build on each other: one card makes 1, a doubled card adds 2 and makes
    /// 3, and taking the whole offer adds one level per perk offered.
    /// </summary>
    [Step(Profile.Shipped, Profile.Classic)]
    public static void ChoosePerks(Tourist tour)
    {
        tour.Start(arrange: _ => Setting<RogueliteConfig>().RvShowLevel = 1);
        tour.Press("Card 2/Take", within: LevelUp(tour));
        tour.ExpectEqual(1, PerkLevels);

        tour.Stage.DropSkipIts();
        var choice = LevelUp(tour);
        tour.Picture("twice");
        tour.Press("Card 1/Twice", within: choice);
        tour.Stage.WatchAd();
        tour.ExpectEqual(3, PerkLevels);

        Give(LootType.Gem_1, RogueliteUtils.Config.ClaimAllGemAmount);
        // Counted before the panel opens, because the check below needs the size of the offer that
        // the gems buy.
        var onOffer = RogueliteUtils.GetRandomizedBuffTypes().Count;
        tour.Press("Gems", within: LevelUp(tour));
        tour.ExpectEqual(3 + onOffer, PerkLevels);

        tour.WaitUntil(() => Scenes.Find<RogueliteBuffPanel>() is null);
        // With each perk raised by 99, the next level-up has coins on its first card instead of a
        // perk.
        foreach (var perk in Enum.GetValues<RogueliteBuffType>()) Run.IncreaseBuffLevel(perk, 99);
        var coins = Owned(LootType.Coin_1);
        tour.Press("Card 1/Coins", within: LevelUp(tour));
        tour.Expect(Owned(LootType.Coin_1) > coins);
        tour.WaitUntil(() => Scenes.Find<RogueliteBuffPanel>() is null);
        tour.Stage.Run(0.4);
        tour.Picture("shielded");
    }

    [Step]
    public static void ReviveThenFetchTheGrave(Tourist tour)
    {
        tour.Start(arrange: _ => SwitchObjectivesOff());
        tour.Stage.DropSkipIts();
        Give(LootType.Brick_1, 31);
        Run.IncreaseBuffLevel(RogueliteBuffType.Damage, 2);
        Run.IncreaseBuffLevel(RogueliteBuffType.Speed, 1);

        Fall(tour);
        tour.Press("Video", within: tour.WaitFor<RogueliteLosePanel>());
        tour.Stage.WatchAd();
        // The 2 + 1 levels given above must survive a revival paid for by video.
        tour.ExpectEqual(3, PerkLevels);

        Fall(tour);
        tour.Press("perks_give_up", within: tour.WaitFor<RogueliteLosePanel>());
        tour.Stage.Run(0.3);
        tour.Picture("loss");
        tour.Press("Okay", within: tour.WaitFor<PlayerGraveTooltipPanel>());
        tour.Press("grave_take_all", within: VisitGrave(tour));
        tour.Expect(Owned(LootType.Brick_1) >= 31);

        // No lose panel is answered after this fall; VisitGrave only waits until the hero lives
        // again.
        Fall(tour);
        var choices = VisitGrave(tour);
        tour.Picture("choices");
        tour.Press("grave_take_half", within: choices);
        // Half of 31 bricks is 15.5, so at least 16 means the half is rounded up.
        tour.Expect(Owned(LootType.Brick_1) >= 16 && !PlayerGraveSpawner.HasDropLootGrave);
    }

    [Step]
    public static void WinAWorld(Tourist tour)
    {
        tour.Start();
        var gems = Owned(LootType.Gem_1);
        tour.Stage.ReachExit();
        tour.Press("perks_onward", within: tour.WaitFor<RogueliteWinPanel>());
        tour.WaitForRestart();
        tour.Expect(Owned(LootType.Gem_1) > gems);
    }

    private static RogueliteBuffPanel LevelUp(Tourist tour)
    {
        // A panel still closing from the last choice would otherwise be returned by the wait
        // below.
        tour.WaitUntil(() => Scenes.Find<RogueliteBuffPanel>() is null);
        Run.GainExp(Run.GetMaxExp());
        return tour.WaitFor<RogueliteBuffPanel>();
    }

    /// <summary>A few steps from the respawn point, so that he has to walk back.</summary>
    private static void Fall(Tourist tour)
    {
        // The last panel may still hold the game paused, and the hero has to walk before he is
        // hurt.
        tour.WaitUntil(() => !TimeManager.IsPaused);
        tour.WalkTo(Current.respawnPointsController.GetMainRespawnPoint() + new Vector3(2.5f, 0, 2.5f));
        PlayerHealth.instance.GetDamage(PlayerHealth.instance.totalHealth, useHaptic: false);
    }

    private static PlayerGravePanel VisitGrave(Tourist tour)
    {
        tour.WaitUntil(() => !PlayerHealth.instance.isDead);
        tour.Stage.Run(0.5);
        tour.Picture("grave");
        tour.WalkTo(DataManager.Instance.Get<ReviveLootData>().GravePosition, within: 1.2f);
        return tour.WaitFor<PlayerGravePanel>();
    }
}
