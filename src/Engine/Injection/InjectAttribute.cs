namespace Grimhold.Engine;

/// <summary>
/// Marks a field, property or method that a container fills. On a constructor it chooses that one among several;
/// on a parameter it carries the options. An array or list receives every binding of its element type.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method
    | AttributeTargets.Constructor | AttributeTargets.Parameter)]
public sealed class InjectAttribute : Attribute
{
    /// <summary>Asks for the binding that was made <c>WithId</c> of this value.</summary>
    public object? Id { get; set; }

    /// <summary>Without a binding the member becomes null instead of failing the injection.</summary>
    public bool Optional { get; set; }

    /// <summary>Looks in the injecting container only, not in those above it.</summary>
    public bool Local { get; set; }
}

/// <summary>A binding is missing, ambiguous, or part of a cycle of constructor dependencies.</summary>
public sealed class InjectionException(string message) : InvalidOperationException(message);
