using System.Reflection;
using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>
/// Compiles the game's code on another core while the window opens. Left to the first shot, the first enemy and the
/// first screen, it would cost each of them several frames. None of that code is run.
/// </summary>
public static class CodeWarmUp
{
    private const BindingFlags Declared = BindingFlags.DeclaredOnly
        | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <param name="assemblies">Those of the game, the one that is needed first in front.</param>
    public static Task Start(params Assembly[] assemblies) => Task.Run(() =>
    {
        var types = assemblies.Append(typeof(CodeWarmUp).Assembly)
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters);

        foreach (var type in types)
        {
            CompileMethods(type);
            if (type.IsSubclassOf(typeof(SceneComponent)) && !type.IsAbstract) CompileCopying(type);
        }
    });

    private static void CompileMethods(Type type)
    {
        foreach (var method in type.GetMembers(Declared).OfType<MethodBase>())
        {
            if (method.ContainsGenericParameters || method.GetMethodBody() is null) continue;

            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    private static void CompileCopying(Type component)
    {
        _ = ComponentKind.Of(component).CopyAuthored;
        foreach (var field in AuthoredAttribute.FieldsOf(component)) ValueCopier.Prepare(field.FieldType);
        Injector.For(component);
    }
}
