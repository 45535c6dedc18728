/*
 * Keeps a list of options and the index of the chosen one, and redraws text and icon whenever
 * either changes. SetOptions goes back to the first option without raising OnValueChanged; Step
 * raises it, after Value and the display are up to date.
 */
namespace Grimhold.Debug;

/// <summary>Shows one of several options, and steps through them with two buttons.</summary>
public sealed class ChoiceStepper : SceneComponent
{
    [Authored] public readonly WiredEvent<int> OnValueChanged = new();
    [Authored] public Label Label = null!;
    [Authored] public Image Icon = null!;

    public IReadOnlyList<(string Text, Sprite? Image)> Options { get; private set; } = [];

    public int Value { get; private set; }

    /// <summary>Null without options.</summary>
    public string? Chosen => Options.Count > 0 ? Options[Value].Text : null;

    public void SetOptions(IEnumerable<(string Text, Sprite? Image)> options)
    {
        (Options, Value) = ([.. options], 0);
        Show();
    }

    public void Step(int direction)
    {
        if (Options.Count == 0) return;

        // Adding the count keeps the remainder from going negative: with 3 options, a step of -1
        // from 0 gives (0 - 1 + 3) % 3 = 2.
        Value = (Value + direction + Options.Count) % Options.Count;
        Show();
        OnValueChanged.Invoke(Value);
    }

    private void Show()
    {
        Label.SetPlain(Chosen);
        // With no options this yields a default pair whose image is null, so the icon is hidden.
        Icon.Sprite = Options.ElementAtOrDefault(Value).Image;
        Icon.Object.SetActive(Icon.Sprite is not null);
    }
}
