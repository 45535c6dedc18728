using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.Foundation;

/// <summary>Reads an object as the class that it names, if that class fits the place where it stands.</summary>
public sealed class GenericConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(IContainConversionType));

    public override object? ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;

        var json = JObject.Load(reader);
        var name = (string?)json[ContainsConversionType.Key];
        var type = name is null ? existingValue?.GetType() ?? objectType : ReflectionUtil.GetTypeByFullName(name);

        // The name is untrusted input: it must never make the game instantiate an arbitrary class.
        if (type is null || !CanConvert(type) || !type.IsAssignableTo(objectType))
            throw new JsonSerializationException($"'{name}' is not a kind of {objectType.Name}.");

        return json.ToObject(type, new JsonSerializer());
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException($"{nameof(GenericConverter)} only reads.");
}
