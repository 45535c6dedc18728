using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Grimhold.Foundation;

/// <summary>An object that names its own class, so that it can be read back as that class.</summary>
public interface IContainConversionType
{
    string? QualifiedName { get; }

    Type? Type => QualifiedName is null ? null : ReflectionUtil.GetTypeByFullName(QualifiedName);
}

/// <summary>Base of objects that write the full name of their class under "type_name".</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ContainsConversionType : IContainConversionType
{
    public const string Key = "type_name";

    [JsonProperty(Key)]
    public string? QualifiedName { get; private set; }

    [OnSerializing]
    private void NameType(StreamingContext context) => QualifiedName = GetType().FullName;
}
