namespace Grimhold.Engine;

/// <summary>Finds and calls the components that handle a kind of pointer event.</summary>
internal static class Handlers
{
    /// <summary>The first object, from this one upwards, that has such a handler switched on.</summary>
    public static SceneObject? Nearest<T>(SceneObject? from) where T : class
    {
        while (from is not null && On<T>(from) is null) from = from.Parent;
        return from;
    }

    public static T? On<T>(SceneObject target) where T : class
    {
        if (!target.IsAlive() || !target.IsActive) return null;

        foreach (var component in target.Components)
        {
            if (component.Enabled && component is T handler) return handler;
        }

        return null;
    }

    /// <summary>A cancellation also reaches handlers that are switched off, which may be its reason.</summary>
    public static void Tell<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call)
    {
        for (var i = 0; target.IsAlive() && i < target!.Components.Length; i++)
        {
            var component = target.Components[i];
            if (component is not T handler || !(component.Enabled || pointer.IsCancelled)) continue;

            try
            {
                call(handler, pointer);
            }
            catch (Exception error)
            {
                Log.Exception(error, component);
            }
        }
    }
}
