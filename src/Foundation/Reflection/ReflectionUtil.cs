using System.Reflection;

namespace Util;

/// <summary>Type queries. The searches scan all loaded assemblies: they are for start-up and tools.</summary>
public static class ReflectionUtil
{
    private const string NoValueMember = "Only fields or properties allowed";

    public static bool IsSubclassOfRawGeneric(Type generic, Type? toCheck) => Lineage(toCheck).Any(type =>
        type != typeof(object) && (type.IsGenericType ? type.GetGenericTypeDefinition() : type) == generic);

    /// <summary>The first type argument of the type, or of its nearest generic base.</summary>
    public static Type? GetGenericType(Type? toCheck) =>
        Lineage(toCheck).FirstOrDefault(type => type.IsGenericType)?.GetGenericArguments()[0];

    public static Type GetTypeFromMember(MemberInfo? member) => member switch
    {
        FieldInfo field => field.FieldType,
        PropertyInfo property => property.PropertyType,
        _ => throw new ArgumentException(NoValueMember),
    };

    public static object? GetValueFromMember(object? obj, MemberInfo? member) => member switch
    {
        FieldInfo field => field.GetValue(obj),
        PropertyInfo property => property.GetValue(obj),
        _ => throw new ArgumentException(NoValueMember),
    };

    public static List<Type> GetAllTypes(Func<Type, bool>? predicate = null) =>
        [.. AppDomain.CurrentDomain.GetAssemblies().SelectMany(LoadableTypes).Where(predicate ?? (_ => true))];

    /// <summary>The type itself, and all that derive from it or implement it.</summary>
    public static List<Type> GetAllTypesAssignableFrom(Type type) => GetAllTypes(type.IsAssignableFrom);

    /// <summary>Compares names and parses none, so a name from outside can load no code.</summary>
    public static Type? GetTypeByFullName(string fullName) => AppDomain.CurrentDomain.GetAssemblies()
        .SelectMany(LoadableTypes).FirstOrDefault(type => type.FullName == fullName);

    /// <summary>The type, then its bases up to the root.</summary>
    internal static IEnumerable<Type> Lineage(Type? type)
    {
        for (; type is not null; type = type.BaseType) yield return type;
    }

    // An assembly may have types whose optional dependencies the game does not ship.
    private static IEnumerable<Type> LoadableTypes(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException error)
        {
            return error.Types.OfType<Type>();
        }
    }
}
