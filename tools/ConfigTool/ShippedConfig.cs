using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using R3;

namespace Grimhold.ConfigTool;

/// <summary>The shipped file of one configuration, whose fields go to sheets and come back from them.</summary>
public sealed class ShippedConfig
{
    private readonly string _path;
    private readonly Type _recordType;

    public ShippedConfig(Type configuration, string dataFolder)
    {
        _recordType = RecordTypeOf(configuration);
        var name = DeserializedConfiguration.GetConfigFileName(_recordType) + ".json";
        _path = Path.Combine(dataFolder, DeserializedConfiguration.ResourcesFolderName, name);
        Fields = FieldsOf(configuration);
    }

    /// <summary>The configurations that have tables, by name.</summary>
    public static Type[] All { get; } =
    [
        .. typeof(DeserializedConfiguration).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(DeserializedConfiguration)))
            .OrderBy(type => type.Name, StringComparer.Ordinal),
    ];

    public FieldInfo[] Fields { get; }

    public static FieldInfo[] FieldsOf(Type configuration) =>
        RecordTypeOf(configuration).GetFields(BindingFlags.Public | BindingFlags.Instance);

    /// <summary>
    /// The sheets of the fields that read back unchanged. The others have a layout of their own, which is only read,
    /// or a form that no sheet can hold.
    /// </summary>
    public Dictionary<string, List<List<string>>> Export()
    {
        var record = Read(File.ReadAllText(_path));
        var sheets = new Dictionary<string, List<List<string>>>();
        foreach (var field in Fields.Where(field => !ConversionUtil.HasCustomConverter(field)))
        {
            var token = TokenOf(field.GetValue(record));
            try
            {
                List<List<string>> sheet = [[field.Name], .. JsonToCsvConverter.ConvertToCsv(token)];
                var hasColumns = sheet[1].Count > 0;
                if (hasColumns && JToken.DeepEquals(token, TokenOf(Convert(field, sheet))))
                    sheets[field.Name] = sheet;
            }
            catch (Exception error) when (error is NotSupportedException or InvalidDataException)
            {
                // It is edited in the JSON file.
            }
        }

        return sheets;
    }

    /// <summary>
    /// Writes the file only when every sheet could be read, and returns the fields that changed. Only the values that
    /// differ are written: comments and layout stay.
    /// </summary>
    /// <exception cref="InvalidDataException">Names the sheet, and for a bad cell its row and column.</exception>
    public List<string> Import(IReadOnlyDictionary<string, List<List<string>>> sheets)
    {
        var text = File.ReadAllText(_path);
        var record = Read(text);
        var changes = Fields.Where(field => sheets.ContainsKey(field.Name))
            .Select(field => (Field: field, Token: TokenOf(Convert(field, sheets[field.Name]))))
            .Where(change => !JToken.DeepEquals(change.Token, TokenOf(change.Field.GetValue(record))))
            .ToList();
        if (changes.Count == 0) return [];

        foreach (var (field, token) in changes)
        {
            var (key, old) = (KeyOf(field), TokenOf(field.GetValue(record)));
            var changed = JsonText.Change(text, key, old, token);

            // A row that the file spells in a way of its own cannot be changed in part.
            text = JToken.DeepEquals(TokenOf(field.GetValue(Read(changed))), token)
                ? changed
                : JsonText.Change(text, key, old: null, token);
        }

        WriteWhole(_path, text);
        return changes.ConvertAll(change => change.Field.Name);
    }

    /// <summary>The file that overrides this configuration from the CDN.</summary>
    public string ToCdnFile()
    {
        var (record, file) = (Read(File.ReadAllText(_path)), new JObject());
        foreach (var field in Fields)
        {
            if (field.GetCustomAttribute<CdnJsonProviderAttribute>() is { } mark)
                file[mark.Key] = TokenOf(field.GetValue(record));
        }

        return file.ToString(Formatting.None);
    }

    /// <summary>Leaves the old file or the new one, never a partial one.</summary>
    public static void WriteWhole(string path, string text)
    {
        File.WriteAllText(path + ".temp", text);
        File.Move(path + ".temp", path, overwrite: true);
    }

    private static Type RecordTypeOf(Type type) =>
        type.IsGenericType ? type.GenericTypeArguments[0] : RecordTypeOf(type.BaseType!);

    private static string KeyOf(FieldInfo field) =>
        field.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? field.Name;

    private static JToken TokenOf(object? value) =>
        value is null ? JValue.CreateNull() : JToken.FromObject(value, Json.Serializer());

    /// <summary>A converter that only logs a bad cell and goes on must not get its result into the file.</summary>
    private static object? Convert(FieldInfo field, List<List<string>> sheet)
    {
        string? complaint = null;
        using var errors = Log.Lines.Where(line => line.Kind == LogKind.Error)
            .Subscribe(line => complaint ??= line.Text);
        try
        {
            var value = ConversionUtil.GetConverter(field).Convert(sheet, field.FieldType);
            return complaint is null ? value : throw new FormatException(complaint);
        }
        catch (Exception error) when (error is FormatException or JsonException or ArgumentException)
        {
            throw new InvalidDataException($"Sheet {field.Name}, {error.Message}");
        }
    }

    private object Read(string text) => Json.Read(text, _recordType)!;
}
