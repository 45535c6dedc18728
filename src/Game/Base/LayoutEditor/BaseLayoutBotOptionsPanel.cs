/*
 * Edits the bot side of a layout: a rating, and one level row for each kind of placed unit. The
 * layout provider holds the data; the rating field and the rows write to it, and its OnDataChanged
 * brings the panel up to date through Refresh. OnDataLoaded discards the rows and builds new ones,
 * because Refresh leaves the existing rows as they are.
 */
using UI.GenericItemSelection;

namespace Grimhold.Base;

/// <summary>Sets the template's rating and the levels of its units, and uploads it as a bot.</summary>
public sealed class BaseLayoutBotOptionsPanel : SceneComponent
{
    private const float ToastSeconds = 2;

    [Authored] public SceneObject unitContainer = null!;
    [Authored] public UnitLevelEditView unitLevelEditViewPrefab = null!;
    [Authored] public TextField ratingInputTmp = null!;
    [Authored] public Button uploadButton = null!;

    [Inject] private readonly BaseLayoutSaveDataProvider _layout = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly Container _container = null!;

    private ItemRegistry<UnitLevelEditView> _units = null!;

    protected override void OnWake()
    {
        _units = new(unitLevelEditViewPrefab, unitContainer, [], _container);
        _layout.OnDataChanged += Refresh;
        _layout.OnDataLoaded += Rebuild;
        ratingInputTmp.OnEndEdit.Add(SetRating);
        uploadButton.OnClick.Add(() => Upload().Forget());
        Refresh();
    }

    protected override void OnGone()
    {
        _layout.OnDataChanged -= Refresh;
        _layout.OnDataLoaded -= Rebuild;
    }

    /// <summary>Keeps one row for each kind of unit that is placed.</summary>
    private void Refresh()
    {
        ratingInputTmp.Text = $"{_layout.Rating}";
        var placed = _layout.ObjectData.Select(record => record.ObjectId).Distinct().ToArray();
        // Copied to an array first, since removing a row changes the collection that is being
        // read.
        foreach (var id in _units.Items.Keys.Except(placed).ToArray()) _units.RemoveItem(id);
        foreach (var id in placed)
        {
            if (!_units.AddItem(id, out var view)) continue;

            var level = _layout.GetUpgradeLevel(id).CurrentValue;
            view.Initialize(id, level, _layout.SetUpgradeLevel);
            // Stores the minimum that the row already shows. This raises OnDataChanged and so runs
            // Refresh again from within; that call finds this row in place and adds the remaining
            // ones, which the outer loop then skips.
            if (level == 0) _layout.SetUpgradeLevel(id, 1);
        }
    }

    private void Rebuild()
    {
        _units.Dispose();
        Refresh();
    }

    /// <summary>
    /// Unreadable text sets the current rating again, and the event that follows makes Refresh put
    /// the number back into the field.
    /// </summary>
    private void SetRating(string text) =>
        _layout.SetRating(uint.TryParse(text, out var rating) ? rating : _layout.Rating);

    private async Task Upload()
    {
        if (!_layout.HasLayout) return;

        // Waits for an open toast to go before the loading popup and the next toast are shown.
        await Wait.Until(() => !_uiManager.IsOpen<IToastPopup>(), LifeToken);
        _uiManager.TryOpen<ILoadingPopup>();
        var isUploaded = await _layout.UploadAsBot(LifeToken);
        _uiManager.TryClose<ILoadingPopup>();
        var message = isUploaded ? "Successfully uploaded bot!" : "Failed to upload the bot!";
        _uiManager.ShowToast(message, ToastSeconds);
    }
}
