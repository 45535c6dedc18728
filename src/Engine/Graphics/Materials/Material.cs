namespace Grimhold.Engine;

/// <summary>Values that many renderers share: a change shows on everything that uses it.</summary>
[Shared]
public sealed class Material(string name = "") : MaterialValues
{
    public string Name => name;

    public Material Copy() => (Material)Duplicate();

    public override string ToString() => name;
}
