using System.Reflection;
using Newtonsoft.Json.Linq;

namespace HelperSystems.ZentarKitIntegration.RemoteConfiguration.Management;

/// <summary>A remote item that also has tables, which come from a shipped file.</summary>
public abstract class DeserializedConfiguration
{
    public const string ResourcesFolderName = "Configs";

    /// <summary>The file on the CDN that overrides the tables, if any. New content needs a new name.</summary>
    public string? CdnFileName;

    private protected string? CdnConfigFilePath { get; private set; }

    public static string GetConfigFileName(Type type) =>
        type.Namespace is null ? type.Name : $"{type.Namespace}.{type.Name}";

    public void SetCdnConfigFilePath(string path) => CdnConfigFilePath = path;
}

/// <summary>
/// The record is read from "data/Configs/" under its full class name. Its marked fields are then replaced, first by
/// remote texts, last by the CDN file.
/// </summary>
public abstract class DeserializedConfiguration<T> : DeserializedConfiguration where T : class
{
    private T? _deserialized;

    private static FieldInfo[] Fields => typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance);

    public static string GetConfigFileName() => GetConfigFileName(typeof(T));

    /// <summary>The record, built at the first call and shared by all readers.</summary>
    public T GetDeserialized()
    {
        if (_deserialized is not null) return _deserialized;

        _deserialized = ReadShipped();
        foreach (var field in Fields) OverrideFieldWithZd(_deserialized, field);
        if (File.Exists(CdnConfigFilePath)) OverrideFieldsWithCdn(_deserialized, CdnConfigFilePath);
        return _deserialized;
    }

    private static T ReadShipped()
    {
        try
        {
            return DataFiles.Read<T>($"{ResourcesFolderName}/{GetConfigFileName()}.json", JsonLists.Extend);
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            throw new InvalidDataException(
                $"Local config file for {typeof(T).FullName} is missing. "
                + $"Save config file by using 'Zentar/Config Editor' menu item\nError: {error.Message}",
                error);
        }
    }

    private void OverrideFieldWithZd(T record, FieldInfo field)
    {
        if (field.GetCustomAttribute<ConfigJsonProviderAttribute>() is not { } mark) return;
        if (GetType().GetField(mark.FieldName)?.GetValue(this) is not string text) return;
        if (string.IsNullOrWhiteSpace(text)) return;

        try
        {
            field.SetValue(record, Json.Read(text, field.FieldType));
        }
        catch (Exception error)
        {
            Log.Info($"{mark.FieldName} is not used, and {field.Name} stays as shipped: {error.Message}");
        }
    }

    private void OverrideFieldsWithCdn(T record, string path)
    {
        try
        {
            var file = Json.Read<JObject>(File.ReadAllText(path));
            foreach (var field in Fields) OverrideFieldWithCdn(record, field, file);
        }
        catch (Exception error)
        {
            Log.Error($"Error parsing JObject for {typeof(T).Name}: {error.Message}");

            // It would stay damaged, since what is in the cache is never fetched again.
            Files.KeepAside(path);
        }
    }

    private void OverrideFieldWithCdn(T record, FieldInfo field, JObject file)
    {
        if (field.GetCustomAttribute<CdnJsonProviderAttribute>() is not { } mark) return;

        try
        {
            if (file[mark.Key] is { } value) field.SetValue(record, value.ToObject(field.FieldType, Json.Serializer()));
            else Log.Error($"{mark.Key} is not present in {CdnFileName}");
        }
        catch (Exception error)
        {
            Log.Error($"Error overriding {field.Name} of {typeof(T).Name} with cdn: {error.Message}");
        }
    }
}

/// <summary>The field is replaced by the JSON text in that remote field of its configuration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ConfigJsonProviderAttribute(string fieldName) : Attribute
{
    public string FieldName => fieldName;
}

/// <summary>The field is replaced by the value under that top-level key of the CDN file.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CdnJsonProviderAttribute(string key) : Attribute
{
    public string Key => key;
}
