namespace Grimhold.Gameplay;

/// <summary>An arrow that points the player to something.</summary>
public sealed class HelpArrow : SceneComponent
{
    /// <summary>Raised when the hero walks into its trigger, if it has one.</summary>
    [Authored] public readonly WiredEvent OnEnter = new();

    public void SetActive(bool value) => Object.SetActive(value);
}

/// <summary>Arrows that are shown and hidden together.</summary>
public sealed class HelpArrows : SceneComponent
{
    [Authored] public HelpArrow[] helpArrows = [];

    /// <summary>
    /// Keeps <see cref="helpArrows"/> as authored, instead of taking all active ones among its children.
    /// </summary>
    [Authored] public bool customData;

    public void SetActiveArrows(bool value)
    {
        foreach (var arrow in helpArrows) arrow.SetActive(value);
    }

    protected override void OnWake()
    {
        if (!customData) helpArrows = [.. FindAllBelow<HelpArrow>()];
    }
}
