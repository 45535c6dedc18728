using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>Sends the scripted player where the world's guide points, with stops at benches and for chores.</summary>
internal sealed class Planner(KnownWorld scene, Shopper shopper, Temperament temperament)
{
    /// <summary>Seconds for which he gathers what a boss has left.</summary>
    private const float Greed = 6;

    /// <summary>Seconds after which he gives up a grave that he cannot reach.</summary>
    private const float Mourning = 90;

    /// <summary>The share of his health with which he returns to a fight.</summary>
    private const float Recovered = 0.45f;

    /// <summary>Seconds after which he goes on all the same.</summary>
    private const float Respite = 15;

    /// <summary>Metres within which a pursuer leaves him no rest.</summary>
    private const float Menace = 9;

    private readonly Hunter _hunter = new(scene);
    private readonly Chores _chores = new(scene);
    private readonly List<CountDown> _clocks = scene.All<CountDown>();
    private float _secondsSinceBoss = Greed;
    private float _secondsToGrave;
    private float _secondsHurt;

    /// <summary>He is badly hurt, and for now avoids a fight.</summary>
    private bool IsShy => _secondsHurt is > 0 and < Respite;

    /// <param name="elapsed">Seconds since the last decision.</param>
    public Errand Decide(float elapsed)
    {
        if (HubVisit.Decide(scene.World) is { } wayOn) return wayOn;
        if (RaidVisit.Decide(scene.World) is { } raid) return raid;
        if (ProtectorVisit.Decide(scene, _hunter) is { } watch) return watch;

        var step = scene.Guide.Step;
        _secondsSinceBoss = scene.Opponent is null ? _secondsSinceBoss + elapsed : 0;
        if (IsPressing(step)) return Follow(step, elapsed);
        if (Retreat(elapsed) is { } retreat) return retreat;
        if (_secondsSinceBoss < Greed && _hunter.NearestLoot() is { } spoils) return spoils;
        if (Grave(elapsed) is { } grave) return grave;

        // What this room holds for him he takes before he leaves it for a bench.
        var isBeforeFight = step.Goal == WorldGoal.Boss;
        var chore = shopper.IsOnTrip || IsShy ? null : _chores.Next(isBeforeFight, elapsed);
        if (chore is { } near && KnownWorld.IsInHerosRoom(near.Place)) return near;
        if (shopper.TripTo(isUrgent: isBeforeFight) is { } bench) return new(Purpose.Shopping, bench);
        return Rest(step) ?? LostLoot() ?? chore ?? Explore(step, elapsed) ?? Follow(step, elapsed);
    }

    private static bool IsAtHisHeels(Enemie enemie) =>
        enemie.IsRaged && KnownWorld.DistanceTo(enemie.Transform.Position) < Menace;

    private static Errand? LostLoot() =>
        LootContainerDeathDroper.instance?.lootDeathDrops is [var drop, ..]
        && drop.lootDeathDatas is [{ lootView: { } piece }, ..]
            ? new(Purpose.Travelling, piece.Transform.Position, 1)
            : null;

    /// <summary>Badly hurt, he backs out of the fight the way he came, for a while or until nobody is near.</summary>
    private Errand? Retreat(float elapsed)
    {
        var isHurt = PlayerHealth.instance.Share < (_secondsHurt > 0 ? Recovered : temperament.Caution);
        _secondsHurt = isHurt ? _secondsHurt + elapsed : 0;
        if (!IsShy || !scene.Enemies.Exists(IsAtHisHeels)) return null;

        return HeroRoom is { passages: [{ Ferry: null, Barrier: not { IsActive: true } } back, ..] } room
            && back.To.roomNumber < room.roomNumber
                ? new(Purpose.Travelling, back.FarEnd + back.Onwards * 2)
                : null;
    }

    /// <summary>He recovers before he looks for the next fight.</summary>
    private Errand? Rest(GuideStep step) =>
        IsShy && step.Goal is (WorldGoal.Collect or WorldGoal.Boss) && !scene.Enemies.Exists(IsAtHisHeels)
            ? _hunter.NearestLoot() ?? new(Purpose.Waiting, KnownWorld.Hero)
            : null;

    private Errand? Grave(float elapsed)
    {
        var grave = PlayerGraveSpawner.Data;
        var holdsLoot = PlayerGraveSpawner.HasDropLootGrave && grave.GraveLoots.Count > 0;
        _secondsToGrave = holdsLoot ? _secondsToGrave + elapsed : 0;
        return holdsLoot && _secondsToGrave < Mourning ? new(Purpose.Travelling, grave.GravePosition) : null;
    }

    private bool IsPressing(GuideStep step) =>
        step.Goal is WorldGoal.Air or WorldGoal.Fire or WorldGoal.HoldOut or WorldGoal.PickUp
        || scene.Opponent is not null || _clocks.Exists(static clock => clock.isActive);

    private Errand? Explore(GuideStep step, float elapsed) =>
        step.Goal is WorldGoal.Boss or WorldGoal.Exit ? null : _hunter.Explore(elapsed);

    private Errand Follow(GuideStep step, float elapsed) => step switch
    {
        not { Goal: WorldGoal.Fire or WorldGoal.Air } when scene.Opponent is { } boss => _hunter.Duel(boss, elapsed),
        { Goal: WorldGoal.Collect } when _hunter.HuntFor(scene.Guide.Lacks, elapsed) is { } hunt => hunt,
        { Goal: WorldGoal.Turrets, Target: { } turret } => Hunter.Approach(turret),
        { Goal: WorldGoal.OpenRoom or WorldGoal.Deliver, Target: { } zone } => new(Purpose.Paying, zone.Position, 0.7f),
        { Goal: WorldGoal.Exit, Target: { } exit } => new(Purpose.Leaving, exit.Position, 0.1f),
        { Target: { Object.IsGone: false } thing } => Errand.To(thing),
        _ => _hunter.ClearRoom(),
    };
}
