using System.Reflection;
using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>
/// A check for developers, made when the scenes have gone: it reports destroyed components that still listen to a
/// static event or to a signal of the project.
/// </summary>
internal static class DeadSubscribers
{
    private const BindingFlags AnyAccess = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The fields behind the static events of all our assemblies.</summary>
    private static FieldInfo[] StaticEvents => field ??=
    [
        .. from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where assembly.FullName!.StartsWith(nameof(Grimhold), StringComparison.Ordinal)
        from type in assembly.GetTypes()
        where !type.ContainsGenericParameters
        from declared in type.GetEvents(AnyAccess | BindingFlags.Static)
        let behind = type.GetField(declared.Name, AnyAccess | BindingFlags.Static)
        where behind is not null
        select behind,
    ];

    public static void Report()
    {
        foreach (var source in StaticEvents)
        {
            foreach (var handler in Delegate.EnumerateInvocationList((Delegate?)source.GetValue(null)))
            {
                Check(handler, $"{source.DeclaringType!.Name}.{source.Name}");
            }
        }

        if (!Project.IsBuilt || !Project.Container.TryResolve<SignalBus>(out var bus)) return;

        foreach (var (signal, handler) in bus.Subscribers) Check(handler, $"the signal {signal.Name}");
    }

    private static void Check(Delegate handler, string source)
    {
        if (DeadOwnerOf(handler.Target) is { } dead) Log.Warning($"A dead subscriber still listens to {source}.", dead);
    }

    /// <summary>
    /// A lambda that captures more than its component keeps it in a compiler-generated closure class.
    /// </summary>
    private static SceneComponent? DeadOwnerOf(object? target)
    {
        if (target is SceneComponent component) return component.IsGone ? component : null;
        if (target?.GetType().IsDefined(typeof(CompilerGeneratedAttribute)) != true) return null;

        return target.GetType().GetFields(AnyAccess | BindingFlags.Instance)
            .Select(captured => DeadOwnerOf(captured.GetValue(target)))
            .FirstOrDefault(dead => dead is not null);
    }
}
