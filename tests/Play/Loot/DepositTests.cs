/*
 * Plays the paying of loot into a drop area that opens a room. The constructor brings the hero to
 * world 12 with the hall open and sets a known rhythm: 3 bricks leave every 0.2 seconds and fly
 * for 0.5. The tests step into a zone, let time run and compare the hero's wallet with the wallet
 * of the zone, which is debited at take-off and credited at landing. The cases in between cover
 * what happens to bricks in the air when the hero leaves, dies or restarts.
 */
using Grimhold.Content;
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class DepositTests : IDisposable
{
    /// <summary>
    /// One and a half frames of tolerance, since things happen on whole frames only.
    /// </summary>
    private const double Frame = Time.FrameLength * 1.5;

    private readonly LootYard _yard = new();

    public DepositTests()
    {
        // The level is set before the restart, so that the restart builds world 12, whose name is
        // part of the wallet names below.
        Levels.totalLvl = 12;
        Stage.RestartWorld();
        RoomNamed("hall").OpenRoom();
        Stage.Run(4);
        (LootDropController.instance.dropToAreaDelay, LootDropController.instance.dropToAreaTime) = (0.2f, 0.5f);
        // Belongs to the zone of the world just built, so it can only be set after the restart.
        Bricks.preferDropAmount = 3;
    }

    private Stage Stage => _yard.Stage;

    private static Room Vault => RoomNamed("vault");

    /// <summary>
    /// Looked up on each use, so after a restart it gives the zone of the new world and not the old
    /// one.
    /// </summary>
    private static LootDropArea Zone => ZoneOf("vault");

    private static LootDropArea.ReqLootData Bricks => Zone.reqLootDatas[0];

    public void Dispose() => _yard.Dispose();

    [Fact]
    public void Pieces_leave_and_land_on_time_and_the_paid_room_stays_open()
    {
        Give(Brick_1, 7);
        var entered = StepInto(Zone);
        List<(string Wallet, int Balance, double Time)> changes = [];
        // Subscribed after the gift and the entry, so the list holds only what the deposit moves,
        // timed from the moment of entry.
        Wallets.OnLootValueChanged += (id, _, balance) => changes.Add((id, (int)balance, Time.Game.Seconds - entered));
        Stage.Run(2);

        // Seven bricks leave as 3, 3 and the remaining 1. Each lands half a second after its
        // start, so the take-off at 0.2 is credited at 0.7.
        AssertChanges(LootUtility.StoryModeDataID, (4, 0.2), (1, 0.4), (0, 0.6));
        AssertChanges("World_12_Room_3_dropArea_0_World_12", (3, 0.7), (6, 0.9), (7, 1.1));
        Assert.Equal("7/10", Zone.FindBelow<DropAreaLootVisual>()!.amountText.Text);

        Give(Brick_1, 3);
        Stage.RunUntil(() => Bricks.complete);
        Assert.Equal(0.1, Stage.RunUntil(() => Vault.IsOpen), Frame);

        Stage.RestartWorld();
        Assert.True(Vault.IsOpen);
        // The price is used up on opening: the zone's wallet is empty too, and yet the room stays
        // open after the restart.
        Assert.Equal((0, 0), (Owned(Brick_1), (int)Wallets.GetLoot(Brick_1, "World_12_Room_3_dropArea_0_World_12")));

        void AssertChanges(string wallet, params (int Balance, double Time)[] expected) => Assert.Equal(
            expected, changes.Where(change => change.Wallet == wallet).Take(3).Select(c => (c.Balance, c.Time)),
            (a, b) => a.Item1 == b.Item1 && Math.Abs(a.Item2 - b.Item2) < Frame);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_or_dying_lets_only_the_piece_in_the_air_land(bool dies)
    {
        LaunchOnePiece();

        if (dies) Strike(1_000_000);
        else Hero.Position -= Vector3.Forward * 6;
        // Long enough for the flight of 0.5 seconds and for several more take-offs, had the
        // deposit gone on.
        Stage.Run(1);

        Assert.Equal((3, 17), ((int)Bricks.currAmount, Owned(Brick_1)));
        Assert.False(PlayerLootDropperToDropArea.instance.isEntered);
    }

    [Fact]
    public void Coming_back_after_the_zone_was_loaded_again_does_not_overpay()
    {
        LaunchOnePiece();

        Current.rooms.UpdateAllOpeners();
        // The 3 bricks in the air must still count towards the price of 10. If reloading forgot
        // them, 13 would be taken and only 7 left.
        PlayerLootDropperToDropArea.instance.OnZoneEnter(Zone);
        Stage.Run(3);

        Assert.Equal((true, 10), (Vault.IsOpen, Owned(Brick_1)));
    }

    [Theory]
    [InlineData(GameMode.Story)]
    [InlineData(GameMode.Hardcore)]
    public void A_restart_gives_back_the_pieces_in_the_air(GameMode nextMode)
    {
        LaunchOnePiece();

        // The mode changes while the bricks fly, so the refund has to go to the story wallet they
        // came from, not to that of the next mode: 17 + 3 = 20.
        GameModeController.currentGameMode = nextMode;
        Stage.RestartWorld();

        Assert.Equal(20, Wallets.GetLoot(Brick_1, GameMode.Story));
    }

    [Fact]
    public void A_level_reset_empties_a_half_paid_zone()
    {
        Give(Brick_1, 4);
        StepInto(Zone);
        Stage.Run(2);
        // The name is kept from before the reset, so both checks read the same wallet.
        var wallet = LootUtility.GetSaveDataIDForDropArea(Zone);
        Assert.Equal(4, Wallets.GetLoot(Brick_1, wallet));

        GameController.instance.ResetWorldSave();
        Stage.RestartWorld();

        Assert.Equal(0, Wallets.GetLoot(Brick_1, wallet));
    }

    [Fact]
    public void A_zone_that_was_saved_full_opens_its_room_at_the_next_start()
    {
        // Fills the wallet without a deposit, as if the game had ended between the last landing
        // and the opening.
        Zone.AddLoot(Brick_1, 10);

        Stage.RestartWorld();

        Assert.True(Vault.IsOpen);
    }

    [Fact]
    public void Leaving_another_zone_does_not_end_the_deposit()
    {
        var other = AddZone(Zone.Transform.Position - Vector3.Forward * 2);
        StepInto(other);
        Give(Brick_1, 10);
        // One step forward is halfway between the two zones, so the hero stands in both and the
        // vault's becomes the current one.
        Hero.Position += Vector3.Forward;
        Stage.RunUntil(() => PlayerLootDropperToDropArea.instance.currentLootDropArea == Zone);
        Stage.Run(0.15);

        Hero.Position += Vector3.Forward * 1.5f;

        // 0.15 of the 0.2 seconds had passed before he left the other zone. Only 0.05 may remain;
        // a deposit begun anew would need 0.2.
        Assert.Equal(0.05, Stage.RunUntil(() => Owned(Brick_1) < 10), Frame);
    }

    [Fact]
    public void A_fire_burns_down_and_can_be_fed_again()
    {
        // What a fire at this place in another world has left behind.
        DataManager.Instance.Get<GenericDataContainer>().SetFloatValue("fire_place_8_0_-4", 3);
        var zone = AddZone(new Vector3(8.5f, 0, -3.5f));
        (zone.resetOnComplete, zone.hideOnComplete) = (false, false);
        var bar = zone.Object.AddWorldCanvas("Bar", default).Add(new Image());
        var fire = zone.Object.Add(new FirePlace
        {
            lootDropArea = zone,
            _completeResetCooldown = 6,
            _progressBar = bar,
            _progressContainer = bar.Object,
        });
        Give(Tube_1, 2);

        // Each round burns one of the two tubes. After 3 of 6 seconds the bar is half full, and
        // 0.1 seconds past the end the fire is out and the zone can be paid again.
        for (var left = 1; left >= 0; left--)
        {
            StepInto(zone);
            Stage.RunUntil(() => fire.IsActive);
            // Out of the zone, so that the second tube is not spent before the next round steps
            // in.
            Hero.Position = Vector3.Zero;
            Stage.Run(3);
            Assert.Equal(0.5, bar.Fill, 0.02);
            Stage.Run(3.1);
            Assert.Equal((false, false, left), (fire.IsActive, zone.isComplete, Owned(Tube_1)));
        }

        // The key is made of whole numbers from the place: 8.5 gives 8 and -3.5 gives -4.
        Assert.Equal("fire_place_8_0_-4", fire.saveKey);
    }

    [Fact]
    public void When_one_of_two_zones_is_paid_and_vanishes_the_other_is_paid_on()
    {
        StepInto(Zone);
        var other = AddZone(Zone.Transform.Position);
        Give(Tube_1, 1);
        Stage.RunUntil(() => !other.Object.IsActive);

        // The hero has not moved since he entered, so the deposit must find the vault's zone again
        // without a new entry.
        Give(Brick_1, 10);

        Stage.RunUntil(() => Vault.IsOpen);
    }

    [Fact]
    public void A_delay_of_nothing_is_refused_in_the_file_and_counts_as_one_frame_in_play()
    {
        Assert.Throws<InvalidDataException>(new LootTable { piecesPerPrice = 1 }.Checked);
        LootDropController.instance.dropToAreaDelay = 0;

        LaunchOnePiece();
        // A single frame is enough for the next 3 bricks: 17 - 3 = 14.
        Stage.Step();

        Assert.Equal(14, Owned(Brick_1));
    }

    /// <summary>
    /// Makes a zone that costs one tube, so it never competes for the bricks of the vault. The key
    /// is set before CustomInit, so that the zone already starts under its own name.
    /// </summary>
    private static LootDropArea AddZone(Vector3 place)
    {
        var zone = LootPieces.DepositZone(new Dictionary<LootType, int> { [Tube_1] = 1 })
            .Copy(place, Quaternion.Identity).Require<LootDropArea>();
        zone.SetKey("other");
        zone.CustomInit();
        return zone;
    }

    /// <summary>
    /// Waits until the dropper has taken the zone as its current one, which is later than the move
    /// itself, and returns that moment as the zero point for timings.
    /// </summary>
    private double StepInto(LootDropArea zone)
    {
        Hero.Position = zone.Transform.Position;
        Stage.RunUntil(() => PlayerLootDropperToDropArea.instance.currentLootDropArea == zone);
        return Time.Game.Seconds;
    }

    /// <summary>
    /// Stops in the frame in which the first 3 of 20 bricks have left the wallet. They are still in
    /// the air then, and the next 3 are not due yet.
    /// </summary>
    private void LaunchOnePiece()
    {
        Give(Brick_1, 20);
        StepInto(Zone);
        Stage.RunUntil(() => Owned(Brick_1) == 17);
    }
}
