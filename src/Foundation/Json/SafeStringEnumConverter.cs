using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Grimhold.Foundation;

/// <summary>Writes enumerations by name; a name that no member has is logged and read as the member 0.</summary>
public sealed class SafeStringEnumConverter : StringEnumConverter
{
    public override object? ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        try
        {
            return base.ReadJson(reader, objectType, existingValue, serializer);
        }
        catch (JsonSerializationException error)
        {
            Log.Exception(error);
            reader.Skip();
            return Enum.ToObject(Nullable.GetUnderlyingType(objectType) ?? objectType, 0);
        }
    }
}
