/*
 * Loads a stored template into the edited layout, and renames, levels, clears or saves that
 * layout. Two ids are in play: Selected is the row picked in the list, while _layout.LayoutId
 * names the layout being edited. Edits go to the provider, whose OnDataChanged runs Refresh. Load
 * and Clear also reload the grid, because the provider raises no event for the single objects that
 * they replace.
 */
using UI.GenericItemSelection;

namespace Grimhold.Base;

/// <summary>Names the template, sets its base level, and loads, clears or saves it.</summary>
public sealed class BaseLayoutOptionsPanel : SceneComponent
{
    private const float ToastSeconds = 1.5f;

    [Authored] public BaseLayoutItemView itemViewPrefab = null!;
    [Authored] public ItemSelectionPanel itemSelectionPanel = null!;
    [Authored] public TextField layoutIdTmp = null!;
    [Authored] public TextField baseLevelTmp = null!;
    [Authored] public Button loadButton = null!;
    [Authored] public Button reloadButtonButton = null!;
    [Authored] public Button clearButton = null!;
    [Authored] public Button saveButton = null!;

    [Inject] private readonly BaseLayoutSaveDataProvider _layout = null!;
    [Inject] private readonly DefenceBaseGridSaveDataManager _grid = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private bool _isSaving;

    /// <summary>
    /// Null while no row is selected.
    /// </summary>
    private string? Selected => itemSelectionPanel.SelectedItems.FirstOrDefault();

    protected override void OnWake()
    {
        var known = BaseLayoutAssetHelper.LayoutOptions;
        itemSelectionPanel.Initialize(new(itemViewPrefab, known));
        // Must come before the first Select below, so that this selection also reaches
        // OnTemplateSelected.
        itemSelectionPanel.OnSelected += OnTemplateSelected;
        _layout.OnDataChanged += Refresh;
        layoutIdTmp.OnEndEdit.Add(Rename);
        baseLevelTmp.OnEndEdit.Add(SetBaseLevel);
        loadButton.OnClick.Add(Load);
        reloadButtonButton.OnClick.Add(Load);
        clearButton.OnClick.Add(Clear);
        saveButton.OnClick.Add(() => AskAndSave().Forget());

        layoutIdTmp.Text = _layout.LayoutId ?? "";
        Refresh();
        // Prefers the row of the layout being edited. Without a stored name, or if that row can't
        // be selected, the first known template is taken, and none if there are no templates.
        if (!(_layout.HasLayout && itemSelectionPanel.Select(_layout.LayoutId)) && known is [var first, ..])
            itemSelectionPanel.Select(first);
    }

    protected override void OnGone() => _layout.OnDataChanged -= Refresh;

    private void Refresh()
    {
        // Both buttons run Load; only one shows, depending on whether the selected template is the
        // one being edited.
        var isCurrent = Selected is not null && Selected == _layout.LayoutId;
        reloadButtonButton.Object.SetActive(isCurrent);
        loadButton.Object.SetActive(!isCurrent);
        baseLevelTmp.Text = $"{_layout.BaseLevel}";
        saveButton.Object.SetActive(_layout.HasLayout);
        clearButton.Object.SetActive(_layout.HasLayout);
    }

    private void OnTemplateSelected(string id)
    {
        layoutIdTmp.Text = id;
        Refresh();
    }

    private void Rename(string text)
    {
        // An emptied field gets the current name back, and an unchanged name is not set again,
        // which would raise a needless event.
        if (text == "") layoutIdTmp.Text = _layout.LayoutId ?? "";
        else if (text != _layout.LayoutId) _layout.SetName(text);
    }

    private void SetBaseLevel(string text)
    {
        if (uint.TryParse(text, out var level)) _layout.SetBaseLevel(Math.Max(level, 1));
        // Needed even though a change raises an event: typing 0 at level 1 changes nothing, and
        // neither does unreadable text, yet the field must show the real level again.
        Refresh();
    }

    private void Load()
    {
        // The grid is reloaded only after the template has been read and copied.
        if (Selected is { } id && _layout.LoadLayout(id, out _)) _grid.Reload();
    }

    private void Clear()
    {
        _layout.Clear();
        _grid.Reload();
    }

    private async Task AskAndSave()
    {
        if (_layout.LayoutId is not { } id || _isSaving) return;

        var question = new TwoButtonPopupProperties
        {
            Title = "Important!",
            Message = $"Base layout {id} already exist!\nDo you want to overwrite it?",
            PrimaryActionText = "Overwrite",
            SecondaryActionText = "Cancel",
            Sentiment = TwoButtonPopup.Sentiment.Negative,
        };
        // A refusal ends here, before the saving flag is set or the loading popup is opened.
        if (_uiManager.TryOpen<ITwoButtonPopup>(question, out _) && !await question.OnSelection.NextAsync()) return;

        _isSaving = true;
        _uiManager.TryOpen<ILoadingPopup>();
        var isSaved = await _layout.Save(LifeToken);
        _uiManager.TryClose<ILoadingPopup>();
        _isSaving = false;
        // The panel may have been destroyed during the save, so its list is not touched after
        // that. The loading popup is closed before this check and so doesn't stay open.
        if (!this.IsAlive()) return;

        if (isSaved) itemSelectionPanel.AddItem(id);
        var message = isSaved ? $"Successfully saved layout {id}!" : $"Couldn't save layout {id}!";
        _uiManager.ShowToast(message, ToastSeconds);
    }
}
