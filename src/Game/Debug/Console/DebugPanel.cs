/*
 * Builds its contents once, when it starts: a header button for each category of OptionRegistry,
 * and a label for each line DebugConsole holds at that moment. Clicking a header goes to Unfold,
 * which replaces the rows in _rows with those of the clicked category. Containers added and lines
 * logged later do not appear in a panel that is already open. DebugConsole.Instance must exist by
 * then.
 */
namespace Grimhold.Debug;

/// <summary>The options by category, of which one is unfolded at a time, and the latest lines of the log.</summary>
public sealed class DebugPanel : SdkWindow
{
    private const int LongestLine = 150;

    [Authored] public SceneObject OptionList = null!;
    [Authored] public SceneObject LogList = null!;
    [Authored] public Button CategoryTemplate = null!;
    [Authored] public OptionRow RowTemplate = null!;
    [Authored] public Label LineTemplate = null!;
    [Authored] public Color ErrorColor;

    private readonly List<OptionRow> _rows = [];
    private Button? _unfolded;

    protected override void OnStarted()
    {
        foreach (var category in OptionRegistry.Categories)
        {
            var header = CategoryTemplate.Copy(OptionList);
            header.Object.Name = category.Key;
            header.FindBelow<Label>()!.SetPlain(category.Key);
            header.OnClick.Add(() => Unfold(header, category));
        }

        // Lines come oldest first, so they are reversed to put the latest at the head of the list.
        foreach (var line in DebugConsole.Instance!.Lines.Reverse())
        {
            var label = LineTemplate.Copy(LogList);
            var text = line.Text.ReplaceLineEndings(" ");
            label.SetPlain(text.Length > LongestLine ? text[..LongestLine] + "…" : text);
            if (line.Kind != LogKind.Info) label.Color = ErrorColor;
        }
    }

    private void Unfold(Button header, IEnumerable<DebugOption> options)
    {
        _rows.ForEach(row => row.Object.Destroy());
        _rows.Clear();
        // A click on the header that is already unfolded only folds it, as its rows have just been
        // destroyed.
        _unfolded = _unfolded == header ? null : header;
        if (_unfolded is null) return;

        foreach (var option in options)
        {
            var row = RowTemplate.Copy(OptionList);
            row.Show(option);
            _rows.Add(row);
            // The row is already counted here, so the first lands right behind its header: with
            // the header at 4, the rows take 5, 6 and so on.
            row.Object.SiblingIndex = header.Object.SiblingIndex + _rows.Count;
        }
    }
}
