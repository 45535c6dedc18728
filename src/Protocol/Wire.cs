using System.Buffers.Text;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Grimhold.Protocol;

/// <summary>
/// The JSON of both ends: snake_case keys, enumerations by name, null left out. Unlike the reader of the saves it
/// converts nothing, so a value of the wrong type is an error.
/// </summary>
public static class Wire
{
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter() },
    };

    public static string Write<T>(T message) => JsonSerializer.Serialize(message, Options);

    /// <exception cref="JsonException">The text is not a message of that type.</exception>
    public static T Read<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException($"Expected a {typeof(T).Name}.");

    /// <summary>Returns null if the text is not a message of that type.</summary>
    public static T? TryRead<T>(string text) where T : class
    {
        try
        {
            return Read<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The claims of a token "header.payload.signature", or null. The signature is not checked.</summary>
    public static T? TryReadClaims<T>(string token) where T : class =>
        token.Split('.') is [_, var payload, ..] && Base64Url.IsValid(payload)
            ? TryRead<T>(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(payload)))
            : null;
}
