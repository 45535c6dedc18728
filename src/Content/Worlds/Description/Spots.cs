/*
 * Turns the places written in a world's file into a list of floor points, each with a turn.
 * Json.NET calls the converter for a value of type Spots; it cuts the text at spaces and each
 * piece at commas, then parses the numbers. Whatever does not fit throws one kind of exception,
 * which names the place in the JSON.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>A place on the floor. Unturned, a thing faces the viewer; 90 degrees turn it west and -90 east.</summary>
public readonly record struct Spot(float X, float Z, float Turn = 0)
{
    public Vector3 Position => new(X, 0, Z);

    public override string ToString() => $"{X},{Z}";
}

/// <summary>Places, written as one text: "x,z" or "x,z,turn", with spaces between them.</summary>
[JsonConverter(typeof(Converter))]
public sealed class Spots : List<Spot>
{
    private sealed class Converter : JsonConverter<Spots>
    {
        /// <summary>
        /// An empty text gives an empty list; a null, a number or an array throws.
        /// </summary>
        public override Spots ReadJson(JsonReader reader, Type type, Spots? old, bool hasOld, JsonSerializer json) =>
            reader.Value is string text
                ? [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(spot => Parse(spot, reader))]
                : throw Expected("a text", reader);

        public override void WriteJson(JsonWriter writer, Spots? value, JsonSerializer json) =>
            throw new NotSupportedException("Worlds are only read.");

        /// <summary>
        /// A space after a comma breaks a spot: "1, 2" falls into "1," and "2", and the first of
        /// them throws for its empty z.
        /// </summary>
        private static Spot Parse(string spot, JsonReader reader) => spot.Split(',') switch
        {
            [var x, var z] => new(Number(x, reader), Number(z, reader)),
            [var x, var z, var turn] => new(Number(x, reader), Number(z, reader), Number(turn, reader)),
            _ => throw Expected($"two or three numbers in \"{spot}\"", reader),
        };

        /// <summary>
        /// TryParse also accepts "NaN" and "Infinity", which IsFinite then refuses.
        /// </summary>
        private static float Number(string text, JsonReader reader) =>
            float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
                ? number
                : throw Expected($"a number, not \"{text}\",", reader);

        private static JsonSerializationException Expected(string what, JsonReader reader) =>
            new($"Expected {what} at {reader.Path}. Spots are written \"x,z x,z,turn\".");
    }
}
