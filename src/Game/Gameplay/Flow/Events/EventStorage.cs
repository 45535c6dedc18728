namespace Grimhold.Gameplay;

/// <summary>How the values of a play event combine.</summary>
public enum GameEventType
{
    Accumulator = 0,
    Maximum = 1,
}

/// <summary>The counts of one play event, and who listens to it.</summary>
public sealed class EventStorage
{
    public readonly GameEvent gameEvent;
    public readonly GameEventType gameEventType;

    private readonly string _keyPlayerPref;
    private readonly float _defaultValue;

    // Replaced on every change, so that a listener may leave during a call, and raising the event allocates nothing.
    private Action<GameEvent, float>[] _callbacks = [];

    public EventStorage(GameEvent gameEvent, GameEventType gameEventType, string keyName, float defaultValue = 0)
    {
        this.gameEvent = gameEvent;
        this.gameEventType = gameEventType;
        _keyPlayerPref = "GameEvent_" + keyName;
        _defaultValue = defaultValue;
    }

    /// <summary>
    /// The total, or the record, of all time. It is not cached, since a sign-out deletes it and a sign-in restores it.
    /// </summary>
    public float value
    {
        get => Prefs.GetFloat(_keyPlayerPref, _defaultValue);
        private set => Prefs.SetFloat(_keyPlayerPref, value);
    }

    /// <summary>The total, or the record, since the program was launched.</summary>
    public float sessionValue { get; private set; }

    public void Register(Action<GameEvent, float> callback)
    {
        if (!_callbacks.Contains(callback)) _callbacks = [.. _callbacks, callback];
    }

    public void Unregister(Action<GameEvent, float> callback) =>
        _callbacks = Array.FindAll(_callbacks, held => held != callback);

    /// <summary>Counts a value and passes it on: listeners get what was sent, not the new total.</summary>
    public void UpdateValue(float newValue)
    {
        if (!TryCount(newValue)) return;

        foreach (var callback in _callbacks) Tell(callback, newValue);
    }

    private bool TryCount(float newValue)
    {
        switch (gameEventType)
        {
            case GameEventType.Accumulator:
                value = Sum(value, newValue);
                sessionValue = Sum(sessionValue, newValue);
                return true;
            case GameEventType.Maximum:
                if (newValue <= value && newValue <= sessionValue) return false;

                value = MathF.Max(value, newValue);
                sessionValue = MathF.Max(sessionValue, newValue);
                return true;
            default:
                Log.Error($"Unhandled GameEventType '{gameEventType}'");
                return false;
        }
    }

    // Senders clamp huge amounts to the largest float; two of those must not add up to infinity.
    private static float Sum(float a, float b) => MathF.Min(a + b, float.MaxValue);

    private void Tell(Action<GameEvent, float> callback, float sent)
    {
        try
        {
            callback(gameEvent, sent);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
    }
}
