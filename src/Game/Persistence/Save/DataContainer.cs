using System.Collections;

namespace Grimhold.Persistence;

/// <summary>
/// A piece of player state that is saved as one JSON document under its class name. Only members with a JSON key are
/// saved; a container changes through its own methods and calls <see cref="SetDirty"/> after each change.
/// </summary>
public abstract class DataContainer
{
    private SaveDirtyData _localDirtyData;
    private SaveDirtyData _remoteDirtyData;
    private long _changes;
    private long _changesAtSaveStart;

    /// <summary>False for a container that lives in the local file alone.</summary>
    public virtual bool SyncWithRemote => true;

    public virtual bool IsPublicRead => false;

    public bool IsLocalMarkedDirty => _localDirtyData.IsDirty;

    public bool IsCloudMarkedDirty => _remoteDirtyData.IsDirty;

    /// <summary>The manager that holds this container. A copy read from the cloud has none.</summary>
    protected internal DataManager DataManager { get; internal set; } = null!;

    protected internal SignalBus SignalBus { get; internal set; } = null!;

    protected internal ITimeProvider Clock { get => field ??= Project.Container.Resolve<ITimeProvider>(); init; }

    /// <summary>Called once when all containers are filled: the place for migrations and derived state.</summary>
    public virtual void OnLoaded() { }

    /// <summary>Called on every container before a save chooses what to write.</summary>
    public virtual void OnBeforeSave() { }

    /// <summary>The same, if that save goes to the cloud too.</summary>
    public virtual void OnBeforeUpload() { }

    /// <summary>Called on the containers that a save has written.</summary>
    public virtual void OnAfterSave(bool cloudWriteSuccess) { }

    /// <summary>The text that is saved of this moment. It may be made later, on another thread.</summary>
    public virtual Lazy<string> ToDocument() => new(Json.Write(this));

    /// <summary>
    /// Of a record that <see cref="SaveTable"/> leaves to the device: the document that is left when a save with a copy
    /// of its own takes the place of this one.
    /// </summary>
    public virtual string GiveWay(string own, string other) => other;

    public virtual void SetDirty()
    {
        _changes++;
        _localDirtyData.SetDirty();
        _remoteDirtyData.SetDirty();
    }

    public bool IsLocalDirty(DateTime saveStartTime) => IsStillDirty(_localDirtyData, saveStartTime);

    public bool IsCloudDirty(DateTime saveStartTime) => IsStillDirty(_remoteDirtyData, saveStartTime);

    public bool NeedsSave(bool localOnly) => IsLocalMarkedDirty || (!localOnly && IsCloudMarkedDirty);

    /// <summary>A save is about to read this container. Changes made from now on are left for the next one.</summary>
    public void OnSaveStarted() => _changesAtSaveStart = _changes;

    /// <summary>The save under way could not write this container, so it stays dirty.</summary>
    public void OnSaveSkipped() => _changes++;

    /// <summary>The local file is up to date, but the cloud holds something else.</summary>
    public void SetCloudDirty() => _remoteDirtyData.SetDirty();

    /// <summary>Drops the entries that are named after some worlds, where a loss takes them.</summary>
    public void ForgetWorlds(SaveLoss loss, Predicate<string> isConcerned)
    {
        foreach (var (name, value) in Json.MembersOf(this))
        {
            if (value is not IDictionary map || !SaveTable.LossesOfMember(GetType().Name, name).HasFlag(loss)) continue;

            foreach (var key in map.Keys.OfType<string>().Where(key => isConcerned(key)).ToList())
            {
                map.Remove(key);
                SetDirty();
            }
        }
    }

    public void OnSaveDone(DateTime saveStartTime, bool localOnly, bool cloudWriteSuccess)
    {
        if (!IsLocalDirty(saveStartTime)) _localDirtyData.CleanDirty();
        if (!localOnly && cloudWriteSuccess && !IsCloudDirty(saveStartTime)) _remoteDirtyData.CleanDirty();
        OnAfterSave(cloudWriteSuccess);
    }

    /// <summary>Stores a value in a field and marks the container dirty, whether the value is new or not.</summary>
    protected void Set<T>(ref T field, T value)
    {
        field = value;
        SetDirty();
    }

    /// <summary>Reads a stored moment, and first puts right one that only a <see cref="WrongDate"/> explains.</summary>
    /// <param name="period">The longest wait for that moment; zero for one that was "now".</param>
    protected DateTimeOffset Read(ref DateTimeOffset moment, TimeSpan period = default)
    {
        if (WrongDate.Explains(moment - Clock.Instant, period)) Set(ref moment, Clock.Instant + period);
        return moment;
    }

    /// <summary>Adds or replaces an entry and marks the container dirty, whether the value is new or not.</summary>
    protected void Set<TKey, TValue>(Dictionary<TKey, TValue> map, TKey key, TValue value) where TKey : notnull
    {
        map[key] = value;
        SetDirty();
    }

    /// <summary>Adds or replaces an entry, unless the map holds that very value already.</summary>
    protected void SetIfChanged<TKey, TValue>(Dictionary<TKey, TValue> map, TKey key, TValue value)
        where TKey : notnull
    {
        if (map.TryGetValue(key, out var stored) && EqualityComparer<TValue>.Default.Equals(stored, value)) return;

        Set(map, key, value);
    }

    /// <summary>The entry of a key. Creating a missing one is a change.</summary>
    protected TValue GetOrCreate<TKey, TValue>(Dictionary<TKey, TValue> map, TKey key)
        where TKey : notnull
        where TValue : new()
    {
        if (!map.TryGetValue(key, out var value)) Set(map, key, value = new TValue());
        return value;
    }

    // The stamp has whole seconds only, so it is the counter that notices a change in the second of the save.
    private bool IsStillDirty(in SaveDirtyData marker, DateTime saveStartTime) =>
        marker.IsStillDirty(saveStartTime) || (marker.IsDirty && _changes != _changesAtSaveStart);
}
