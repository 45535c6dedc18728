namespace Grimhold.Foundation;

/// <summary>A value in the preferences, read on first use and cached from then on.</summary>
public abstract class SavedValue<T>(string saveString, T defaultValue, bool saveOnChange, Action? onChange)
    where T : notnull
{
    private T _currentValue = defaultValue;
    private bool _isRead;

    /// <summary>Every write raises the change event, even one that changes nothing.</summary>
    public T Value
    {
        get
        {
            if (!_isRead) (_currentValue, _isRead) = (Read(saveString, _currentValue), true);
            return _currentValue;
        }
        set
        {
            (_currentValue, _isRead) = (value, true);
            if (saveOnChange) Save();
            onChange?.Invoke();
        }
    }

    public static implicit operator T(SavedValue<T> saved) => saved.Value;

    public void Save() => Write(saveString, Value);

    public override string? ToString() => Value.ToString();

    protected abstract T Read(string key, T fallback);

    protected abstract void Write(string key, T value);
}

/// <summary>A whole number in the preferences.</summary>
public sealed class SavedInt(string saveString, int defaultValue, bool saveOnChange, Action? onChange = null)
    : SavedValue<int>(saveString, defaultValue, saveOnChange, onChange)
{
    protected override int Read(string key, int fallback) => Prefs.GetInt(key, fallback);

    protected override void Write(string key, int value) => Prefs.SetInt(key, value);
}

/// <summary>A number in the preferences.</summary>
public sealed class SavedFloat(string saveString, float defaultValue, bool saveOnChange, Action? onChange = null)
    : SavedValue<float>(saveString, defaultValue, saveOnChange, onChange)
{
    protected override float Read(string key, float fallback) => Prefs.GetFloat(key, fallback);

    protected override void Write(string key, float value) => Prefs.SetFloat(key, value);
}

/// <summary>A flag in the preferences, stored as 1 or 0.</summary>
public sealed class SavedBool(string saveString, bool defaultValue, bool saveOnChange, Action? onChange = null)
    : SavedValue<bool>(saveString, defaultValue, saveOnChange, onChange)
{
    protected override bool Read(string key, bool fallback) => Prefs.GetBool(key, fallback);

    protected override void Write(string key, bool value) => Prefs.SetBool(key, value);
}

/// <summary>A string in the preferences.</summary>
public sealed class SavedString(string saveString, string defaultValue, bool saveOnChange, Action? onChange = null)
    : SavedValue<string>(saveString, defaultValue, saveOnChange, onChange)
{
    protected override string Read(string key, string fallback) => Prefs.GetString(key, fallback);

    protected override void Write(string key, string value) => Prefs.SetString(key, value);
}
