using System.Reflection;

namespace Grimhold.Engine;

/// <summary>
/// Generates the code that copies and injects components on another core while the window opens. Left to the first
/// shot, the first enemy and the first screen, it would cost each of them several frames.
/// </summary>
public static class CodeWarmUp
{
    /// <param name="assemblies">Those of the game, the one that is needed first in front.</param>
    public static Task Start(params Assembly[] assemblies) => Task.Run(() =>
    {
        var components = assemblies.Append(typeof(CodeWarmUp).Assembly)
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(SceneComponent)))
            .Where(type => type is { IsAbstract: false, ContainsGenericParameters: false });

        foreach (var component in components)
        {
            _ = ComponentKind.Of(component).CopyAuthored;
            foreach (var field in AuthoredAttribute.FieldsOf(component)) ValueCopier.Prepare(field.FieldType);
            Injector.For(component);
        }
    });
}
