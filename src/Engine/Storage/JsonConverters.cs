using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using R3;

namespace Grimhold.Engine;

/// <summary>An observable value is its plain value in JSON; reading keeps the holder and so its subscribers.</summary>
public class ObservableValueConverter : JsonConverter
{
    private const string Value = nameof(ReactiveProperty<>.Value);

    public override bool CanConvert(Type objectType) => HolderOf(objectType) is not null;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        serializer.Serialize(
            writer, value is null ? null : HolderOf(value.GetType())!.GetProperty(Value)!.GetValue(value));

    public override object? ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return existingValue;

        var property = HolderOf(objectType)!.GetProperty(Value)!;
        var value = serializer.Deserialize(reader, property.PropertyType);
        var holder = existingValue ?? Activator.CreateInstance(objectType);
        property.SetValue(holder, value);
        return holder;
    }

    private static Type? HolderOf(Type? type)
    {
        while (type is not null && !(type.IsGenericType
            && type.GetGenericTypeDefinition() == typeof(ReactiveProperty<>)))
            type = type.BaseType;
        return type;
    }
}

/// <summary>
/// Vectors, rotations and colours are written as <c>{"x":1,"y":2}</c> and also read from <c>[1, 2]</c>.
/// </summary>
internal sealed class VectorConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => AxesOf(objectType) is not null;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var parts = value switch
        {
            Vector2 v => new Vector4(v, 0, 0),
            Vector3 v => new Vector4(v, 0),
            Quaternion q => q.AsVector4(),
            Color c => new Vector4(c.R, c.G, c.B, c.A),
            _ => (Vector4)value!,
        };
        var axes = AxesOf(value!.GetType())!;
        writer.WriteStartObject();
        for (var i = 0; i < axes.Length; i++)
        {
            writer.WritePropertyName(axes[i].ToString());
            writer.WriteValue(parts[i]);
        }

        writer.WriteEndObject();
    }

    public override object? ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var optional = Nullable.GetUnderlyingType(objectType);
        if (reader.TokenType == JsonToken.Null && optional is not null) return null;

        var type = optional ?? objectType;
        var parts = ReadParts(JToken.Load(reader), AxesOf(type)!, type == typeof(Color) ? Vector4.UnitW : default);
        if (type == typeof(Vector2)) return parts.AsVector2();
        if (type == typeof(Vector3)) return parts.AsVector3();
        if (type == typeof(Quaternion)) return parts.AsQuaternion();
        return type == typeof(Color) ? new Color(parts.X, parts.Y, parts.Z, parts.W) : parts;
    }

    private static Vector4 ReadParts(JToken token, string axes, Vector4 parts)
    {
        if (token is not JObject && !(token is JArray list && list.Count <= axes.Length)) throw Expected(token, axes);

        for (var i = 0; i < axes.Length; i++)
        {
            var part = token is JObject named
                ? named.GetValue(axes[i].ToString(), StringComparison.OrdinalIgnoreCase)
                : token.ElementAtOrDefault(i);
            if (part is null) continue;

            parts[i] = part.Type is JTokenType.Integer or JTokenType.Float ? (float)part : throw Expected(token, axes);
        }

        return parts;
    }

    private static JsonSerializationException Expected(JToken token, string axes) =>
        new($"Expected the numbers {string.Join(", ", axes.ToCharArray())} " +
            $"but found {token.ToString(Formatting.None)}.");

    private static string? AxesOf(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(Vector2)) return "xy";
        if (type == typeof(Vector3)) return "xyz";
        if (type == typeof(Vector4) || type == typeof(Quaternion)) return "xyzw";
        return type == typeof(Color) ? "rgba" : null;
    }
}

/// <summary>
/// Reads instants also from texts without a zone: those are the device's local time. The earliest date, which stands
/// for "never", is the same in every zone.
/// </summary>
internal sealed class InstantConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) =>
        objectType == typeof(DateTimeOffset) || objectType == typeof(DateTimeOffset?);

    public override object? ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null && objectType == typeof(DateTimeOffset?)) return null;

        var text = reader.Value as string;
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time))
            throw new JsonSerializationException($"Expected a date but found {reader.Value}.");

        if (time.Kind != DateTimeKind.Unspecified) return DateTimeOffset.Parse(text!, CultureInfo.InvariantCulture);

        return time == default ? default : new DateTimeOffset(time, Time.Device.LocalTimeZone.GetUtcOffset(time));
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
