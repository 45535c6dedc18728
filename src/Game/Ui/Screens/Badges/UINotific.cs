namespace Grimhold.Ui;

/// <summary>Stand-in for the badge of a button: it remembers whether it is lit, and shows nothing.</summary>
public sealed class UINotific : SceneComponent
{
    public bool IsLit { get; private set; }

    public void SetActiveNotific(bool value) => IsLit = value;
}
