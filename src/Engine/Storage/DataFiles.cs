using Newtonsoft.Json;

namespace Grimhold.Engine;

/// <summary>The shipped <c>data</c> folder beside the program. Names are relative to it: "texts/common.json".</summary>
public static class DataFiles
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "data");

    public static bool Exists(string name) => File.Exists(Files.Inside(Folder, name));

    /// <summary>
    /// The JSON files directly in a folder, as names for <see cref="Read{T}"/>, in alphabetical order.
    /// </summary>
    public static string[] List(string folder) => Files.NamesIn(Folder, folder, "*.json");

    public static string ReadText(string name) => Exists(name)
        ? File.ReadAllText(Files.Inside(Folder, name))
        : throw new InvalidDataException($"data/{name}: the file is missing.");

    /// <summary>Reads a file that a person edits: comments are allowed; a misspelt key or a null is an error.</summary>
    /// <exception cref="InvalidDataException">Names the file, the row and what was expected.</exception>
    public static T Read<T>(string name, JsonLists lists = JsonLists.Replace) => Parse<T>(name, ReadText(name), lists);

    /// <summary>The error for a file that can be read, but holds invalid data.</summary>
    /// <param name="place">The row or key at fault; null for the file as a whole.</param>
    public static InvalidDataException Fault(string name, object? place, string expected) =>
        new($"data/{name}{(place is null or "" ? "" : $", at {place}")}: expected {expected}.");

    /// <summary>Reads a text as if it were that file.</summary>
    public static T Parse<T>(string name, string text, JsonLists lists = JsonLists.Replace)
    {
        var serializer = Json.Serializer(lists);
        serializer.MissingMemberHandling = MissingMemberHandling.Error;
        serializer.CheckAdditionalContent = true;
        using var reader = new DataFileReader(text);
        try
        {
            var table = serializer.Deserialize<T>(reader) ?? throw new JsonException($"Expected a {typeof(T).Name}.");
            return table is Array { Length: 0 } ? throw Fault(name, null, "at least one row") : table;
        }
        catch (JsonException error)
        {
            var problem = error.Message.Split(" Path '")[0];
            var place = reader.Path == "" ? "" : $", at {reader.Path}";
            throw new InvalidDataException($"data/{name}, line {reader.LineNumber}{place}: {problem}", error);
        }
    }
}
