/*
 * Binds one DebugOption to the controls of a row. Show picks the controls by kind, connects them
 * to the option and fills in the value; after that OnUpdate polls the option, so changes made
 * elsewhere in the game show up as well. Input goes straight to the option, and the next refresh
 * displays what it really holds.
 */
namespace Grimhold.Debug;

/// <summary>One option on the debug panel. Of its controls it shows those that the kind of the option needs.</summary>
public sealed class OptionRow : SceneComponent
{
    private const float RefreshSeconds = 0.25f;

    [Authored] public Label Title = null!;
    [Authored] public Button RunButton = null!;
    [Authored] public Toggle Switch = null!;
    [Authored] public TextField Field = null!;
    [Authored] public Button Less = null!;
    [Authored] public Button More = null!;

    private double _nextRefresh;

    public DebugOption Option { get; private set; } = null!;

    /// <summary>
    /// Call it once for each row: it adds listeners and removes none, so a second call would leave
    /// the controls acting on the first option too.
    /// </summary>
    public void Show(DebugOption option)
    {
        (Option, Object.Name) = (option, option.Title);
        Title.SetPlain(option.Title);

        var kind = option.Kind;
        RunButton.Object.SetActive(kind == OptionKind.Action);
        Switch.Object.SetActive(kind == OptionKind.Toggle);
        // Numbers and choices use the field together with the two step buttons; a read-only value
        // uses it as a plain display.
        Field.Object.SetActive(kind is not (OptionKind.Action or OptionKind.Toggle));
        Field.Interactable = kind != OptionKind.ReadOnly;
        Field.Label.Wraps = kind == OptionKind.ReadOnly;
        Less.Object.SetActive(kind is OptionKind.Number or OptionKind.Choice);
        More.Object.SetActive(Less.Object.IsActiveSelf);

        RunButton.OnClick.Add(option.Invoke);
        Switch.OnValueChanged.Add(isOn => option.Text = $"{isOn}");
        Field.OnEndEdit.Add(text => option.Text = text);
        Less.OnClick.Add(() => option.Step(-1));
        More.OnClick.Add(() => option.Step(1));
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (Time.Real.Seconds >= _nextRefresh) Refresh();
    }

    private void Refresh()
    {
        _nextRefresh = Time.Real.Seconds + RefreshSeconds;
        // An action row enters neither branch, which matters because reading Text on a method
        // would throw. A focused field is left alone so that typing is not overwritten; once focus
        // is gone, a refused text gives way to the real value.
        if (Switch.Object.IsActiveSelf) Switch.IsOn = Option.Text == bool.TrueString;
        else if (Field is { Object.IsActiveSelf: true, IsFocused: false }) Field.Text = Option.Text;
    }
}
