namespace InterfaceConstraintAnalyzer;

/// <summary>Marks a generic method whose type argument is to be a screen's interface, not its class.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnlyAllowInterfaceCallsAttribute : Attribute;
