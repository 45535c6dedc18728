using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Engine;

/// <summary>A reference can outlive its object: these helpers tell live objects from destroyed ones.</summary>
public static class Lives
{
    /// <summary>False for null, and for a destroyed object, component or transform.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing) => thing switch
    {
        SceneComponent component => !component.IsGone,
        SceneObject sceneObject => !sceneObject.IsGone,
        Transform transform => !transform.Object.IsGone,
        _ => thing is not null,
    };

    public static T? IfAlive<T>(this T? thing) where T : class => thing.IsAlive() ? thing : null;

    /// <summary>Ends a subscription together with its owner.</summary>
    public static T EndWith<T>(this T subscription, SceneComponent owner) where T : IDisposable
    {
        owner.LifeToken.Register(static held => ((IDisposable)held!).Dispose(), subscription);
        return subscription;
    }

    internal static void End(CancellationTokenSource? life, object owner)
    {
        try
        {
            life?.Cancel();
        }
        catch (AggregateException errors)
        {
            Log.Exception(errors, owner);
        }
    }
}
