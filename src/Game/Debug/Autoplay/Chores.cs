using static Grimhold.Ui.LootSources;

namespace Grimhold.Debug;

/// <summary>The scripted player's side tasks: chests, helpers, red buttons, full beds and air.</summary>
internal sealed class Chores(KnownWorld scene)
{
    /// <summary>The longest walks, in metres, that he makes for a gift and for a harvest.</summary>
    private const float GiftWalk = 30, HarvestWalk = 18;

    /// <summary>The oxygen below which he fills up where he can, and with which he wants to meet a boss.</summary>
    private const int AirStock = 45;

    /// <summary>Seconds after which he gives up a chore that leads to nothing, and then ignores it.</summary>
    private const float Patience = 20, Grudge = 60;

    private readonly List<Chest> _chests = scene.All<Chest>();
    private readonly List<AdsHelper> _recruits = scene.All<AdsHelper>();
    private readonly List<ObjectButton> _buttons = scene.All<ObjectButton>();
    private readonly List<OxygenDrainZone> _gas = scene.All<OxygenDrainZone>();
    private readonly Dictionary<SceneComponent, double> _ignoredUntil = [];
    private SceneComponent? _current;
    private float _secondsSpent;

    private LootSources Sources => scene.Guide.Sources;

    /// <param name="elapsed">Seconds since the last decision.</param>
    public Errand? Next(bool isBeforeFight, float elapsed)
    {
        var now = Time.Game.Seconds;
        _secondsSpent += elapsed;
        if (_current is not null && _secondsSpent > Patience) _ignoredUntil[_current] = now + Grudge;

        // On a ferry all that lies behind him seems near.
        var isAshore = KnownWorld.IsInHerosRoom(KnownWorld.Hero);
        var chore = Waiting(isBeforeFight)
            .Where(chore => _ignoredUntil.GetValueOrDefault(chore.Thing) <= now)
            .Where(chore => chore.Thing == _current || (isAshore && scene.WalkTo(chore.Thing) < chore.LongestWalk))
            .Select(static chore => chore.Thing)
            .MinBy(thing => thing == _current ? 0 : scene.WalkTo(thing));
        if (chore != _current) (_current, _secondsSpent) = (chore, 0);
        return chore is null ? null : Errand.To(chore.Transform);
    }

    private IEnumerable<(SceneComponent Thing, float LongestWalk)> Waiting(bool isBeforeFight)
    {
        IEnumerable<SceneComponent> gifts =
        [
            .. _chests.Where(static chest => chest is { isActivated: true, actionAreaBody.IsActive: true }),
            .. _recruits.Where(static spot => spot is { isActivated: true, actionAreaBody.IsActive: true }),
            .. _buttons.Where(static button => button is { reusable: false, isActive: true, Object.IsActive: true }),
        ];
        foreach (var gift in gifts) yield return (gift, GiftWalk);

        foreach (var bed in Sources.Beds.Where(static bed => bed.Object.IsActive))
        {
            if (bed.currCount >= (bed == _current ? 1 : bed.targetDatas.Length - 1)) yield return (bed, HarvestWalk);
        }

        if (AirSupply() is { } supply) yield return (supply, isBeforeFight ? float.PositiveInfinity : HarvestWalk);
    }

    private SceneComponent? AirSupply()
    {
        if (_gas.TrueForAll(static gas => !gas.Object.IsActive)) return null;
        if (Sources.MakerOf(LootType.Oxygen_1) is not { } maker) return null;

        var hasInput = Carried(maker.sourceLootType) >= maker.souceValuel;
        if (hasInput && (maker == _current || Carried(LootType.Oxygen_1) < 2 * AirStock)) return maker;

        var bed = Sources.Nearest(maker.sourceLootType).Place?.Object.Get<GrowingLootObject>();
        return Carried(LootType.Oxygen_1) < AirStock && bed is { currCount: > 1 } ? bed : null;
    }
}
