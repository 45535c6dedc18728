/*
 * Follows the hero from a deadly hit to his return, and checks where he stands after a restart.
 * Normally he dies, loses control and is put on a respawn point within three seconds; perks, a
 * mission or missing lives change that path. The last tests deal with the saved position, which is
 * written at intervals and read when the world starts.
 */
namespace Grimhold.Tests;

public sealed class HeroReturnTests : HeroTest
{
    private const int Deadly = 1_000_000;

    private static RespawnPointsController Points => Current.respawnPointsController;

    private static float MetresFrom(Vector3 place) => (Hero.Position - place).Flat().Length();

    [Fact]
    public void He_dies_once_and_is_back_on_an_open_pad_within_three_seconds()
    {
        var (signals, returns) = (0, 0);
        using var listener = TestGame.Service<SignalBus>().Subscribe<GameplaySignals.PlayerDiedSignal>(_ => signals++);
        PlayerRespawner.instance.onRespawn.Add(() => returns++);

        // Only this hit may count. The later hits and the reset reach a hero who is already dead
        // and must add no death, signal or return.
        Strike(Deadly, isRanged: true);
        Stage.Step(5);
        Strike(Deadly);
        Life.GetDamage(Deadly, useHaptic: false);
        PlayerRespawner.instance.ResetOnCheckPoint();
        Assert.False(Player.isControllEnabled || Player.rotateTransform.Object.IsActive);

        Stage.RunUntil(() => !Life.isDead, limit: 3);
        Assert.InRange(MetresFrom(Points.GetMainRespawnPoint()), 0, 0.3f);

        Assert.True(Life.isFullHP && Player.isControllEnabled && Player.Require<EnemyTarget>().isActive);
        // He can be hurt as soon as he is back.
        Strike(10);
        Assert.False(Life.isFullHP);

        Stage.Run(1);
        Assert.False(Player.roomChecker.isStoped || Scenes.Find<DeathPanel>()!.Panel.Object.IsActive);
        Assert.Equal((1, 1), (signals, returns));
        Assert.Equal((1, 1), (CountOf(GameEvent.PlayerDeath), CountOf(GameEvent.Death_By_Ranged_Unit)));
    }

    [Fact]
    public void He_comes_back_with_all_his_health_also_when_gear_has_raised_it_meanwhile()
    {
        Strike(Deadly);
        Stage.Step(5);
        GearPlay.Wear<GearWatchConfig>(ShopBonusType.Health, 0.5f);

        Stage.RunUntil(() => !Life.isDead);
        // Full is measured against the total that the gear raised while he lay dead.
        Assert.True(Life.isFullHP);
    }

    [Theory]
    [InlineData(true, BaseTutorialSave.TutorialInGameStateIndex, true)]
    [InlineData(false, BaseTutorialSave.TutorialInGameStateIndex, false)]
    [InlineData(true, BaseTutorialSave.TutorialInGameStateIndex + 1, false)]
    public void A_pad_in_a_closed_room_serves_only_in_the_tutorials_raid(bool isRaid, int tutorialIndex, bool serves)
    {
        var closed = Current.FindAllBelow<Room>(includeInactive: true).First(room => !room.IsOpen);
        var pad = Current.respawnPointsController.Object.AddChild("Pad").Add(new RespawnPoint { reqRoom = closed });
        // The hero stands on the pad, two metres from the main point, so only a refusal of the pad
        // can make the main point the answer.
        Hero.Position = pad.Transform.Position = Points.GetMainRespawnPoint() + Vector3.UnitX * 2;
        // Lets the controller take in the pad just added.
        Points.Init();
        RaidPlay.PretendRaid(isRaid);
        BaseTutorialSave.SetTutorialIndex(tutorialIndex);

        Assert.Equal(serves ? pad.Transform.Position : Points.GetMainRespawnPoint(), Points.GetClosestRespawnPoint());
    }

    [Fact]
    public void A_finger_that_stays_down_through_a_death_steers_again()
    {
        Stage.Hold(Screen.Size / 2);
        Strike(Deadly);
        Assert.False(Player.isInput);

        // The finger is neither lifted nor set down again, so input has to resume by itself.
        Stage.RunUntil(() => !Life.isDead);
        Assert.True(Player.isInput);
    }

    [Fact]
    public void Without_a_life_he_starts_dead_and_returns_when_his_mode_gets_one()
    {
        var lives = LimitedLivesSystemController.Data;
        LimitedLivesSystemController.Config.IsEnabled = true;
        Stage.RestartWorld();

        // A life in another mode does not help. Starting dead is not counted as a death either.
        lives.SetLife(GameMode.Hardcore, 1);
        Stage.Run(5);
        Assert.Equal((true, 0), (Life.isDead, CountOf(GameEvent.PlayerDeath)));

        lives.SetLife(GameMode.Story, 1);
        Stage.RunUntil(() => !Life.isDead, limit: 3);
    }

    [Fact]
    public void With_perks_to_lose_the_death_waits_for_the_player_who_may_buy_his_way_back()
    {
        GivePerk(RogueliteBuffType.Damage, 1);
        Strike(Deadly);
        Stage.Run(5);
        // His health is gone but he does not count as dead, so the usual return does not begin.
        Assert.Equal((false, 0), (Life.isDead, (int)Life.currHealth));

        Give(LootType.Gem_1, 1000);
        Stage.Press(Scenes.Find<RogueliteLosePanel>()!._gemButton);
        Stage.RunUntil(() => !Time.IsPaused);
        // The bought return protects him until some point between 7.8 and 8.1 seconds after the
        // pause ends.
        Stage.Run(7.8);
        Strike(Deadly);
        Assert.True(Life.isFullHP);

        Stage.Run(0.3);
        Strike(10);
        Assert.False(Life.isFullHP);
    }

    [Fact]
    public void In_the_timed_survival_he_lies_until_he_is_revived_in_place()
    {
        GameModeController.StartMission(MissionMode.DM);
        Strike(Deadly);
        // Longer than the three seconds in which he would otherwise be back.
        Stage.Run(4);
        Assert.True(Life.isDead);

        var isBack = false;
        // Becomes true only if the callback runs while the shield effect is on.
        PlayerReviveController.instance.Revive(() => isBack = PlayerReviveController.instance.isOnReviveShieldEffect);
        Stage.Run(0.55);
        Assert.True(isBack && Life is { isDead: false, isFullHP: true } && MetresFrom(Field) < 0.1f);

        Strike(10);
        Assert.False(Life.isFullHP);
    }

    /// <summary>
    /// With dropPerc at 0.5, 50 of the 100 bricks stay behind unless he saves them.
    /// </summary>
    [Theory]
    [InlineData(true, 100)]
    [InlineData(false, 50)]
    public void Loot_that_the_player_does_not_save_stays_where_he_fell(bool savesLoot, int kept)
    {
        NewUpgradeController.EarnCurrency(LootType.Brick_1, 100, new(Placement.debug));
        LootContainerDeathDroper.instance.dropPerc = 0.5f;
        Strike(Deadly);

        // Gives the menu's answer directly, without pressing its buttons.
        PlayerDeathController.instance.OnDeathLootDropMenuComplete(savesLoot);
        Stage.RunUntil(() => !Life.isDead);

        Assert.Equal(kept, NewUpgradeController.GetCurrency(LootType.Brick_1));
    }

    [Fact]
    public void The_place_where_he_stood_outlasts_a_restart()
    {
        // HeroTest has stopped the saving; this test needs it running in a fresh world.
        Stage.RestartWorld();
        // A death during the wait would move him to a respawn point and spoil the saved place.
        Life.MakeImmortal();
        var place = Points.GetMainRespawnPoint() + new Vector3(1, 0, 2);
        Hero.Position = place;
        Stage.Run(PlayerSaveLoadPosition.instance.saveInterval + 0.1);

        Stage.RestartWorld();
        Assert.InRange(MetresFrom(place), 0, 0.05f);

        // Forgets the place, so the next start uses the main point again.
        GameController.instance.ResetWorldSave();
        Stage.RestartWorld();
        Assert.InRange(MetresFrom(Points.GetMainRespawnPoint()), 0, 0.05f);
    }

    /// <summary>
    /// Beside the rooms, below the floor, and far off in both directions. He only has to end up on
    /// walkable ground; the exact place is left open.
    /// </summary>
    [Theory]
    [InlineData(-40, 0)]
    [InlineData(0, -7)]
    [InlineData(999, 999)]
    public void A_saved_place_outside_the_open_rooms_is_mended(float x, float y)
    {
        PlayerSaveLoadPosition.instance.SaveSpecificPosition(new Vector3(x, y, 0));
        Stage.RestartWorld();

        Assert.True(NavSurface.TryNearest(Hero.Position, 0.1f, out _));
    }

    /// <summary>
    /// Three numbers with decimal commas, parted by spaces, become (12.5, 0, -3.25). A missing or
    /// unreadable number gives false and the default position.
    /// </summary>
    [Theory]
    [InlineData("12,5 0 -3,25", true)]
    [InlineData("12,5 0", false)]
    [InlineData("12,5 NaN here", false)]
    public void A_place_from_an_older_version_is_taken_over_if_it_can_be_read(string text, bool isRead)
    {
        var key = PlayerSaveLoadPosition.GetPPKeyForCurrentWorldAndGameMode();
        Prefs.SetString(key, text);

        Assert.Equal(isRead, PlayerSaveLoadPosition.TryGetLoadPosition(out var position));
        Assert.Equal(isRead ? new Vector3(12.5f, 0, -3.25f) : default, position);
        // The text is removed whether or not it could be read, so it is tried only once.
        Assert.False(Prefs.Has(key));
    }
}
