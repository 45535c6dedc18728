using System.Reflection;

namespace Grimhold.Engine;

/// <summary>A value that a template sets and a copy takes over. Everything else starts fresh in a copy.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The marked fields of a class and its bases, and those behind its marked properties.</summary>
    internal static IEnumerable<FieldInfo> FieldsOf(Type type) =>
        Lineage(type).SelectMany(each => each.GetMembers(Own))
            .Where(member => member.IsDefined(typeof(AuthoredAttribute), inherit: false))
            .Select(member => member as FieldInfo ?? FieldBehind(member));

    internal static IEnumerable<FieldInfo> AllFieldsOf(Type type) =>
        Lineage(type).SelectMany(each => each.GetFields(Own));

    private static IEnumerable<Type> Lineage(Type? type) => type is null ? [] : [.. Lineage(type.BaseType), type];

    private static FieldInfo FieldBehind(MemberInfo property) =>
        property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", Own)
        ?? throw new InvalidOperationException(
            $"{property.DeclaringType.Name}.{property.Name} keeps its value elsewhere: mark that field as authored.");
}

/// <summary>Marks a class whose objects are never copied along with a template: all copies refer to the one.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SharedAttribute : Attribute;

/// <summary>Design data that stands by itself and lives as long as the program, such as a table of weapons.</summary>
[Shared]
public abstract class DataAsset;
