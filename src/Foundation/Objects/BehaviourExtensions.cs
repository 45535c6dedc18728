/*
 * Wraps starting and stopping routines and removing components, so that callers need no check for
 * a missing routine or component.
 */
namespace ExtensionsLibrary;

/// <summary>Null-safe helpers for routines and components.</summary>
public static class BehaviourExtensions
{
    public static Routine StartRoutine(this SceneComponent behaviour, IEnumerator<Wait> routine) =>
        behaviour.Run(routine);

    public static void SafeStop(this SceneComponent behaviour, Routine? routine) => routine?.Stop();

    public static void RemoveComponentIfExists<T>(this SceneObject owner) where T : SceneComponent
    {
        if (owner.TryGet<T>(out var component)) owner.Remove(component);
    }

    public static void RemoveComponentsIfExists<T>(this SceneObject owner) where T : SceneComponent
    {
        // Loops over a copied array, since Remove is called on the same object while the loop is
        // still running.
        foreach (var component in owner.Components.ToArray().OfType<T>()) owner.Remove(component);
    }
}
