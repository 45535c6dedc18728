/*
 * Keeps an ordered selection of gear pieces and draws the grid, the slots, the merge button and
 * the preview of the result from it. A tap on a card or a slot goes through OnGearClicked, which
 * changes the selection and calls Refresh; opening the screen and finishing a merge clear it
 * through Show. The first chosen piece matters most: further picks are checked against it, the
 * preview takes its design and rarity, and the merge is carried out on it.
 */
namespace Grimhold.Progression;

/// <summary>The player picks equal pieces, sees what they will become, and merges them.</summary>
public sealed class GearsMergeView : PausingScreen, IGearsMergeView
{
    [Authored] public Button MergeButton = null!;
    [Authored] public GearGrid Grid = null!;
    [Authored] public GearItemView FinalItemView = null!;

    /// <summary>Stands in the result's place while nothing is chosen.</summary>
    [Authored] public SceneObject EmptyRoot = null!;

    /// <summary>The name and rarity of the result, or what to do.</summary>
    [Authored] public Label Caption = null!;

    /// <summary>The stats before and after. Further entries are copied from the first one as needed.</summary>
    [Authored] public List<GearStatsInfo> StatInfo = [];

    [Authored] public List<GearSelectedMergeElement> SelectedElements = [];

    private readonly List<GearInstance> _selectedGears = [];

    public IReadOnlyList<GearInstance> Chosen => _selectedGears;

    private static int Needed => GearsManager.Instance.Config.MergeItemNeeded;

    public void Show()
    {
        _selectedGears.Clear();
        Refresh();
    }

    /// <summary>
    /// Both sorts are stable and grouping keeps the order of first appearance, so the order of
    /// CompareGears survives inside the groups. False sorts before true: if 3 are needed, a group
    /// of 4 comes before a group of 2.
    /// </summary>
    public void Refresh()
    {
        // Whatever can be merged comes first.
        var pieces = GearsManager.Instance.GetAllGearInstances().Where(piece => piece.Rarity != Rarity.Ultimate)
            .Order(Comparer<GearInstance>.Create(GearInstance.CompareGears))
            .GroupBy(piece => (piece.Config, piece.Rarity))
            .OrderBy(equals => equals.Count() < Needed)
            .SelectMany(equals => equals);
        Grid.Show<GearMergeVisual>([.. pieces], (card, piece) => card.Refresh(piece, _selectedGears, OnGearClicked));

        MergeButton.Interactable = _selectedGears.Count == Needed;
        // Slots beyond the selection receive null.
        foreach (var (index, element) in SelectedElements.Index())
            element.Refresh(_selectedGears.ElementAtOrDefault(index), OnGearClicked);
        ShowResult();
    }

    public void OnGearClicked(GearInstance gear)
    {
        // Removal comes first, so a second tap takes a piece out. If that was the first piece, the
        // next one becomes the reference for later picks.
        var wasChosen = _selectedGears.RemoveAll(chosen => chosen.GetID() == gear.GetID()) > 0;
        var fits = _selectedGears is [] || (_selectedGears.Count < Needed && _selectedGears[0].CanBeMerged(gear));
        if (!wasChosen && fits) _selectedGears.Add(gear);

        Refresh();
        GearsManager.DoVibrate();
    }

    public void OnMergeClicked()
    {
        if (_selectedGears.Count != Needed) return;

        var (target, others) = (_selectedGears[0], _selectedGears[1..]);
        target.Merge(others);
        Show();
        // Show has emptied the selection, so the merged piece is chosen again, ready for a further
        // merge. An Ultimate piece is left out because the grid does not list that rarity.
        if (target.Rarity < Rarity.Ultimate) OnGearClicked(target);
        Grid.ScrollToTop();
        FinalItemView.Rect.ParentRect!.Celebrate(target.Rarity);
        Sound.Play(SoundKeys.Reward);
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        Show();
        Grid.ScrollToTop();
    }

    private void ShowResult()
    {
        EmptyRoot.SetActive(_selectedGears is []);
        FinalItemView.Object.SetActive(_selectedGears is not []);
        if (_selectedGears is not [var first, ..])
        {
            Caption.Text = LocaHelper.GetText("gear_merge_hint", Needed);
            StatInfo.ForEach(line => line.Object.SetActive(false));
            return;
        }

        // The highest level in the selection counts, whichever piece holds it: levels 3, 7 and 5
        // preview level 7.
        var (design, rarity, level) = (first.Config, first.Rarity + 1, _selectedGears.Max(gear => gear.GetLevel()));
        FinalItemView.Refresh(design, rarity);
        FinalItemView.LevelText?.Text = GearItemView.LevelTextOf(level);
        Caption.Text = $"{design.GetLocalizedName()} · {GearInfosPopup.RarityName(rarity)}";

        // Both sides use that same level, so the difference shown comes from the rarity alone.
        var stats = design.GetStats(level, first.Rarity)
            .Zip(design.GetStats(level, rarity), (before, after) => before with { Next = after.Current });
        StatInfo.Fill([.. stats], (line, stat) => line.Refresh(stat, useArrow: true));
    }
}
