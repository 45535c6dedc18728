namespace Grimhold.Engine;

/// <summary>A source: a service that needs time to prepare and says when it is ready.</summary>
public interface IRequireInit
{
    bool InitFinished { get; }
}

/// <summary>Marks every service that waits for a source.</summary>
public interface IInitializableAfter;

/// <summary>A dependant, called one frame after its source is ready. Bind it with its interfaces.</summary>
/// <typeparam name="T">The source's class, or an interface of it that is a source too.</typeparam>
public interface IInitializableAfter<T> : IInitializableAfter
{
    void OnInitFinishedFor(T source);
}

/// <summary>A dependant, called once when every source that its container sees is ready.</summary>
public interface IInitializableAfterAll : IInitializableAfter
{
    void OnAllInitFinished();
}
