/*
 * Draws the pieces in the grid of a merge and those already chosen for it. Both classes receive a
 * piece and a callback through Refresh, and a press hands the piece to that callback. Neither
 * changes the choice itself, so the owner of the list has to call Refresh again after changing it.
 */
namespace Grimhold.Progression;

/// <summary>A piece in the grid of the merge screen.</summary>
public sealed class GearMergeVisual : SceneComponent
{
    [Authored] public GearItemView GearView = null!;
    [Authored] public SceneObject EquippedRoot = null!, SelectedRoot = null!;

    /// <summary>Covers a piece that cannot be merged with the chosen ones.</summary>
    [Authored] public SceneObject LockedRoot = null!;

    private Action<GearInstance>? _onClick;

    public GearInstance Gear { get; private set; } = null!;

    public void Refresh(GearInstance gear, List<GearInstance> chosen, Action<GearInstance> onClick)
    {
        (Gear, _onClick) = (gear, onClick);
        // Matched by id, so another instance of the same piece also counts as chosen.
        var isChosen = chosen.Exists(other => other.GetID() == gear.GetID());
        GearView.Refresh(gear);
        EquippedRoot.SetActive(gear.IsSelected());
        SelectedRoot.SetActive(isChosen);
        // Only the first chosen piece decides what fits. An empty choice locks nothing, and a
        // chosen piece stays unlocked.
        LockedRoot.SetActive(!isChosen && chosen is [var first, ..] && !first.CanBeMerged(gear));
    }

    public void OnGearClicked() => _onClick?.Invoke(Gear);
}

/// <summary>The place of one chosen piece. A press puts the piece back.</summary>
public sealed class GearSelectedMergeElement : SceneComponent
{
    [Authored] public GearItemView GearView = null!;
    [Authored] public SceneObject EquippedRoot = null!, EmptyRoot = null!;

    /// <summary>
    /// Null while the place is empty, which makes a press do nothing.
    /// </summary>
    private GearInstance? _gear;
    private Action<GearInstance>? _onClick;

    public void Refresh(GearInstance? gear, Action<GearInstance> onClick)
    {
        (_gear, _onClick) = (gear, onClick);
        EmptyRoot.SetActive(gear is null);
        EquippedRoot.SetActive(gear?.IsSelected() == true);
        GearView.Object.SetActive(gear is not null);
        if (gear is not null) GearView.Refresh(gear);
    }

    public void OnGearClicked()
    {
        if (_gear is not null) _onClick?.Invoke(_gear);
    }
}
