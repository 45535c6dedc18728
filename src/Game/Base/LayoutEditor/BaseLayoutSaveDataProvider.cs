/*
 * Holds the layout being edited in memory and gives the grid access to it as an
 * IBaseSaveDataBridge. The methods change _template and then raise the events that the editor's
 * panels follow. Prefs keeps just the layout's name; the content goes to a file with Save, comes
 * back with LoadLayout, and is sent to the server as a bot with UploadAsBot. The same _template
 * serves for the provider's whole life, so a load copies into it and doesn't replace it.
 */
using System.Diagnostics.CodeAnalysis;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using R3;

namespace Grimhold.Base;

/// <summary>The template that the grid edits in the layout editor. It is no part of the saved game.</summary>
public sealed class BaseLayoutSaveDataProvider(NakamaBaseAttackDefendProvider league) : IBaseSaveDataBridge
{
    private const string LayoutIdKey = "base_layout_edit_selected_layout_id";

    /// <summary>
    /// Without a stored name the container still gets a default one, but LayoutId stays null and
    /// HasLayout false until SetName is called.
    /// </summary>
    private readonly PlayerBaseDataContainer _template = new() { BaseName = StoredId ?? "base_template_0" };

    public event Action? OnDataChanged;

    public event Action? OnDataLoaded;

    public event Action<GridObjectData>? OnObjectAdded;

    public event Action<GridObjectData>? OnObjectRemoved;

    /// <summary>The name of the template, which is remembered from one run to the next.</summary>
    public string? LayoutId => StoredId;

    /// <summary>
    /// Tells the compiler that LayoutId is not null once this is true, which Save relies on.
    /// </summary>
    [MemberNotNullWhen(true, nameof(LayoutId))]
    public bool HasLayout => LayoutId is not null;

    public bool IsDirty => HasLayout;

    /// <summary>
    /// A stored level of 0 reads as 1.
    /// </summary>
    public uint BaseLevel => Math.Max(_template.BaseLevel.CurrentValue, 1);

    public uint Rating => _template.Score;

    public int Rank => _template.Rank;

    public string BaseName => _template.BaseName;

    public IReadOnlyList<GridObjectData> ObjectData => _template.GridObjects;

    private static string? StoredId => Prefs.Has(LayoutIdKey) ? Prefs.GetString(LayoutIdKey) : null;

    public ReadOnlyReactiveProperty<uint> GetUpgradeLevel(string upgradeType) => _template.GetUpgradeLevel(upgradeType);

    public void SetUpgradeLevel(string upgradeType, uint level)
    {
        _template.SetUpgradeLevel(upgradeType, level);
        OnDataChanged?.Invoke();
    }

    public void SetBaseLevel(uint level)
    {
        // Compares with the adjusted level: if 0 is stored, setting 1 writes nothing and raises no
        // event.
        if (level != BaseLevel) SetUpgradeLevel(BaseDefence.BaseStation, Math.Max(level, 1));
    }

    public void SetRating(uint rating)
    {
        _template.SetScore(rating);
        OnDataChanged?.Invoke();
    }

    public void SetName(string name)
    {
        // The preferences come before the event, because LayoutId is read from them and listeners
        // compare it with their selection.
        Prefs.SetString(LayoutIdKey, name);
        _template.BaseName = name;
        OnDataChanged?.Invoke();
    }

    public bool AddObject(GridObjectData objectData)
    {
        if (!_template.AddObject(objectData)) return false;

        // Listeners for the single object are told before those that refresh on any change;
        // RemoveObjectData keeps the same order.
        OnObjectAdded?.Invoke(objectData);
        OnDataChanged?.Invoke();
        return true;
    }

    public bool RemoveObjectData(string gridId, GridCoordinate coordinate, out GridObjectData? objectData)
    {
        if (!_template.RemoveObject(gridId, coordinate, out objectData)) return false;

        OnObjectRemoved?.Invoke(objectData!);
        OnDataChanged?.Invoke();
        return true;
    }

    /// <summary>Removes all objects, and announces that as one change.</summary>
    public void Clear()
    {
        // Works on a copy, since each removal changes the list. OnObjectRemoved is not raised, so
        // a grid that shows the objects has to be reloaded.
        foreach (var record in ObjectData.ToArray()) _template.RemoveObject(record.GridId, record.Coordinate, out _);
        OnDataChanged?.Invoke();
    }

    /// <summary>Copies a stored template into this one, whose levels the grid is listening to.</summary>
    public bool LoadLayout(string layoutId, [NotNullWhen(true)] out BaseLayoutData? data)
    {
        // The file is read before anything is cleared, so a failed load leaves the current layout
        // as it was.
        if (!BaseLayoutAssetHelper.TryGetAssetFor(layoutId, out data)) return false;

        var stored = data.BaseData;
        Clear();
        foreach (var record in stored.GridObjects)
        {
            // Goes straight to the container, without an event for each object; listeners hear of
            // the load through the calls after the loop.
            _template.AddObject(record);
            // Levels belong to a kind of object, so several records of one kind just set the same
            // level again.
            _template.SetUpgradeLevel(record.ObjectId, (uint)stored.GetLevel(record.ObjectId));
        }

        _template.SetScore(stored.Score);
        SetBaseLevel(stored.BaseLevel.CurrentValue);
        // Makes the loaded template the current one, and raises OnDataChanged after the objects,
        // levels and score are in place.
        SetName(layoutId);
        OnDataLoaded?.Invoke();
        return true;
    }

    public async Task<bool> Save(CancellationToken token) =>
        HasLayout && await BaseLayoutAssetHelper.SaveAssetFor(LayoutId, _template, token);

    /// <summary>Returns false for a wait that was cancelled, whether or not the server accepted the bot.</summary>
    public async Task<bool> UploadAsBot(CancellationToken token)
    {
        // The token doesn't reach this call, so cancelling doesn't stop the upload and only
        // changes the result.
        var isTaken = await league.DebugBotsAdd([BaseDataAdapter.ToUserBaseRankedData(this, isBot: true, rank: 0)]);
        return isTaken && !token.IsCancellationRequested;
    }
}
