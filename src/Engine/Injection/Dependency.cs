/*
 * Describes in a record what a container must supply for a field, property or parameter, so that
 * Injector reads types and attributes once, while it compiles a class, and reuses the result at
 * each fill.
 */
using System.Reflection;

namespace Grimhold.Engine;

/// <summary>What one member or parameter asks of a container.</summary>
internal sealed record Dependency(Type Type, Type Owner, object? Id, bool IsOptional, bool IsLocal)
{
    private static readonly Type[] ListShapes =
    [
        typeof(List<>), typeof(IList<>), typeof(IReadOnlyList<>), typeof(IReadOnlyCollection<>), typeof(IEnumerable<>),
    ];

    /// <summary>The element type if a whole list of services is wanted.</summary>
    public Type? Element { get; } = Type.IsArray ? Type.GetElementType()
        : Type.IsGenericType && ListShapes.Contains(Type.GetGenericTypeDefinition()) ? Type.GenericTypeArguments[0]
        : null;

    /// <summary>What an optional dependency receives when nothing is bound.</summary>
    public object? Fallback { get; private init; } = Type.IsValueType ? Activator.CreateInstance(Type) : null;

    public static Dependency Of(MemberInfo member, Type type, Type owner)
    {
        // The member must carry the attribute; Injector passes only marked ones.
        var options = member.GetCustomAttribute<InjectAttribute>()!;
        return new Dependency(type, owner, options.Id, options.Optional, options.Local);
    }

    public static Dependency Of(ParameterInfo parameter, Type owner)
    {
        // Parameters of a marked method need no mark of their own, so a bare one gets the
        // attribute's default options.
        var options = parameter.GetCustomAttribute<InjectAttribute>() ?? new InjectAttribute();
        var dependency = new Dependency(
            parameter.ParameterType, owner, options.Id, options.Optional || parameter.HasDefaultValue, options.Local);
        // With "int count = 3" the fallback is 3 instead of 0; a default of null keeps the
        // fallback that the type gives.
        return parameter is { HasDefaultValue: true, DefaultValue: { } value }
            ? dependency with { Fallback = value }
            : dependency;
    }
}
