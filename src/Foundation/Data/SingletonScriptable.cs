namespace Util;

/// <summary>Design data of which there is one, registered among the assets under the name of its class.</summary>
public abstract class SingletonScriptable<T> where T : SingletonScriptable<T>
{
    /// <summary>Null while no such asset is registered.</summary>
    public static T? GetInstance() => Assets.TryGet<T>(typeof(T).Name, out var asset) ? asset : null;
}
