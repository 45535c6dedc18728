using System.ComponentModel;
using System.Reflection;

namespace ExtensionsLibrary;

public static partial class ReflectionExtensions
{
    /// <summary>Whether the field is authored, or public and not marked as left out.</summary>
    public static bool IsSerialized(this FieldInfo fieldInfo) => fieldInfo.IsDefined(typeof(AuthoredAttribute))
        || (fieldInfo.IsPublic && !fieldInfo.IsDefined(typeof(NonSerializedAttribute)));

    public static bool IsHiddenField(this FieldInfo x) =>
        x.GetCustomAttribute<BrowsableAttribute>() is { Browsable: false };

    public static bool IsStruct(this FieldInfo fieldInfo) => fieldInfo.FieldType.IsStruct();

    public static bool IsStruct(this Type type) => type is { IsValueType: true, IsPrimitive: false, IsEnum: false };

    public static bool IsBackingField(this FieldInfo fieldInfo) => fieldInfo.Name.Contains("BackingField");

    /// <summary>The name as a person would write it: "Health (BackingField)" for the storage of a property.</summary>
    public static string ReturnFieldName(this FieldInfo fieldInfo)
    {
        var name = fieldInfo.Name;
        if (!fieldInfo.IsBackingField()) return name;

        var start = name.IndexOf('<') + 1;
        return $"{name[start..Math.Max(start, name.LastIndexOf('>'))]} (BackingField)";
    }

    /// <summary>True for arrays and for every generic type.</summary>
    public static bool IsArrayOrList(this FieldInfo fieldInfo) =>
        fieldInfo.FieldType.IsArray || fieldInfo.FieldType.IsGenericType;
}
