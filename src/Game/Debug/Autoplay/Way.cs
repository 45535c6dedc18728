using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>The scripted player's path to an errand: around furniture, through doors and over water.</summary>
internal sealed class Way(KnownWorld scene)
{
    /// <summary>Metres from a corner at which he turns to the next.</summary>
    private const float CornerReach = 0.35f;

    private readonly RoomRoutes _routes = new(scene.World.rooms.roomsArray);
    private readonly List<Vector3> _corners = [];
    private Errand _errand;
    private Passage? _pier;
    private Crossing? _crossing;

    /// <summary>He is at a ferry or on it, where there is nowhere to dodge to.</summary>
    public bool IsCrossing => _crossing is not null;

    public void Plan(Errand errand)
    {
        if (_crossing is not null) return;

        (_errand, _pier) = (errand, null);
        if (FindCorners(errand.Place) == PathKind.Complete) return;

        // Water lies between: he goes from door to door.
        _routes.StartAt(HeroRoom, Hero);
        if (_routes.To(errand.Place).First is not { } passage) return;

        _pier = passage.Ferry is null ? null : passage;
        var stop = _pier is null ? passage.FarEnd + passage.Onwards : Crossing.ButtonOf(_pier);
        _errand = errand with { Place = stop, Within = 0 };
        FindCorners(stop);
    }

    /// <summary>A direction along the floor, or the zero vector once he is there.</summary>
    public Vector3 Direction()
    {
        if (_pier is not null && DistanceTo(_errand.Place) < Crossing.Reach)
            (_crossing, _pier) = (new Crossing(_pier, _pier.Ferry!), null);
        if (_crossing is { IsOver: true }) (_crossing, _errand) = (null, new(Purpose.Travelling, Hero));
        if (_crossing is not null) return Towards(_crossing.Aim(), CornerReach);
        if (DistanceTo(_errand.Place) <= _errand.Within) return Vector3.Zero;

        while (_corners.Count > 0 && DistanceTo(_corners[0]) < CornerReach) _corners.RemoveAt(0);
        return Towards(_corners.Count > 0 ? _corners[0] : _errand.Place, 0);
    }

    private static Vector3 Towards(Vector3 place, float within) =>
        DistanceTo(place) <= within ? Vector3.Zero : (place - Hero).Flat().Normalized();

    private PathKind FindCorners(Vector3 place)
    {
        NavSurface.TryNearest(Hero, 2, out var from);
        NavSurface.TryNearest(place, 4, out var to);
        return NavSurface.FindPath(from, to, _corners);
    }
}
