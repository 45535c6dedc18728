namespace Grimhold.Engine;

/// <summary>A service that is called once when its container starts, after all eager services exist.</summary>
public interface IInitializable
{
    void Initialize();
}

/// <summary>A service that is called once a frame, before the updates, for as long as its container lives.</summary>
public interface ITickable
{
    void Tick();
}

/// <summary>A component that wants to know each time its members have been filled.</summary>
public interface IInjectionListener
{
    void OnInjected();
}
