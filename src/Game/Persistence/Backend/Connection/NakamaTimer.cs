namespace Zentar.Nakama.Server;

/// <summary>A callback that waits for its time, in real seconds since the start, or that runs every frame.</summary>
public sealed record NakamaDelayedCallback(double CallbackTime, Action? Callback, bool Periodic);

/// <summary>Runs the delayed and the per-frame callbacks of the server layer. It survives scene loads.</summary>
public sealed class NakamaTimer : SceneComponent
{
    private readonly List<NakamaDelayedCallback> _callbacks = [];
    private readonly List<NakamaDelayedCallback> _due = [];

    public void DelayedCallback(float seconds, Action? callback) =>
        _callbacks.Add(new(Time.Real.Seconds + seconds, callback, Periodic: false));

    public void UpdateCallback(Action? callback) => _callbacks.Add(new(0, callback, Periodic: true));

    /// <summary>Compares target and method, so a lambda that was written twice is not found.</summary>
    public void CancelCallback(Action? callback) => _callbacks.RemoveAll(entry => entry.Callback == callback);

    protected override void OnWake() => Object.KeepAcrossScenes();

    protected override void OnUpdate()
    {
        foreach (var entry in _callbacks)
        {
            if (entry.CallbackTime <= Time.Real.Seconds) _due.Add(entry);
        }

        foreach (var entry in _due)
        {
            if (!entry.Periodic) _callbacks.Remove(entry);
            if (entry.Callback is not null) Log.Guard(entry.Callback, this);
        }

        _due.Clear();
    }
}
