namespace Grimhold.Progression;

/// <summary>The pieces that are not worn, in an order that the player chooses.</summary>
public sealed class GearTypeView : SceneComponent
{
    [Authored] public GearGrid Grid = null!;

    private SortType _currentSort;

    public void Refresh()
    {
        var spare = GearsManager.Instance.GetAllGearInstances().Where(piece => !piece.IsSelected());
        Grid.Show<GearUpgradeVisual>(
            [.. spare.Order(Comparer<GearInstance>.Create(SortedCompareGears))], (card, piece) => card.Refresh(piece));
    }

    public void OnSortClicked()
    {
        _currentSort = _currentSort == SortType.Level ? SortType.Rarity : _currentSort + 1;
        Refresh();
    }

    public string GetSortText() => _currentSort.ToLocalizedSortText();

    private int SortedCompareGears(GearInstance a, GearInstance b)
    {
        var byLevel = b.GetLevel() - a.GetLevel();
        if (_currentSort == SortType.Level && byLevel != 0) return byLevel;
        if (_currentSort == SortType.Type && a.Kind != b.Kind) return string.CompareOrdinal(a.Kind.Name, b.Kind.Name);

        return GearInstance.CompareGears(a, b) is not 0 and var order ? order : byLevel;
    }
}

/// <summary>A piece in that list. A press opens it.</summary>
public sealed class GearUpgradeVisual : SceneComponent
{
    [Authored] public GearItemView GearView = null!;

    /// <summary>Shown when it would give more than what is worn in its place.</summary>
    [Authored] public SceneObject BetterMark = null!;

    public GearInstance Gear { get; private set; } = null!;

    public void Refresh(GearInstance gear)
    {
        Gear = gear;
        GearView.Refresh(gear);
        BetterMark.SetActive(gear.IsBetterThanWorn());
    }

    public void OnGearClicked() => FindAbove<GearsGlobalView>()?.Inspect(Gear);
}
