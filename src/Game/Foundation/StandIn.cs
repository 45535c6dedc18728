namespace Grimhold.Foundation;

/// <summary>
/// Holds the one instance of a service whose feature is not built yet. It is always there, and neutral again at every
/// start, whatever a test has set.
/// </summary>
public abstract class StandIn<T> where T : StandIn<T>, new()
{
    static StandIn() => Statics.OnReset(() => instance = new T());

    public static T instance { get; private set; } = new();
}
