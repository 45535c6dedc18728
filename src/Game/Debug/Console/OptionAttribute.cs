using System.Runtime.CompilerServices;

namespace Grimhold.Debug;

/// <summary>Puts a public property, or a public method without arguments, on the debug panel.</summary>
/// <param name="sort">The lowest of its options places a category; within it, the order is that of the code.</param>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class OptionAttribute(string category, int sort = 100, [CallerLineNumber] int line = 0) : Attribute
{
    public string Category => category;

    public int Sort => sort;

    public int Line => line;
}
