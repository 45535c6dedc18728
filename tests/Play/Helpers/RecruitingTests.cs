/*
 * Plays the recruiting of helpers at spots in the world, and their upgrades at a station, in a
 * small arena with two spots and one station. Tests that need the recruiting menu go through
 * Recruit, which waits for a visible spot, moves the hero onto it and returns once the menu is
 * open. The properties at the top look the game's objects up again on each read, so they follow a
 * restarted world.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class RecruitingTests : IDisposable
{
    private static readonly Vector3 Near = new(5, 0, 0);

    /// <summary>
    /// Field initialisers run before the constructor's body, so the world exists when the
    /// constructor reaches Spots.
    /// </summary>
    private readonly EnemyArena _arena = new(room => room.Objects =
    [
        new RecruitSpotDescription { At = [new(-9, 0), new(Near.X, Near.Z)] },
        new HelperStationDescription { At = [new(0, 8)] },
    ]);

    /// <summary>
    /// The waits of 4 and 5 seconds below rely on being longer than this.
    /// </summary>
    public RecruitingTests() => Spots.respawnTime = 2;

    private static WorldHelpers Spots => Current.worldHelpers!;

    /// <summary>
    /// Null while no spot is activated. With several it would give the first in the array, so
    /// uniqueness has to be asserted separately.
    /// </summary>
    private static AdsHelper? Out => Array.Find(Spots.adsHelpers, spot => spot.isActivated);

    private static HelpersCollectUI Menu => HelpersCollectUI.instance;

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void The_nearest_spot_comes_alone_never_under_the_hero_and_is_out_again_after_a_restart()
    {
        Hero.Position = Near;
        Stage.RunUntil(() => Out is not null);
        // Twice the respawn time, so a second spot would have had its chance to appear. The hero
        // is 14 metres from the other one.
        Stage.Run(4);
        Assert.Equal(Near, Assert.Single(Spots.adsHelpers, spot => spot.isActivated).Transform.Position);
        Assert.False(Out!.body.IsActive);

        Hero.Position = Vector3.Zero;
        Stage.RunUntil(() => Out.body.IsActive, limit: 1.1);

        // A plain restart brings the spot back without any waiting, while the full reset below
        // leaves none.
        Stage.RestartWorld();
        Assert.Single(Spots.adsHelpers, spot => spot.isActivated);
        GameController.instance.ResetAndRestart();
        Stage.RunUntilPlayable();
        Assert.Null(Out);
    }

    [Fact]
    public void A_spot_that_was_not_used_stays_behind_in_its_world()
    {
        Stage.RunUntil(() => Out is not null);

        Stage.BeginNextRound();

        Assert.Equal((null, 0), (Out, Spots.currActiveAdsHelpersCount));
    }

    [Fact]
    public void No_spot_comes_while_all_helpers_are_out()
    {
        var helpers = HelpersController.instance.helperDatas.Select(data => data.helper).ToList();
        helpers.ForEach(helper => helper.OnTake(isFull: true));
        Stage.Run(5);
        Assert.Null(Out);
        Assert.Empty(Scenes.FindAll<LevelUpgradeRoomHelper>());

        // Only this helper is free again, so the reel can end on no other and the result is
        // certain.
        helpers[2].OnTimerComplete();
        Recruit();

        Assert.Same(helpers[2], Menu.targetHelper);
        Assert.Same(helpers[2].helperData.icoSprite, Menu.reel.scrolImage.Sprite);
    }

    /// <summary>
    /// Of the 25 gems only the Gems case pays the price of 20, which leaves 5. Only the free way
    /// gives a helper that is not full.
    /// </summary>
    [Theory]
    [InlineData("Free", false, 25)]
    [InlineData("Gems", true, 5)]
    [InlineData("SkipIt", true, 25)]
    [InlineData("Ads", true, 25)]
    public void A_recruit_pays_medals_and_is_taken_once_in_the_chosen_way(string way, bool isFull, int gemsLeft)
    {
        Menu.gemsCollectPrice = 20;
        Give(LootType.Gem_1, 25);
        ConfigManager.Instance.Get<SkipItsConfiguration>().IsEnabled = true;
        var tickets = DataManager.Instance.Get<CurrencyData>();
        // Without tickets the video button leads to an ad. With them, the same button takes the
        // recruit at once.
        if (way == "Ads") tickets.Spend(CurrencyType.SkipIts, tickets.Skipits, Gift);
        Recruit();
        Assert.Equal(10, Owned(LootType.HelperMedal_1));
        Assert.False(Menu.FreePurchaseButton.Object.IsActive);
        // The free button is still hidden when the menu opens, so the Free case needs this wait
        // before its press.
        Stage.Run(2.5);

        Stage.Press(
            way == "Free" ? Menu.FreePurchaseButton
            : way == "Gems" ? Menu.uIMenu.FindBelow<LootPurchaseButton>()!
            : Menu.uIMenu.FindBelow<PurchaseButtonRewardedVideo>()!);
        if (way == "Ads") Stage.WatchAd();
        // A second press, on the gem button, must neither charge the 25 gems nor send a second
        // event.
        if (way == "SkipIt") Stage.Press(Menu.uIMenu.FindBelow<LootPurchaseButton>()!);
        Stage.RunUntil(() => !Menu.uIMenu.isActive);

        Assert.Equal((true, isFull), (Menu.targetHelper!.isActive, Menu.targetHelper.isFullCollected));
        Assert.Equal(gemsLeft, Owned(LootType.Gem_1));
        var report = Assert.Single(ZKAnalytics.Events, sent => sent.Name == "WorldHelperCollect").Values;
        Assert.Equal((way, $"{gemsLeft}"), (report["open_method"], report["gem_balance"]));
    }

    [Fact]
    public void Who_taps_to_hurry_the_reel_pays_no_gems_for_the_recruit()
    {
        Give(LootType.Gem_1, 100);
        Recruit();

        // The payment test waits 2.5 seconds after opening; a press after only 0.5 must leave both
        // gems and menu as they are.
        Stage.Run(0.5);
        Stage.Press(Menu.uIMenu.FindBelow<LootPurchaseButton>()!);

        Assert.Equal((100, true), (Owned(LootType.Gem_1), Menu.open));
    }

    [Fact]
    public void A_player_who_becomes_a_VIP_in_the_menu_keeps_a_way_out()
    {
        Recruit();

        AdsController.instance.isVIPActive = true;
        Stage.Run(3);

        Assert.IsType<PurchaseButtonRewardedVideo>(Assert.Single(Menu.uIMenu.FindAllBelow<PurchaseButton>()));
    }

    [Fact]
    public void The_station_shows_its_arrow_for_medals_and_each_row_improves_its_own_helper()
    {
        var arrow = Assert.Single(Current.helpersUpgradeArrows!.helpArrows).Object;
        Assert.False(arrow.IsActive);
        Give(LootType.HelperMedal_1, 10_000);
        Assert.True(arrow.IsActive);

        Hero.Position = new Vector3(0, 0, 6.4f);
        Stage.Run(1.2);
        var helpers = HelpersController.instance.helperDatas;
        foreach (var row in Scenes.Find<HelpersNewUpgradePopup>()!.UpgradeGroupView.UpgradeElements)
        {
            var before = helpers.Select(data => (data.duration, data.bonusMul)).ToList();
            Stage.Press(row.FindBelow<Button>()!);

            // Evaluated lazily, so the comparison runs in the assertions, after the press. Tuples
            // compare duration first and bonusMul only when the durations are equal.
            var improved = helpers.Where((data, i) => (data.duration, data.bonusMul).CompareTo(before[i]) > 0);
            var isTime = row.Config!.UpgradeEnum == NewUpgradeEnum.HelperTime;
            Assert.Equal(helpers.Where(data => isTime || data.icoSprite == row.IconCurrent!.Sprite), improved);
            // Without this, a row whose icon matches no helper would pass with two empty lists.
            Assert.NotEmpty(improved);
        }
    }

    /// <summary>
    /// Needs a free helper, and a hero who is not standing on the spot, because its body stays
    /// hidden beneath him.
    /// </summary>
    private void Recruit()
    {
        Stage.RunUntil(() => Out is { body.IsActive: true });
        Hero.Position = Out!.Transform.Position;
        Stage.RunUntil(() => Menu.uIMenu.isActive);
        Assert.False(Menu.titleText.Object.IsActive);

        Stage.RunUntil(() => Menu.open);
        Assert.True(Menu.titleText.Object.IsActive);
    }
}
