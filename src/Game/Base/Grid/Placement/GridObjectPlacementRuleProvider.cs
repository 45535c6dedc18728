namespace Grimhold.Base;

/// <summary>A rule that decides whether an object may be placed.</summary>
public interface IGridObjectPlacementRule
{
    /// <summary>Called every frame while an object is held, so a repeated request must not allocate.</summary>
    /// <param name="states">Receives, for as many covered tiles as it holds, whether the tile is acceptable.</param>
    bool CanPlace(GridObjectPlacementRequestData request, out string? errorMessage, Span<bool> states);
}

/// <summary>The rules in the order in which they are asked: those of the container, then the others.</summary>
public sealed class GridObjectPlacementRuleProvider(Container container, IGridObjectPlacementRule[] rulesToRegister)
{
    private readonly List<IGridObjectPlacementRule> _rules = [.. rulesToRegister];

    public IReadOnlyList<IGridObjectPlacementRule> ObjectPlacementRules => _rules;

    public void RegisterRule<T>() where T : class, IGridObjectPlacementRule => RegisterRule(container.Create<T>());

    public void RegisterRule(IGridObjectPlacementRule rule) => _rules.Add(rule);
}
