using System.Collections.Concurrent;
using System.Reflection;

namespace Grimhold.Engine;

/// <summary>Orders a class's hooks among those of all others: lower first, 0 without a mark.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HookOrderAttribute(int order) : Attribute
{
    public int Order => order;
}

/// <summary>The hooks of a component, each named like its method without the "On".</summary>
internal enum Hook
{
    Wake,
    Enabled,
    Started,
    FixedStep,
    Update,
    LateUpdate,
    Disabled,
    Gone,
    Quit,
}

/// <summary>The reflection data of one component class, cached.</summary>
internal sealed class ComponentKind
{
    private const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private readonly int _hooks;
    private readonly FieldInfo[] _authored;
    private readonly FieldInfo[] _events;

    private ComponentKind(Type type)
    {
        Order = type.GetCustomAttribute<HookOrderAttribute>()?.Order ?? 0;
        _authored = [.. AuthoredAttribute.FieldsOf(type)];
        _events = Array.FindAll(_authored, field => field.FieldType.IsAssignableTo(typeof(WiredEventBase)));
        foreach (var hook in Enum.GetValues<Hook>())
        {
            var method = type.GetMethod($"On{hook}", Hidden, Type.EmptyTypes);
            if (method?.DeclaringType != typeof(SceneComponent)) _hooks |= 1 << (int)hook;
        }
    }

    public int Order { get; }

    /// <summary>Writes the authored values of one component into a fresh one of the same class.</summary>
    public Action<object, object> CopyAuthored => field ??= FieldCopier.Compile(_authored);

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, static type => new ComponentKind(type));

    public bool Has(Hook hook) => (_hooks & 1 << (int)hook) != 0;

    /// <summary>Tells the component's events their owner, for log messages.</summary>
    public void NameEvents(SceneComponent component)
    {
        foreach (var field in _events) (field.GetValue(component) as WiredEventBase)?.BelongTo(component, field.Name);
    }
}
