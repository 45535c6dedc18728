namespace Grimhold.Foundation;

/// <summary>Marks a string as the id of a product of the store.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class IapProductSelectorAttribute : Attribute;

/// <summary>Marks a string as the key of a translation.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LocaKeySelectorAttribute : Attribute;

/// <summary>Marks a string as the id of a record of some type.</summary>
public sealed class IdentitySelectorAttribute(Type type, bool includeChildren = false) : Attribute
{
    public Type Type => type;

    public bool IncludeChildren => includeChildren;
}

/// <summary>Marks a value as the name of a type that derives from another.</summary>
public sealed class TypeSelectorAttribute(Type type) : Attribute
{
    public Type Type => type;

    public Type[] Ignore { get; init; } = [];

    public bool ContainConcrete { get; init; } = true;

    public bool ContainAbstract { get; init; }

    public bool ContainInterface { get; init; }
}

/// <summary>Marks a method that a tool calls when its object is selected.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class InvokeOnSelectionAttribute : Attribute;
