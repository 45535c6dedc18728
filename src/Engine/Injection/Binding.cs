namespace Grimhold.Engine;

/// <summary>One service of a container: under which types it is found, and how its one instance comes about.</summary>
internal sealed class Binding(Type type)
{
    public Type Concrete = type;
    public Type[] Contracts = [type];
    public object? Id;

    /// <summary>Supplies the instance; without it the constructor of <see cref="Concrete"/> is called.</summary>
    public Func<Container, object>? Source;

    /// <summary>The instance was made, injected and will be disposed by somebody else.</summary>
    public bool IsBorrowed;

    /// <summary>The instance's hooks are run by the sub-container that holds it.</summary>
    public bool IsForwarded;

    public bool IsEager;
    public bool OnlyIfUnbound;
    public bool Replaces;
    public bool CopiesToScenes;

    public object? Instance;
    public bool IsUnderConstruction;

    public bool StartsWithContainer =>
        IsEager || typeof(IInitializable).IsAssignableFrom(Concrete) || typeof(ITickable).IsAssignableFrom(Concrete);

    public Binding CopyWithoutInstance()
    {
        var copy = (Binding)MemberwiseClone();
        copy.Instance = null;
        copy.IsUnderConstruction = false;
        copy.CopiesToScenes = false;
        return copy;
    }
}
