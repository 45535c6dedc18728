/*
 * Shows a template's id as a row, colours it by its selection state and reports clicks on its
 * button.
 */
using UI.GenericItemSelection;

namespace Grimhold.Base;

/// <summary>One stored template in the editor's list.</summary>
public sealed class BaseLayoutItemView : SceneComponent, IItemView
{
    [Authored] public Button button = null!;
    [Authored] public Label idTmp = null!;
    [Authored] public Image selectionImage = null!;

    /// <summary>
    /// Hands over the row itself, so that one handler can serve several rows.
    /// </summary>
    public event Action<IItemView>? OnClicked;

    public void Initialize(string id) => idTmp.SetPlain(id);

    public void SetSelectionState(bool isSelected) => selectionImage.Color = isSelected ? 0x00FF00 : Color.White;

    protected override void OnWake() => button.OnClick.Add(() => OnClicked?.Invoke(this));
}
