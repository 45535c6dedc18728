using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.Content;

/// <summary>
/// One entry of a list of <c>objects</c> in a world's file. Each kind of object derives from it: its public fields are
/// the entry's keys, and its feature lists it in <see cref="IFeatureContent.ObjectKinds"/>.
/// </summary>
[JsonConverter(typeof(Converter))]
public abstract class ObjectDescription
{
    public string Kind = "";

    /// <summary>The name by which wires and saves know it. Unique among the world's objects and rooms.</summary>
    public string Id = "";

    /// <summary>Where it stands. Several spots make several of it, which share the id and the wires.</summary>
    public Spots At = [];

    /// <summary>It is not there until a wire calls its action <c>show</c>.</summary>
    public bool Hidden;

    /// <summary>The id of a platform that carries it. Its spot then counts from the middle of that.</summary>
    public string Rides = "";

    /// <summary>For each of its events, the actions to call: "gate.open bell.start".</summary>
    public Dictionary<string, string> On = [];

    /// <summary>
    /// False for what is only a rule, such as a quest. It needs no spot and may be listed outside the rooms.
    /// </summary>
    public virtual bool NeedsSpot => true;

    /// <summary>The floor that must be clear of walls, doorways and other things, in its own space.</summary>
    public virtual Bounds? Footprint => null;

    /// <summary>All the floor that it takes: its footprint on each spot, and that of parts which stand apart.</summary>
    public virtual IEnumerable<(Spot Spot, Bounds Space)> Spaces =>
        Footprint is { } space && Rides == "" ? At.Select(spot => (spot, space)) : [];

    /// <summary>Land outside the walls on which nothing may grow, counted from the middle of its room.</summary>
    public virtual IEnumerable<Bounds> Outskirts => [];

    /// <summary>Fills <see cref="ObjectSite.Root"/>, and declares its events and actions.</summary>
    public abstract void Build(ObjectSite site);

    /// <summary>
    /// Runs after all objects of the world are built: the place for <see cref="ObjectSite.Find{T}"/>.
    /// </summary>
    public virtual void Connect(ObjectSite site) { }

    public override string ToString() => Id == "" ? $"the {Kind}" : $"the {Kind} \"{Id}\"";

    private sealed class Converter : JsonConverter<ObjectDescription>
    {
        public override ObjectDescription ReadJson(
            JsonReader reader, Type type, ObjectDescription? old, bool hasOld, JsonSerializer json)
        {
            var entry = JObject.Load(reader);
            var name = entry["kind"]?.ToString();
            var kind = ObjectKind.All.FirstOrDefault(kind => kind.Name == name);
            if (kind is null)
            {
                var known = string.Join(", ", ObjectKind.All.Select(it => it.Name));
                throw new JsonSerializationException($"Expected one of the kinds {known}, not \"{name}\".");
            }

            var description = kind.Create();
            using var fields = entry.CreateReader();
            json.Populate(fields, description);
            return description;
        }

        public override void WriteJson(JsonWriter writer, ObjectDescription? value, JsonSerializer json) =>
            throw new NotSupportedException("Worlds are only read.");
    }
}

/// <summary>The name under which world files know a class of <see cref="ObjectDescription"/>.</summary>
public sealed record ObjectKind(string Name, Func<ObjectDescription> Create)
{
    /// <summary>The kinds of all features. Two with the same name are an error.</summary>
    public static IReadOnlyCollection<ObjectKind> All =>
        field ??= Features.All.SelectMany(feature => feature.ObjectKinds).ToDictionary(kind => kind.Name).Values;

    public static ObjectKind Of<T>(string name) where T : ObjectDescription, new() => new(name, () => new T());
}
