/*
 * Shows a unit's id with an editable level, and reports a newly typed level through the callback
 * given to Initialize. After an edit the field shows the level in use: 0 becomes 1, and unreadable
 * text gives way to the last level.
 */
namespace Grimhold.Base;

/// <summary>A kind of unit and its level, which is at least 1.</summary>
public sealed class UnitLevelEditView : SceneComponent
{
    [Authored] public Label unitIdTmp = null!;
    [Authored] public TextField levelInputTmp = null!;

    private string _unitId = "";
    private uint _level;

    public Action<string, uint>? OnLevelChanged { get; private set; }

    public void Initialize(string unitId, uint level, Action<string, uint> onLevelChanged)
    {
        (_unitId, _level, OnLevelChanged) = (unitId, Math.Max(level, 1), onLevelChanged);
        unitIdTmp.SetPlain(unitId);
        levelInputTmp.Text = $"{_level}";
    }

    protected override void OnWake() => levelInputTmp.OnEndEdit.Add(SetLevel);

    private void SetLevel(string text)
    {
        var level = uint.TryParse(text, out var typed) ? Math.Max(typed, 1) : _level;
        levelInputTmp.Text = $"{level}";
        // Typing the same level again reports nothing. The new level is stored as part of the
        // call's arguments, which are evaluated only if a callback is set.
        if (level != _level) OnLevelChanged?.Invoke(_unitId, _level = level);
    }
}
