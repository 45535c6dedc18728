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

    private readonly List<UIIndicator> _indicators = [];

    /// <summary>Gives each arrow an icon that points to it from afar, and comes and goes with it.</summary>
    public void AddIndicators(IndicatorType type) => _indicators.AddRange(helpArrows.Select(
        arrow => UIIndicatorsController.instance.CreateNewIndicator(type, arrow.Transform)));

    public void SetActiveArrows(bool value)
    {
        foreach (var arrow in helpArrows) arrow.SetActive(value);
        foreach (var indicator in _indicators) indicator.SetActive(indicator.targetTransform!.Object.IsActive);
    }

    protected override void OnWake()
    {
        if (!customData) helpArrows = [.. FindAllBelow<HelpArrow>()];
    }
}
