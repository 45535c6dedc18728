/*
 * Ranks the goals that a world offers and keeps the winner as Step. WorldGuide makes one finder
 * for a world and calls Look at intervals. Each goal has a method that returns null when it does
 * not apply, so the chain in Look is the order of priority. Look first moves the start of Routes,
 * which Sources shares, because distances are measured from there. The previous Step stays
 * readable while the next is worked out, and Breathe, FetchFuel and Earn use it to hold on to a
 * goal once begun.
 */
using static Grimhold.Ui.LootSources;

namespace Grimhold.Ui;

/// <summary>Works out the next thing to do in a world, from what stands in it. It knows no world by name.</summary>
public sealed partial class StepFinder
{
    /// <summary>
    /// In metres: the search radius for loot, and the head start that things in the hero's room get
    /// over others in Nearest.
    /// </summary>
    private const float Everywhere = 1000;

    private readonly World _world;
    private readonly BossRoomSpawner[] _bosses;
    private readonly ExitPad[] _exits;
    private readonly GuideMark[] _marks;
    private readonly Turret[] _turrets;
    private readonly List<Lack> _lacks = new(8);

    public StepFinder(World world)
    {
        _world = world;
        // Inactive objects are collected too, since the lists are made only once; whether one
        // counts is tested at each look.
        _bosses = [.. world.FindAllBelow<BossRoomSpawner>(includeInactive: true)];
        _exits = [.. world.FindAllBelow<ExitPad>(includeInactive: true)];
        _marks = [.. world.FindAllBelow<GuideMark>(includeInactive: true)];
        _turrets = [.. world.FindAllBelow<Turret>(includeInactive: true)];
        Routes = new RoomRoutes(world.rooms.roomsArray);
        Sources = new LootSources(world, Routes);
    }

    /// <summary>The routes from where the hero stood at the last update.</summary>
    public RoomRoutes Routes { get; }

    public LootSources Sources { get; }

    public GuideStep Step { get; private set; }

    /// <summary>What is to be found while the goal is to collect.</summary>
    public IReadOnlyList<Lack> Lacks => _lacks;

    /// <summary>The boss of the hero's room or, failing that, the nearest one who is still to be beaten.</summary>
    public BossRoomSpawner? Lair { get; private set; }

    private static PlayerController Hero => PlayerController.instance;

    public void Look()
    {
        Routes.StartAt(Hero.roomChecker.currentRoom, Hero.Transform.Position);
        _lacks.Clear();
        Lair = Nearest(_bosses, static lair => lair.Object.IsActive && !lair.isKilled);
        // In the lair only a fire that he can light at once comes before the boss. Only Pay fills
        // the list of lacks, so it stays empty when an earlier goal wins; default means the goal
        // None.
        Step = Lair is { IsPlayerInRoom: true }
            ? FeedFire() ?? new(WorldGoal.Boss)
            : Breathe() ?? FeedFire() ?? FetchFuel() ?? HoldOut() ?? PickUp() ?? Press() ?? MeetBoss() ?? Leave()
                ?? Pay() ?? KillTurret() ?? default;
    }

    private static GuideStep? PickUp()
    {
        LootRegistry.GetLootsInRadius(Hero.Transform.Position, Everywhere, out var lying);
        foreach (var loot in lying)
        {
            if (loot.lootSettings.isQuestLoot) return new(WorldGoal.PickUp, loot.Transform, loot.lootType);
        }

        return null;
    }

    /// <summary>
    /// The target is null once he stands in the room of the fight, which hides the arrow.
    /// </summary>
    private GuideStep? HoldOut() =>
        Array.Find(_marks, static mark => mark is { IsFight: true, Object.IsActive: true }) is { } fight
            ? new(WorldGoal.HoldOut, IsInHerosRoom(fight) ? null : fight.Transform)
            : null;

    /// <summary>The button that appeared last: in a race against the clock, the next one.</summary>
    private GuideStep? Press()
    {
        GuideMark? latest = null;
        foreach (var mark in _marks)
        {
            // With no latest yet, the comparison with null is false and its negation lets the
            // first mark in; on equal times the earlier one in the list stays.
            if (mark.Button is { Object.IsActive: true, isActive: true } && !(latest?.ShownAt >= mark.ShownAt))
                latest = mark;
        }

        return latest is null ? null : new(WorldGoal.Button, latest.Transform);
    }

    /// <summary>
    /// A raged boss is followed himself, otherwise the way leads to his lair.
    /// </summary>
    private GuideStep? MeetBoss() => Lair switch
    {
        null => null,
        { enemie: { IsRaged: true } roaming } => new(WorldGoal.Boss, roaming.Transform),
        _ => new(WorldGoal.Boss, Lair.Transform),
    };

    private GuideStep? Leave() =>
        Array.Find(_exits, static pad => pad.Object.IsActive) is { } exit ? new(WorldGoal.Exit, exit.Transform) : null;

    private GuideStep? KillTurret() =>
        Nearest(_turrets, static turret => turret is { Object.IsActive: true, isKilled: false }) is { } turret
            ? new(WorldGoal.Turrets, turret.Transform)
            : null;

    /// <summary>Lasts until he has air again, also on the way to it.</summary>
    private GuideStep? Breathe()
    {
        var isChoking = Step.Goal == WorldGoal.Air || Hero.Get<PlayerOxygen>() is { isInZone: true };
        if (!isChoking || Carried(LootType.Oxygen_1) > 0 || Sources.MakerOf(LootType.Oxygen_1) is not { } maker)
            return null;

        // One batch of the input is enough to set out for the machine, and a busy machine needs
        // none.
        return maker.IsBusy || Carried(maker.sourceLootType) >= maker.souceValuel
            ? new(WorldGoal.Air, maker.Transform, LootType.Oxygen_1)
            : new(WorldGoal.Air, Sources.Nearest(maker.sourceLootType).Place, maker.sourceLootType);
    }

    /// <summary>
    /// Nearest prefers the hero's room, so a fire elsewhere is chosen only if none here can be lit,
    /// and then gives no step.
    /// </summary>
    private GuideStep? FeedFire()
    {
        var fire = IsFreezing() ? Nearest(FirePlace.FirePlacesInLevel, CanBeLit) : null;
        return fire is { lootDropArea: var zone } && IsInHerosRoom(fire)
            ? new(WorldGoal.Fire, zone.Transform, zone.GetReqLootData()[0].lootType)
            : null;
    }

    /// <summary>Lasts until he can feed a fire, also in the warmth.</summary>
    private GuideStep? FetchFuel()
    {
        if (!IsFreezing() && Step.Goal != WorldGoal.Fire) return null;

        foreach (var bed in Sources.Beds)
        {
            // If a fire asks for 5 and he carries 3, he is sent for more; at 5 this fuel is
            // skipped.
            if (FireFedWith(bed.lootType) is not { } wanted || Carried(bed.lootType) >= wanted.reqAmount) continue;
            if (Sources.Nearest(bed.lootType).Place is { } pile) return new(WorldGoal.Fire, pile, bed.lootType);
        }

        return null;
    }

    private static LootDropArea.ReqLootData? FireFedWith(LootType fuel)
    {
        var fires = FirePlace.FirePlacesInLevel;
        for (var i = 0; i < fires.Count; i++)
        {
            // Only a fire that asks for exactly one kind of loot matches.
            if (fires[i].lootDropArea.GetReqLootData() is [var wanted] && wanted.lootType == fuel) return wanted;
        }

        return null;
    }

    private static bool IsFreezing() => Hero.Get<PlayerFreezing>() is { FreezingRatio: > 0 };

    private static bool CanBeLit(FirePlace fire) =>
        fire is { IsActive: false, lootDropArea.Object.IsActive: true } && CanBePaid(fire.lootDropArea);

    /// <summary>
    /// A null First with an infinite length does not count as his room.
    /// </summary>
    private bool IsInHerosRoom(SceneComponent thing) =>
        Routes.To(thing.Transform.Position) is { First: null, Metres: < float.PositiveInfinity };

    private T? Nearest<T>(IReadOnlyList<T> things, Predicate<T> counts) where T : SceneComponent
    {
        var (nearest, shortest) = ((T?)null, float.PositiveInfinity);
        for (var i = 0; i < things.Count; i++)
        {
            if (!counts(things[i])) continue;

            // A thing 12 m away in his room scores -988 and so beats one in another room 5 m along
            // the route.
            var metres = IsInHerosRoom(things[i])
                ? Hero.Transform.Position.Distance(things[i].Transform.Position) - Everywhere
                : Routes.To(things[i].Transform.Position).Metres;
            // The null check lets a thing without a route win if nothing better turns up, as
            // infinity is not less than infinity.
            if (nearest is null || metres < shortest) (nearest, shortest) = (things[i], metres);
        }

        return nearest;
    }
}
