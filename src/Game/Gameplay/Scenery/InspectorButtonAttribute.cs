namespace Grimhold.Gameplay;

/// <summary>Names a method that an editor may offer as a button. It has no effect in play.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InspectorButtonAttribute(string methodName) : Attribute
{
    public string MethodName => methodName;
}
