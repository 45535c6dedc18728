namespace Grimhold.Engine;

/// <summary>An audio output. Mixing is done in the engine, so a device only asks for samples.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>From now on calls <see cref="Mixer.Fill"/> whenever it runs short, on any thread.</summary>
    /// <returns>False when the machine cannot play sound.</returns>
    bool Start(Mixer mixer);
}
