/*
 * Turns a world's descriptions into built sites and then joins them by name. AddRoom and
 * AddObjects create the sites, which enter themselves in Sites, and put the wires aside as text,
 * since a wire may name an object that is not built yet. Connect must follow once all are added:
 * it seats the riders, lets the descriptions connect, and resolves each wire from an event of its
 * own site to the actions it names. A name that leads nowhere ends in a fault of the asking site.
 */
namespace Grimhold.Content;

/// <summary>Builds the objects of a world and joins their events to their actions, as its file says.</summary>
internal sealed class WorldWiring(WorldPlan plan, SceneObject world, IReadOnlyDictionary<RoomPlan, Room> rooms)
{
    private readonly List<(ObjectSite Site, string Event, string Actions)> _wires = [];

    public WorldPlan Plan => plan;

    public SceneObject World => world;

    public IReadOnlyDictionary<RoomPlan, Room> Rooms => rooms;

    public List<ObjectSite> Sites { get; } = [];

    public static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A room has events and actions like any object, under its name.</summary>
    public ObjectSite AddRoom(RoomPlan room)
    {
        var site = new ObjectSite(this, room.Name, $"the room \"{room.Name}\"")
        {
            Root = rooms[room].Object,
            Key = room.Name,
            Home = room,
        };
        foreach (var (name, actions) in room.Description.On) _wires.Add((site, name, actions));
        return site;
    }

    public void AddObjects(SceneObject parent, RoomPlan? room, IEnumerable<ObjectDescription> objects)
    {
        foreach (var description in objects)
        {
            if (description.At.Count == 0) AddObject(parent, room, description, default);
            foreach (var spot in description.At) AddObject(parent, room, description, spot);
        }
    }

    /// <exception cref="InvalidDataException">Names an end of a wire that does not exist.</exception>
    public void Connect()
    {
        // No site may be added during this loop, as a list that changes under foreach throws.
        foreach (var site in Sites)
        {
            if (site.Description is { Rides: not "" and var carrier }) PutOn(carrier, site);
            site.Description?.Connect(site);
        }

        foreach (var (site, name, actions) in _wires)
        {
            var source = site.Events.GetValueOrDefault(name)
                ?? throw site.Fault($"one of the events [{string.Join(", ", site.Events.Keys)}], not \"{name}\"");

            // One word can reach several objects: "gate.open lamp.show" with a single gate and the
            // lamp at three spots joins 1 + 3 actions.
            foreach (var action in Words(actions).SelectMany(target => ActionsOf(target, site)))
            {
                site.Expect(
                    !(source.IsRepeatedAtLoad && action.IsCounted),
                    $"no wire from \"{name}\", which is raised at every load, to \"{action.Owner.Id}.{action.Name}\"");
                source.WireTo(action);
            }
        }
    }

    /// <summary>
    /// Searches the targets that Connect fills, so before that the answer is false.
    /// </summary>
    public bool IsWired(ObjectAction action) =>
        Sites.Exists(site => site.Events.Values.Any(source => source.Targets.Contains(action)));

    /// <summary>
    /// Objects without an id share the empty one, so it is refused rather than matched to all of
    /// them. The list that comes back is never empty.
    /// </summary>
    public List<ObjectSite> SitesOf(string id, ObjectSite asker) =>
        Sites.FindAll(site => site.Id == id) is [_, ..] found && id != ""
            ? found
            : throw asker.Fault($"an object or a room named \"{id}\"");

    private void PutOn(string id, ObjectSite rider)
    {
        // Of several objects with this id, the first built is taken. The rider keeps its local
        // pose, so its spot now counts from the carrier.
        var carrier = SitesOf(id, rider)[0].Carrier ?? throw rider.Fault($"a platform to ride on, not \"{id}\"");
        rider.Root.SetParent(carrier, keepWorldPose: false);
    }

    private IEnumerable<ObjectAction> ActionsOf(string target, ObjectSite asker)
    {
        if (target.Split('.') is not [var id, var name]) throw asker.Fault($"\"id.action\", not \"{target}\"");

        return SitesOf(id, asker).Select(site => site.Actions.GetValueOrDefault(name) ?? throw asker.Fault(
            $"one of the actions [{string.Join(", ", site.Actions.Keys)}] of {site.Title}, not \"{name}\""));
    }

    private void AddObject(SceneObject parent, RoomPlan? room, ObjectDescription description, Spot spot)
    {
        // Names what is saved, so it must stay the same between loads. An unnamed object is known
        // by its spot and gets another key when moved; "lamp" at two spots becomes "lamp_0" and
        // "lamp_1".
        var key = description switch
        {
            { Id: "" } => $"{room?.Name}_{description.Kind}_{spot}",
            { At.Count: > 1 } => $"{description.Id}_{description.At.IndexOf(spot)}",
            _ => description.Id,
        };
        var root = parent.Place(SceneObject.Template(key), spot.Position, spot.Turn);
        var site = new ObjectSite(this, description.Id, description.ToString())
        {
            Root = root,
            Key = key,
            Home = room,
            Description = description,
        };

        var presence = root.Add(new ObjectPresence { IsSeen = description.Footprint is not null });
        site.Takes("show", presence, it => it.Show());
        site.Takes("hide", presence, it => it.Hide());
        // Comes after show and hide are declared, so an action that the object declares under the
        // same name replaces them.
        description.Build(site);
        // Switched off directly, since Hide could raise dust.
        if (description.Hidden) root.SetActive(false);
        foreach (var (name, actions) in description.On) _wires.Add((site, name, actions));
    }
}
