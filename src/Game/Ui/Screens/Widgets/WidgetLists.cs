namespace Grimhold.Ui;

/// <summary>Short lists of identical widgets, which grow from their first one.</summary>
public static class WidgetLists
{
    /// <summary>Shows one widget for each item. Missing ones are copied from the first, spare ones hidden.</summary>
    public static void Fill<TWidget, TItem>(
        this List<TWidget> widgets, IReadOnlyList<TItem> items, Action<TWidget, TItem> show)
        where TWidget : SceneComponent
    {
        widgets.RemoveAll(widget => !widget.IsAlive());
        if (widgets is not [var first, ..]) return;

        while (widgets.Count < items.Count) widgets.Add(first.Copy(first.Object.Parent));
        foreach (var (index, widget) in widgets.Index())
        {
            widget.Object.SetActive(index < items.Count);
            if (index < items.Count) show(widget, items[index]);
        }
    }
}
