/*
 * Walks the hero up to objects in the world and uses them: chests, a loot pallet, a planter with
 * its exchangers, a ferry, and the notice shown past the last level. The chest steps share
 * TakeChest, while the pallet, trade and ferry steps begin with StartOnLawn, which returns only
 * when the rooms are built. Success is read from game state, such as loot owned or the room the
 * hero stands in, rather than from the pictures.
 */
using Gameplay.Core.Chests;
using Grimhold.Debug;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tour;

internal static class ObjectsTour
{
    [Step]
    public static void FirstChest(Tourist tour) => TakeChest(tour, "Free", isFirst: true);

    [Step]
    public static void ChestForGems(Tourist tour) => TakeChest(tour, "Loot", isFirst: false);

    [Step]
    public static void PartOfChest(Tourist tour) => TakeChest(tour, "Part", isFirst: false);

    [Step(Profile.Shipped, Profile.Classic)]
    public static void Pallet(Tourist tour)
    {
        StartOnLawn(tour);
        Give(LootType.Gem_1, 1000);
        tour.Stage.SkipHours(0.1);

        tour.WalkTo(Current.pallets!.pallets[0].Transform.Position - Vector3.Forward * 1.8f);
        // In the shipped profile the pallet screen opens through a Get button; in the classic one,
        // walking up to the pallet is enough.
        if (tour.Profile == Profile.Shipped)
        {
            tour.Picture("pallet");
            tour.Press("Get");
        }

        tour.Press("Gems", within: tour.WaitFor<LootPalletScreen>());
        tour.WaitUntil(() => Owned(LootType.Plank_1) > 0);
    }

    [Step]
    public static void HarvestAndTrade(Tourist tour)
    {
        StartOnLawn(tour);
        var line = Thing<LineExchanger>("line");
        tour.WalkTo(Thing<GrowingLootObject>("planter").Transform.Position + Vector3.Forward * 1.5f);
        tour.WaitUntil(() => Owned(LootType.Tube_1) >= 6, limit: 20);
        // Steps are fed in order, and the hero moves on when processStep has passed the current
        // index: for index 0 that means reaching 1.
        foreach (var (index, step) in line.lineExchangeStedDatas.Index())
        {
            tour.WalkTo(step.lootDropArea);
            tour.WaitUntil(() => line.processStep > index);
        }

        tour.Stage.Run(0.7);
        tour.Picture("bloom");
        // With all steps fed, the hero returns to the line itself to receive the saw.
        tour.WalkTo(line);
        tour.WaitUntil(() => Owned(LootType.Saw_1) == 1);

        Give(LootType.Brick_1, 20);
        tour.WalkTo(Thing<Exchanger>("press"));
        tour.WaitUntil(() => Owned(LootType.Plank_1) >= 2);
        tour.Picture("exchanger");
    }

    [Step]
    public static void RideFerry(Tourist tour)
    {
        StartOnLawn(tour);
        var ferry = Thing<FerryMover>("ferry");

        // Stops 0.3 short of the ferry's position, so the hero waits at the edge.
        Walk(tour, until: () => Hero.Position.Z >= ferry.Transform.Position.Z - 0.3f);
        // Boarding needs the ferry at rest and set for the A to B direction. The next walk then
        // holds the direction until the hero's room is the island.
        tour.WaitUntil(() => ferry is { movingAB: true, isOnMove: false });
        Walk(tour, until: () => PlayerController.instance.roomChecker.currentRoom == RoomNamed("island"));
    }

    [Step]
    public static void NewLevelNotice(Tourist tour)
    {
        // One level beyond the last world file: with 10 files the game starts at 11. Dismissal is
        // off because it could close the notice being tested.
        tour.Start(level: WorldPlan.Files.Length + 1, dismiss: false);
        var notice = tour.WaitForMenu("Notice");
        tour.Press("Okay", within: notice);
        tour.WaitUntil(() => !notice.isActive);
    }

    private static void TakeChest(Tourist tour, string button, bool isFirst)
    {
        // The flag is the inverse of isFirst and must be in the save before the game starts: the
        // free chest needs false, the gem and part chests true.
        tour.Start(save: data => data.Get<CoreGameChestDataContainer>().IsFirstChestOpened = !isFirst);
        tour.OpenAllRooms();
        Give(LootType.Gem_1, 20);

        var chest = Current.worldChests!.chests.First(chest => chest.isActivated);
        tour.WalkTo(chest.Transform.Position + Vector3.Forward * 0.9f, within: 0.2f);
        var menu = tour.WaitForMenu("Chest");
        tour.Stage.Run(1.5);
        tour.Picture("chest-offer");
        tour.Press(button, within: menu);
        // The chest turning inactive shows that the offer was taken, not merely that the button
        // was pressed.
        tour.WaitUntil(() => !chest.isActivated);
        tour.Stage.Run(0.4);
        tour.Picture("chest-spills");
    }

    public static void StartOnLawn(Tourist tour)
    {
        tour.Start(arrange: _ => CMMenuController.isOnGreenLevel = true);
        // Things are looked up and walked to right after this method, so it waits until building
        // is over.
        tour.WaitUntil(() => !RoomDropController.instance.IsBuilding);
    }

    // Straight on, since there are no paths over water.
    private static void Walk(Tourist tour, Func<bool> until)
    {
        var thumb = new Thumb();
        // The condition also steers: each check pushes the thumb forward before testing, so the
        // hero keeps moving until the test succeeds.
        tour.WaitUntil(() =>
        {
            thumb.Steer(Vector3.Forward);
            return until();
        });
        // Releases the thumb, which would otherwise remain held after the walk.
        thumb.Lift();
    }
}
