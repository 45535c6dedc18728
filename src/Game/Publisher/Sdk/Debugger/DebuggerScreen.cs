/*
 * Fills a page by copying a template row under the common parent, naming it after its text and
 * setting its label. The toggle and button methods then look up the control inside the new row and
 * attach the caller's action.
 */
namespace Grimhold.Publisher;

/// <summary>The rows of one debugger page, each a copy of a hidden row of its kind.</summary>
public sealed class DebuggerScreen : SceneComponent
{
    [Authored] public SceneObject Rows = null!;
    [Authored] public SceneObject LabelRow = null!;
    [Authored] public SceneObject ToggleRow = null!;
    [Authored] public SceneObject ButtonRow = null!;

    public void Label(string text) => AddRow(LabelRow, text);

    public void Label(string name, string value) => Label($"{name}: {value}");

    public void Toggle(string text, bool isOn, Action<bool> onChanged)
    {
        var toggle = AddRow(ToggleRow, text).FindBelow<Toggle>(includeInactive: true)!;
        // The state is set before the listener is added, so that the initial value does not reach
        // onChanged as if the player had switched it.
        toggle.IsOn = isOn;
        toggle.OnValueChanged.Add(onChanged);
    }

    public void Button(string text, Action onClick) =>
        AddRow(ButtonRow, text).FindBelow<Button>(includeInactive: true)!.OnClick.Add(onClick);

    private SceneObject AddRow(SceneObject kind, string text)
    {
        var row = kind.Copy(Rows, active: true);
        row.Name = text;
        // Pages are filled before they are shown, so the search must include inactive objects.
        row.FindBelow<Label>(includeInactive: true)!.SetPlain(text);
        return row;
    }
}
