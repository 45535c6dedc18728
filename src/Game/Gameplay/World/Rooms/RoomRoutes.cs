namespace Grimhold.Gameplay;

/// <summary>The shortest walks from one place through the doors of the open rooms. Furniture is not counted.</summary>
public sealed class RoomRoutes(Room[] rooms)
{
    /// <summary>A ride takes as long as a walk of so many further metres.</summary>
    private const float FerryMetres = 30;

    private readonly Arrival[] _arrivals = new Arrival[rooms.Length];

    public void StartAt(Room? room, Vector3 place)
    {
        Array.Fill(_arrivals, new Arrival(float.PositiveInfinity, place, null));
        if (room is not null) Reach(room, new Arrival(0, place, null));
    }

    /// <summary>Infinite metres and no passage for a goal outside the rooms that can be reached.</summary>
    public Route To(Vector3 goal)
    {
        for (var i = 0; i < rooms.Length; i++)
        {
            var (min, max) = (rooms[i].area.Min, rooms[i].area.Max);
            if (goal.X < min.X || goal.X > max.X || goal.Z < min.Z || goal.Z > max.Z) continue;

            var (metres, place, first) = _arrivals[i];
            return new Route(metres + (goal - place).Flat().Length(), first);
        }

        return new Route(float.PositiveInfinity, null);
    }

    private void Reach(Room room, Arrival arrival)
    {
        var index = Array.IndexOf(rooms, room);
        if (index < 0 || arrival.Metres >= _arrivals[index].Metres) return;

        _arrivals[index] = arrival;
        foreach (var passage in room.passages)
        {
            if (!passage.To.IsOpen || passage.Barrier is { IsActive: true }) continue;

            var walk = Vector3.Distance(arrival.Place, passage.Door) + Vector3.Distance(passage.Door, passage.FarEnd);
            if (passage.Ferry is not null) walk += FerryMetres;
            Reach(passage.To, new Arrival(arrival.Metres + walk, passage.FarEnd, arrival.First ?? passage));
        }
    }

    private readonly record struct Arrival(float Metres, Vector3 Place, Passage? First);
}

/// <summary>A walk to a goal.</summary>
/// <param name="First">The passage out of the room in which it starts; null if the goal lies in that room.</param>
public readonly record struct Route(float Metres, Passage? First);
