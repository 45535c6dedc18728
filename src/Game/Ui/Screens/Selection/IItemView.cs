namespace UI.GenericItemSelection;

/// <summary>One entry of an <see cref="ItemSelectionPanel"/>. It must be a scene component.</summary>
public interface IItemView
{
    event Action<IItemView>? OnClicked;

    void SetSelectionState(bool isSelected);

    void Initialize(string id);
}

/// <summary>What a panel shows: a copy of the template for each id.</summary>
public sealed record ItemSelectionPanelData(
    IItemView? ItemViewPrefab, IReadOnlyList<string> Items, bool AllowMultipleSelection = false);
