using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Grimhold.Engine;

/// <summary>What happens to a list or record that is already there when a text brings another.</summary>
public enum JsonLists
{
    Replace,
    Extend,
}

/// <summary>
/// The JSON of saves, configuration and network messages. Only members marked <c>[JsonProperty]</c> are written; a type
/// that marks none can still be read into its public members. Bad text throws a <see cref="JsonException"/>.
/// </summary>
public static class Json
{
    private static readonly MarkedMembersResolver Resolver = new();
    private static readonly JsonSerializerSettings Written = Settings();

    public static string Write(object? value, bool indented = false) =>
        JsonConvert.SerializeObject(value, indented ? Formatting.Indented : Formatting.None, Written);

    public static T Read<T>(string text, JsonLists lists = JsonLists.Replace) =>
        (T)(Read(text, typeof(T), lists) ?? throw new JsonSerializationException($"Expected a {typeof(T).Name}."));

    /// <summary>Null if the text is empty or says null.</summary>
    public static object? Read(string text, Type type, JsonLists lists = JsonLists.Replace) =>
        type == typeof(JObject) ? ReadObject(text) : JsonConvert.DeserializeObject(text, type, Settings(lists));

    public static bool TryRead<T>(string? text, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? value)
    {
        try
        {
            value = Read<T>(text ?? "")!;
            return true;
        }
        catch (JsonException)
        {
            value = default;
            return false;
        }
    }

    /// <summary>Writes the text's values into an object. If any of them is bad, the object stays as it was.</summary>
    public static void Fill(object target, string text, JsonLists lists)
    {
        var serializer = Serializer(lists);
        if (Resolver.ResolveContract(target.GetType()) is JsonObjectContract contract)
            Rehearse(Read<JObject>(text), contract, serializer);
        else
            Read(text, target.GetType(), lists);

        using var reader = new JsonTextReader(new StringReader(text));
        serializer.Populate(reader, target);
    }

    /// <summary>What <see cref="Write"/> writes of an object, by the names in the text.</summary>
    public static IEnumerable<(string Name, object? Value)> MembersOf(object target) =>
        ((JsonObjectContract)Resolver.ResolveContract(target.GetType())).Properties
        .Where(member => member is { Ignored: false, Readable: true })
        .Select(member => (member.PropertyName!, member.ValueProvider!.GetValue(target)));

    public static JsonSerializer Serializer(JsonLists lists = JsonLists.Replace) =>
        JsonSerializer.Create(Settings(lists));

    /// <summary>A fresh copy of the settings, for those who add converters of their own.</summary>
    public static JsonSerializerSettings Settings(JsonLists lists = JsonLists.Replace) => new()
    {
        ContractResolver = Resolver,
        Culture = CultureInfo.InvariantCulture,
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        ObjectCreationHandling =
            lists == JsonLists.Replace ? ObjectCreationHandling.Replace : ObjectCreationHandling.Auto,
        Converters =
        {
            new StringEnumConverter(), new ObservableValueConverter(), new VectorConverter(), new InstantConverter(),
        },
    };

    /// <summary>The serializer would close the brackets of a text that was cut off, and treat it as complete.</summary>
    private static JObject? ReadObject(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        if (!reader.Read() || reader.TokenType == JsonToken.Null) return null;

        var values = JObject.Load(reader);

        // The reader throws on anything but comments after the object.
        while (reader.Read()) { }
        return values;
    }

    /// <summary>Reads every value and throws it away, so that a bad one shows before anything is changed.</summary>
    private static void Rehearse(JObject values, JsonObjectContract contract, JsonSerializer serializer)
    {
        foreach (var (name, value) in values)
        {
            if (contract.Properties.GetClosestMatchProperty(name) is not { Ignored: false } member) continue;
            if (!member.Writable) continue;
            if (value!.Type == JTokenType.Null && member.NullValueHandling == NullValueHandling.Ignore) continue;

            using var reader = value.CreateReader();
            if (member.Converter is { CanRead: true } converter && reader.Read())
                converter.ReadJson(reader, member.PropertyType!, null, serializer);
            else
                serializer.Deserialize(reader, member.PropertyType);
        }
    }
}
